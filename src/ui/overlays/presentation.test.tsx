import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { usePresentation } from './presentation.ios';

test('a window that an iPhone has held back is made anew until it is shown, and then stays', () => {
  vi.useFakeTimers();
  const { result, rerender } = renderHook(usePresentation, { initialProps: true });
  const wait = (seconds: number) => void act(() => vi.advanceTimersByTime(1000 * seconds));
  wait(3);
  expect(result.current.attempt).toBe(1);
  act(() => result.current.onShow());
  wait(60);
  expect(result.current.attempt).toBe(1);
  rerender(false);
  wait(60);
  rerender(true);
  expect(result.current.attempt).toBe(1);
  wait(3);
  expect(result.current.attempt).toBe(2);
  vi.useRealTimers();
});
