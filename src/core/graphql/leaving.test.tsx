import {
  createNavigationContainerRef,
  NavigationContainer,
  PreventRemoveContext,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { use, useState } from 'react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { IntlProvider } from '@/i18n';
import { press } from '@/lib/testing/press';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { useEditedRecord } from './useEditedRecord';
import { useSave } from './useSave';

const container = createNavigationContainerRef<Record<'First' | 'Form', undefined>>();

type Form = { name: string; setName: (name: string) => void };

function useNewBox(): Form {
  const [name, setName] = useState('');
  useFormGuard({ name });
  return { name, setName };
}

const crate = { id: '1', name: 'Crate' };
function useStoredBox(): Form {
  const { values, change } = useEditedRecord(
    crate,
    async () => ({ ...crate, size: 5 }),
    ({ name }) => ({ name }),
  );
  return { ...values, setName: (name) => change({ name }) };
}

test.each([
  ['new', useNewBox, ''],
  ['stored', useStoredBox, 'Crate'],
])('what was entered of a %s record is given up only after a question', async (_, useForm, opened) => {
  function Form() {
    const { name, setName } = useForm();
    const { save } = useSave();
    const submit = () => void save(async () => undefined, 'errors.createBox.message', container.goBack);
    return (
      <FormScreen title="Box" action={{ label: 'Save', onPress: submit }}>
        <InputOutlined label="Name" value={name} onChangeText={setName} />
      </FormScreen>
    );
  }
  const Stack = createNativeStackNavigator();
  render(
    <IntlProvider>
      <NavigationContainer ref={container} initialState={{ routes: [{ name: 'First' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="First">{() => <Text>First screen</Text>}</Stack.Screen>
          <Stack.Screen name="Form" component={Form} />
        </Stack.Navigator>
      </NavigationContainer>
    </IntlProvider>,
  );
  const open = () => act(() => container.navigate('Form'));
  const type = (name: string) => fireEvent.change(screen.getByLabelText('Name'), { target: { value: name } });
  const isOpen = () => container.getCurrentRoute()?.name === 'Form';

  open();
  type('Bin');
  type(opened); // and back again
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  expect(isOpen()).toBe(false);

  open();
  type('Bin');
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  await press('Continue editing');
  expect([isOpen(), screen.getByLabelText<HTMLInputElement>('Name').value]).toEqual([true, 'Bin']);
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  await press('Discard');
  await waitFor(() => expect(isOpen()).toBe(false));

  open();
  type('Bin');
  await press('Save');
  await waitFor(() => expect(isOpen()).toBe(false));
  expect(document.querySelector('dialog')).toBeNull();
});

test('an iPhone whose form is pulled down while it saves keeps what was typed', async () => {
  let fail = () => {};
  function Form({ route }: { route: { key: string } }) {
    const { name, setName } = useNewBox();
    const { save } = useSave();
    const steps = () => new Promise((_, reject) => (fail = () => reject(new Error('No signal'))));
    const held = use(PreventRemoveContext)?.preventedRoutes[route.key]?.preventRemove;
    // The phone puts no sheet away that saves, and tells the navigator only of those that are listed.
    const pull = () => held && container.dispatch(StackActions.pop());
    return (
      <>
        <button onClick={pull}>Pull down</button>
        <FormScreen title="Box" action={{ label: 'Save', onPress: () => void save(steps, 'errors.createBox.message') }}>
          <InputOutlined label="Name" value={name} onChangeText={setName} />
        </FormScreen>
      </>
    );
  }
  const Stack = createNativeStackNavigator();
  render(
    <IntlProvider>
      <NavigationContainer ref={container} initialState={{ index: 1, routes: [{ name: 'First' }, { name: 'Form' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="First">{() => <Text>First screen</Text>}</Stack.Screen>
          <Stack.Screen name="Form" component={Form} />
        </Stack.Navigator>
      </NavigationContainer>
    </IntlProvider>,
  );
  fireEvent.change(screen.getByLabelText('Name'), { target: { value: 'Bin' } });
  await press('Save');
  await press('Pull down');
  await act(async () => fail());
  await press('OK');
  expect(screen.getByLabelText<HTMLInputElement>('Name').value).toBe('Bin');
  await press('Pull down');
  await press('Continue editing');
});
