import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, test } from 'vitest';
import { isGrey } from '@/lib/testing/press';
import { IntlProvider } from '@/i18n';
import { FormScreen } from '../../FormScreen';
import { NumberInput } from './NumberInput';

function Form() {
  const [length, setLength] = useState<number | undefined>(12.5);
  return (
    <FormScreen title="Bed" action={{ label: 'Save', onPress: () => setLength(3) }}>
      <NumberInput label="Length" initialValue={length} onChangeNumber={(typed) => setLength(typed || undefined)} />
      <p>{`${length} m`}</p>
    </FormScreen>
  );
}

test.each([
  [0.005, '0.005'],
  [0.125, '0.13'],
  [3.048006, '3.05'],
])('%d of the form reads %s', (number, text) => {
  render(<NumberInput label="Amount" initialValue={number} onChangeNumber={() => {}} />);
  expect(screen.getByLabelText<HTMLInputElement>('Amount').value).toBe(text);
});

test('a typed number stays as it is typed, and holds up the form while it is none', () => {
  render(
    <IntlProvider>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <Form />
      </SafeAreaInsetsContext>
    </IntlProvider>,
  );
  const input = screen.getByLabelText<HTMLInputElement>('Length');
  const save = screen.getByRole<HTMLButtonElement>('button', { name: 'Save' });
  expect(input.value).toBe('12.5');
  for (const [text, length, canSave] of [
    ['7.', '7 m', true],
    ['7,50', '7.5 m', true],
    ['7,5 m', 'undefined m', false],
    ['', 'undefined m', true],
    ['1 200', '1200 m', true],
  ] as const) {
    fireEvent.change(input, { target: { value: text } });
    expect(input.value).toBe(text);
    screen.getByText(length);
    expect(!isGrey(save), text).toBe(canSave);
  }
  fireEvent.click(save);
  expect(input.value).toBe('3'); // another number from the form
});
