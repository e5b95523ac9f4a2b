import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react';
import { Text, TextInput } from 'react-native';
import { expect, test, vi } from 'vitest';
import { IntlProvider } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import { isBackWaiting } from '@/ui/savingScreen';
import type { RecordKey } from './recordKeys';
import { useSave } from './useSave';

type Steps = (key: RecordKey) => Promise<unknown>;

/** A form over a first screen, and a message that can be opened over both. */
function open(steps: Steps) {
  const leave = vi.fn(() => container.goBack());
  function Form() {
    const { save } = useSave();
    return (
      <FormScreen
        title="Form"
        action={{ label: 'Save', onPress: () => void save(steps, 'errors.createBox.message', leave) }}
      >
        <TextInput aria-label="Name" />
      </FormScreen>
    );
  }
  const container = createNavigationContainerRef<Record<'First' | 'Form' | 'Message', undefined>>();
  const Stack = createNativeStackNavigator();
  render(
    <IntlProvider>
      <NavigationContainer ref={container} initialState={{ index: 1, routes: [{ name: 'First' }, { name: 'Form' }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="First">{() => <Text>First screen</Text>}</Stack.Screen>
          <Stack.Screen name="Form" component={Form} />
          <Stack.Screen name="Message">{() => <Text>A message</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </IntlProvider>,
  );
  const save = screen.getByRole('button', { name: 'Save' });
  const isWaiting = () => isBackWaiting(container.getCurrentRoute()?.key);
  return { container, leave, save, isWaiting };
}

function makeAnswers() {
  const keys: RecordKey[] = [];
  const answers: { arrive: () => void; fail: () => void }[] = [];
  const steps: Steps = (key) =>
    new Promise<void>((arrive, reject) => {
      keys.push(key);
      answers.push({ arrive, fail: () => reject(new Error('The answer was lost')) });
    });
  return { keys, answers, steps };
}

test('a running save shows, the form rests, and the way back waits', async () => {
  const { answers, steps, keys } = makeAnswers();
  const { save, leave, isWaiting } = open(steps);
  act(() => {
    save.click();
    save.click();
  });
  expect(keys).toHaveLength(1);
  expect(save.getAttribute('aria-busy')).toBe('true');
  expect(screen.getByLabelText('Name').closest('[inert]')).not.toBeNull();
  expect(screen.getByRole('button', { name: 'Back' })).toHaveProperty('disabled', true);
  expect(isWaiting()).toBe(true);

  await act(async () => answers[0].fail());
  expect(leave).not.toHaveBeenCalled();
  expect([isWaiting(), save.getAttribute('aria-busy')]).toEqual([false, null]);
  expect(screen.getByLabelText('Name').closest('[inert]')).toBeNull();
  act(() => save.click());
  await act(async () => answers[1].arrive());
  expect(keys[1]).toBe(keys[0]); // still the same record
  await waitFor(() => expect(screen.queryByLabelText('Name')).toBeNull());
});

test('a late answer leaves alone who reads a message by then; back at the form, that closes', async () => {
  const { answers, steps } = makeAnswers();
  const { container, save, leave, isWaiting } = open(steps);
  act(() => save.click());
  act(() => container.navigate('Message'));
  expect(isWaiting()).toBe(false);
  await act(async () => answers[0].arrive());
  screen.getByText('A message');
  expect(leave).not.toHaveBeenCalled();
  await act(async () => container.goBack());
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('First'));
  expect(leave).toHaveBeenCalledOnce();
});
