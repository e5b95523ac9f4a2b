import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { IntlProvider } from '@/i18n';
import { TextFilterExpanded } from './TextFilterExpanded';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a handler that changes what it reads hears of each query once', async () => {
  const heard: string[] = [];
  function List() {
    const [filters, setFilters] = useState({ query: '', isOpen: true });
    return (
      <TextFilterExpanded
        onChange={(query) => {
          heard.push(query);
          setFilters({ ...filters, query });
        }}
      />
    );
  }
  render(
    <IntlProvider>
      <List />
    </IntlProvider>,
  );
  for (const value of ['Ap', 'App ', 'App  ']) {
    fireEvent.change(screen.getByRole('textbox'), { target: { value } });
    await act(() => vi.advanceTimersByTimeAsync(value === 'Ap' ? 100 : 1000));
  }
  expect(heard).toEqual(['', 'app']);
});
