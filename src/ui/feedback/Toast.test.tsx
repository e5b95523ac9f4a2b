import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Toast, type ToastHandle } from './Toast';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a toast hides after its time, which a second call does not lengthen', () => {
  const toast = createRef<ToastHandle>();
  const press = vi.fn();
  render(
    <Toast ref={toast} buttonText="Undo" onButtonPressed={press}>
      Deleted
    </Toast>,
  );
  const isShown = () => !!screen.queryByRole('alert');
  expect(isShown()).toBe(false);
  act(() => toast.current!.show());
  expect(isShown()).toBe(true);
  fireEvent.click(screen.getByText('Undo'));
  expect(press).toHaveBeenCalledOnce();
  expect(isShown()).toBe(true);

  act(() => void vi.advanceTimersByTime(4000));
  act(() => toast.current!.show());
  act(() => void vi.advanceTimersByTime(1999));
  expect(isShown()).toBe(true);
  act(() => void vi.advanceTimersByTime(1));
  expect(isShown()).toBe(false);

  // Hidden early, it takes its old timer with it.
  act(() => toast.current!.show());
  act(() => toast.current!.hide());
  act(() => toast.current!.show());
  act(() => void vi.advanceTimersByTime(5999));
  expect(isShown()).toBe(true);
});
