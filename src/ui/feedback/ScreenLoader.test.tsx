import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { ScreenLoader } from './ScreenLoader';

const isLoading = () => !!screen.queryByTestId('loader');

test('a retry shows the spinner until it has ended, and a failed one the failure again', async () => {
  let end!: (error?: Error) => void;
  const onRetry = vi.fn(
    () => new Promise((resolve, reject) => (end = (error) => (error ? reject(error) : resolve(0)))),
  );
  const loader = (error?: Error) => <ScreenLoader title="Loading" error={error} onRetry={onRetry} />;
  const failure = new Error('offline');
  const { rerender } = render(loader());
  expect(isLoading()).toBe(true);
  rerender(loader(failure));
  expect(isLoading()).toBe(false);
  screen.getByText('Could not load data');
  expect(screen.queryByText('Sign out')).toBeNull();

  fireEvent.click(screen.getByText('Retry'));
  expect(isLoading()).toBe(true);
  await act(async () => end(failure));
  expect(isLoading()).toBe(false);

  fireEvent.click(screen.getByText('Retry'));
  rerender(loader(new Error('another'))); // before the retry has ended
  expect(isLoading()).toBe(false);
  rerender(loader()); // something else asks anew, such as a switch of the farm
  expect(isLoading()).toBe(true);
});

test('whoever has waited long can sign out', () => {
  vi.useFakeTimers();
  render(<ScreenLoader title="Loading" onSignOut={() => {}} />);
  expect(screen.queryByText('Sign out')).toBeNull();
  void act(() => vi.advanceTimersByTime(10_000));
  screen.getByText('Sign out');
  vi.useRealTimers();
});
