import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TestRoom } from '../TestRoom';
import type { Selection } from './logic';
import { SelectList } from './SelectList';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const products = ['Copper', 'Sulphur'].map((label) => ({ id: label, label }));

test('the only hit of a search, ticked, is not everything', async () => {
  const List = () => {
    const [selected, setSelected] = useState<Selection>(new Map());
    const [query, setQuery] = useState('');
    return (
      <SelectList
        data={products.filter(({ label }) => label.toLowerCase().includes(query))}
        selected={selected}
        setSelected={setSelected}
        canSelectAll
        onSearch={setQuery}
      />
    );
  };
  render(<List />, { wrapper: TestRoom });
  await act(() => vi.runAllTimersAsync());
  fireEvent.click(screen.getByRole('button', { name: 'Search' }));
  fireEvent.change(screen.getByPlaceholderText('Search'), { target: { value: ' COPPER ' } });
  await act(() => vi.advanceTimersByTimeAsync(699));
  expect(screen.queryByText('Sulphur')).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(1));
  expect(screen.queryByText('Sulphur')).toBeNull();

  const selectAll = screen.getByRole('button', { name: 'Select all' });
  fireEvent.click(screen.getByRole('checkbox', { name: 'Copper' }));
  expect(selectAll.getAttribute('aria-pressed')).toBe('false');
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  fireEvent.click(selectAll);
  expect(selectAll.getAttribute('aria-pressed')).toBe('true');
});
