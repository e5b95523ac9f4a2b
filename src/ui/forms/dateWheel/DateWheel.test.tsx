import { fireEvent, render, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { DateWheel } from './DateWheel';

test('a wheel that is turned right after a press on one of its rows gives the day that it shows', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const onDateChange = vi.fn();
  render(<DateWheel locale="en-GB" date={new Date(2024, 4, 15)} onDateChange={onDateChange} />);
  const [days] = screen.getAllByRole('slider');
  fireEvent.click(screen.getByText('15'));
  for (const row of [13.6, 12.8, 12]) {
    days.scrollTop = row * 40;
    fireEvent.scroll(days);
    vi.advanceTimersByTime(16);
  }
  expect(onDateChange).toHaveBeenLastCalledWith(new Date(2024, 4, 13));
});
