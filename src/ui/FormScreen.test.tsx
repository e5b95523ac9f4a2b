import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { IntlProvider } from '@/i18n';
import { isGrey } from '@/lib/testing/press';
import { FormScreen } from './FormScreen';
import { InputOutlined } from './forms/inputs/InputOutlined';
import { OptionalDetails } from './forms/record/OptionalDetails';

test('a grey button says that something is missing, and what is marked can not be folded away', () => {
  const save = vi.fn();
  function Form() {
    const [name, setName] = useState('');
    const [price, setPrice] = useState('5 kr');
    return (
      <FormScreen title="Box" action={{ label: 'Save', onPress: save }} actionAtFoot>
        <InputOutlined required label="Name" value={name} onChangeText={setName} />
        <OptionalDetails>
          <InputOutlined number="decimal" label="Price" value={price} onChangeText={setPrice} />
        </OptionalDetails>
      </FormScreen>
    );
  }
  render(
    <IntlProvider>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <Form />
      </SafeAreaInsetsContext>
    </IntlProvider>,
  );
  const button = screen.getByRole('button', { name: 'Save' });
  const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
  const isShown = (label: string) => screen.getByLabelText(label).checkVisibility();

  fireEvent.click(screen.getByText('Hide optional details'));
  expect(isShown('Price')).toBe(true);
  expect(screen.queryByRole('alert')).toBeNull();
  type('Name', 'Crate');
  fireEvent.click(button);
  expect(screen.getByRole('alert').textContent).toBe('Still missing: Price');

  type('Price', '5');
  expect(screen.queryByRole('alert')).toBeNull();
  expect(isGrey(button)).toBe(false);
  fireEvent.click(screen.getByText('Hide optional details'));
  expect(isShown('Price')).toBe(false);
  fireEvent.click(button);
  expect(save).toHaveBeenCalledOnce();

  type('Name', ' ');
  button.focus();
  vi.spyOn(button, 'matches').mockReturnValue(true); // reached by the keyboard
  fireEvent.click(button);
  expect(save).toHaveBeenCalledOnce();
  expect(document.activeElement).toBe(screen.getByLabelText('Name'));
});
