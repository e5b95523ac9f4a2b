import { act, render, screen } from '@testing-library/react';
import { test, vi } from 'vitest';
import { lazyPiece } from './lazyPiece';

test('a piece whose code could not be read appears by itself with the next signal', async () => {
  vi.useFakeTimers();
  let hasSignal = false;
  const Piece = lazyPiece(
    async () => {
      if (!hasSignal) throw new Error('Failed to fetch');
      return () => <p>Options</p>;
    },
    ({ error }) => <p>{error ? 'Failed' : 'Reading'}</p>,
  );
  render(<Piece />);
  await act(() => vi.advanceTimersByTimeAsync(5000));
  screen.getByText('Failed');
  hasSignal = true;
  await act(() => vi.advanceTimersByTimeAsync(5000));
  screen.getByText('Options');
  vi.useRealTimers();
});
