import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { TestRoom } from '../TestRoom';
import { CURRENCIES } from './currencies';
import { CurrencyPicker } from './CurrencyPicker';

test('the return key chooses the only currency found, and nothing among several', () => {
  const onChange = vi.fn();
  render(<CurrencyPicker label="Currency" value="CHF" onChange={onChange} />, { wrapper: TestRoom });
  fireEvent.click(screen.getByText('CHF'));
  const search = screen.getByPlaceholderText('Search currency');
  const submit = (text: string) => {
    fireEvent.change(search, { target: { value: text } });
    fireEvent.keyDown(search, { key: 'Enter' });
  };
  submit('u');
  expect(onChange).not.toHaveBeenCalled();
  submit(' eu ');
  expect(onChange).toHaveBeenCalledExactlyOnceWith('EUR');
});

test('current and former currencies are listed once, in order', () => {
  const codes = CURRENCIES.map(({ id }) => id);
  expect(codes).toEqual([...new Set(codes)].sort());
  expect(codes).toEqual(expect.arrayContaining(['BYN', 'BYR', 'EUR', 'ZMK', 'ZMW']));
});
