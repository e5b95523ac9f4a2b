import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Calendar, type CalendarHandle } from './Calendar';

// Months are as high as the window is wide.
Object.defineProperty(document.documentElement, 'clientHeight', { value: 844 });
window.dispatchEvent(new Event('resize'));

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 15) });
});
afterEach(() => {
  vi.useRealTimers();
});

const nothing = { startDate: null, endDate: null };
const tap = (day: string) => act(() => screen.getByLabelText(day).click());

test('reports its first selection and every tap, but no tap on a day outside the limits', () => {
  const onDatesChange = vi.fn();
  render(
    <Calendar
      range
      onDatesChange={onDatesChange}
      disabledTo="2024-05-08T10:00:00Z"
      disabledFrom="2024-05-20"
      disabledDates={['2024-05-11']}
    />,
  );
  expect(onDatesChange.mock.calls).toEqual([[nothing]]);
  for (const day of ['7 May 2024', '11 May 2024', '21 May 2024']) tap(day);
  expect(onDatesChange).toHaveBeenCalledOnce();
  tap('20 May 2024');
  tap('8 May 2024');
  expect(onDatesChange).toHaveBeenLastCalledWith({ startDate: '2024-05-08', endDate: '2024-05-20' });
});

test('draws earlier months a moment after the others', () => {
  const onMonthsRendered = vi.fn();
  render(
    <Calendar
      onDatesChange={vi.fn()}
      displayMonthsBefore={1}
      initialScrollIndex={0}
      onMonthsRendered={onMonthsRendered}
    />,
  );
  expect(onMonthsRendered).toHaveBeenCalledWith([new Date(2024, 3, 10), new Date(2024, 4, 10), new Date(2024, 5, 10)]);
  expect(screen.queryByText('April 2024')).toBeNull();
  void act(() => vi.advanceTimersByTime(500));
  expect(screen.getByText('April 2024')).toBeTruthy();
});

test('goes to a day: within the list it only scrolls, beyond it the day is selected', () => {
  const onDatesChange = vi.fn();
  const calendar = createRef<CalendarHandle>();
  render(<Calendar ref={calendar} onDatesChange={onDatesChange} disabledFrom="2029-08-20" />);
  act(() => calendar.current!.resetDate('2024-05-03'));
  act(() => calendar.current!.resetDate('2029-08-21'));
  expect(onDatesChange.mock.calls).toEqual([[nothing]]);
  vi.spyOn(window, 'requestAnimationFrame').mockImplementationOnce((draw) => (draw(0), 0)); // on a busy device
  act(() => calendar.current!.resetDate('2029-08-20'));
  expect(onDatesChange).toHaveBeenLastCalledWith({ startDate: '2029-08-20', endDate: null });
});

test('starts over when its limits change', () => {
  const onDatesChange = vi.fn();
  const { rerender } = render(<Calendar onDatesChange={onDatesChange} disabledTo="2024-05-01" />);
  tap('16 May 2024');
  rerender(<Calendar onDatesChange={onDatesChange} disabledTo="2024-05-10" />);
  expect(onDatesChange).toHaveBeenLastCalledWith({ startDate: '2024-05-10', endDate: null });
  tap('9 May 2024');
  expect(onDatesChange).toHaveBeenLastCalledWith({ startDate: '2024-05-10', endDate: null });
});
