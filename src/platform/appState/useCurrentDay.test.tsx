import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setClockError } from '@/lib/steadyClock';
import { useCurrentDay } from './useCurrentDay';

const HOUR_MS = 3_600_000;
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 3, 22) });
  setClockError(0);
});
afterEach(() => void vi.useRealTimers());

const comeBack = () => act(() => void document.dispatchEvent(new Event('visibilitychange')));

test('whoever takes his phone out in the morning has the new day at once, also where its clock is wrong', () => {
  setClockError(-3 * HOUR_MS); // it is one o'clock already
  const { result } = renderHook(() => useCurrentDay());
  for (const [hour, day] of [
    [20, '2026-05-04'],
    [21, '2026-05-05'],
  ] as const) {
    vi.setSystemTime(new Date(2026, 4, 4, hour));
    comeBack();
    expect(result.current).toBe(day);
  }
});

test('midnight changes an open screen, which is not drawn anew each minute, and no plan that is being made', () => {
  const draw = vi.fn(useCurrentDay);
  const screen = renderHook(() => draw());
  const plan = renderHook(() => useCurrentDay(0));
  act(() => void vi.advanceTimersByTime(HOUR_MS));
  expect(draw).toHaveBeenCalledTimes(1);
  act(() => void vi.advanceTimersByTime(HOUR_MS));
  expect([screen.result.current, plan.result.current]).toEqual(['2026-05-04', '2026-05-03']);
  comeBack();
  expect(plan.result.current).toBe('2026-05-04');
});
