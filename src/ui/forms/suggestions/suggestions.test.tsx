import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { IntlProvider } from '@/i18n';
import { makeSearchableList } from '../itemList/items';
import { AutocompletableField } from './AutocompletableField';
import { AutocompletableFieldProvider } from './AutocompletableFieldProvider';
import { AutocompletableOptions } from './AutocompletableOptions';
import { MultiSelectField } from './MultiSelectField';
import { SelectField } from './SelectField';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const data = makeSearchableList(['Apple', 'Apricot', 'Pear'].map((value) => ({ key: `key of ${value}`, value })));
const onSelect = vi.fn();

function open(field: ReactNode) {
  onSelect.mockReset();
  const inProvider = (shown: ReactNode) => (
    <IntlProvider>
      <AutocompletableFieldProvider>
        {shown}
        <AutocompletableOptions id="crop" />
      </AutocompletableFieldProvider>
    </IntlProvider>
  );
  const { rerender } = render(inProvider(field));
  const input = screen.getByRole<HTMLInputElement>('textbox');
  act(() => input.focus());
  return {
    input,
    type: (text: string) => fireEvent.change(input, { target: { value: text } }),
    show: (changed: ReactNode) => rerender(inProvider(changed)),
  };
}
/** The list lags behind typing, and is measured before it shows. */
const getOffers = async () => {
  await act(() => vi.advanceTimersByTimeAsync(200));
  await act(() => vi.advanceTimersByTimeAsync(10));
  return screen.queryAllByRole('menuitem').map((row) => row.textContent);
};

test('a pick is not overwritten by what was typed to find it, however late it comes back as the value', async () => {
  const { input, type } = open(<SelectField id="crop" value="" onSelect={onSelect} data={data} />);
  type('AP');
  expect(await getOffers()).toEqual(['Apple', 'Apricot']);
  fireEvent.click(screen.getByText('Apricot'));
  expect(document.activeElement).not.toBe(input);
  expect(onSelect.mock.calls).toEqual([['AP'], ['key of Apricot']]);
});

test('once a choice was cleared, nothing of what was typed before it comes back', () => {
  const field = (value: string) => <SelectField id="crop" value={value} onSelect={onSelect} data={data} />;
  const { input, type, show } = open(field(''));
  type('ap');
  for (const value of ['ap', 'key of Apricot', '']) show(field(value));
  expect(input.value).toBe('');
  act(() => input.blur());
  expect(onSelect).toHaveBeenLastCalledWith('');
});

test('a field that asks for a match drops typed text when it is left', () => {
  const { input, type } = open(<SelectField id="crop" value="" forceMatch onSelect={onSelect} data={data} />);
  type('Cherry');
  act(() => input.blur());
  expect(input.value).toBe('');
  expect(onSelect).not.toHaveBeenCalled();
});

test('a free text shows again, and a chosen item shows its name and takes no typing', () => {
  const { input, show } = open(<SelectField id="crop" value="Own crop" onSelect={onSelect} data={data} />);
  expect(input.value).toBe('Own crop');
  show(<SelectField id="crop" value="key of Pear" onSelect={onSelect} data={data} />);
  expect(input.value).toBe('Pear');
  expect(input.readOnly).toBe(true);
});

test('several values: what is typed is added by the return key and on leaving, what is chosen is not offered', async () => {
  const { input, type } = open(
    <MultiSelectField
      id="crop"
      values={['key of Apple']}
      onSelect={onSelect}
      onDeselect={() => {}}
      data={data}
      alwaysShowOptions
    />,
  );
  expect(await getOffers()).toEqual(['Apricot', 'Pear']);
  type('Cherry');
  fireEvent.keyDown(input, { key: 'Enter' });
  type('Plum');
  act(() => input.blur());
  expect(onSelect.mock.calls).toEqual([['Cherry'], ['Plum']]);
});

test('a text field offers others from the first letter on, and shows what its caller makes of a choice', async () => {
  const field = (value: string) => <AutocompletableField id="crop" value={value} onSelect={onSelect} data={data} />;
  const { input, type, show } = open(field(''));
  expect(await getOffers()).toEqual([]);
  type('p');
  expect(await getOffers()).toEqual(['Apple', 'Apricot', 'Pear']);
  show(field('key of Pear'));
  expect(input.value).toBe('key of Pear');
});
