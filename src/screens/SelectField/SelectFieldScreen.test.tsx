import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { isGrey, press } from '@/lib/testing/press';
import { openFarm } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { makeField } from '@/farm/fields/testing/makeField';
import type { Routes, ScreenProps } from '@/ui/navigation';
import { FIELDS } from '../../../backend/features/fields/fields';
import { SelectFieldScreen } from './SelectFieldScreen';

vi.mock('@/map', async (load) => ({ ...(await load<object>()), MapView: () => null })); // needs a real browser

test('hands over what was picked, and only once', async () => {
  const onPress = vi.fn();
  const { went } = openScreen<'SelectField'>(SelectFieldScreen, {
    actionButton: {
      title: 'Save',
      onPress: (fields) => {
        onPress(fields.map(({ name }) => name));
        screen.getByRole('button', { name: 'Back' }).click();
      },
    },
  });
  fireEvent.click(await screen.findByRole('button', { name: 'View list' }));
  fireEvent.click(await screen.findByRole('checkbox', { name: /Eplehagen øst/ }));
  fireEvent.click(screen.getByRole('checkbox', { name: /Bekkeåkeren/ }));
  screen.getByRole('button', { name: 'Save' }).click();
  expect(onPress.mock.calls).toEqual([[['Eplehagen øst', 'Bekkeåkeren']]]);
  expect(went).toEqual(['back']);
});

test('all hits of a search are selected, also before the list has followed what was typed', async () => {
  const onPress = vi.fn();
  openScreen<'SelectField'>(SelectFieldScreen, { actionButton: { title: 'Save', onPress } });
  fireEvent.click(await screen.findByRole('button', { name: 'Search fields' }));
  const search = await screen.findByPlaceholderText('Search fields');
  const selectAll = () => fireEvent.click(screen.getByRole('button', { name: 'Select all' }));
  selectAll();
  fireEvent.change(search, { target: { value: 'Plommehagen ' } });
  selectAll();
  selectAll(); // nothing has shown yet that they are
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  expect(onPress.mock.lastCall![0]).toMatchObject([{ name: 'Plommehagen' }]);
});

test('a field that does not go with those picked says why, and those picked can be taken out again', async () => {
  openScreen<'SelectField'>(SelectFieldScreen, {
    commonCategoryAndVarietiesOnly: true,
    actionButton: { onPress: vi.fn() },
  });
  fireEvent.click(await screen.findByRole('button', { name: 'View list' }));
  const apples = await screen.findByRole('checkbox', { name: /Eplehagen vest/ });
  const plums = screen.getByRole('checkbox', { name: /Plommehagen/ });
  fireEvent.click(apples);
  expect(isGrey(plums)).toBe(true);
  fireEvent.click(plums);
  fireEvent.click(within(await screen.findByRole('alertdialog', { name: /same variety/ })).getByText('OK'));
  fireEvent.click(apples);
  expect(isGrey(plums)).toBe(false);
});

test('a farm that can not be read is not taken for one without fields', async () => {
  const { line } = openScreen<'SelectField'>(SelectFieldScreen, { actionButton: { onPress: vi.fn() } });
  line.delay = 100;
  await screen.findByTestId('loader');
  line.isCut = true;
  await screen.findByRole('button', { name: 'Retry' });
  expect(screen.queryByText('Add your first field')).toBeNull();
  line.isCut = false;
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  await waitFor(() => screen.getByRole('button', { name: 'View list' }));
});

test('the first field of a farm is drawn on the way, and picked', async () => {
  const { Providers, store } = openFarm();
  store.find(FIELDS).forEach(({ id }) => store.remove(FIELDS, id));
  const onPress = vi.fn();
  const first = makeField({ name: 'First field' });
  const Drawing = ({ route }: ScreenProps<'DrawField'>) => (
    <button onClick={() => route.params?.onDone?.(first)}>Draw it</button>
  );
  const Stack = createNativeStackNavigator<Routes>();
  render(
    <Providers>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen
            name="SelectFieldStep"
            component={SelectFieldScreen}
            initialParams={{ title: 'Where?', multiple: false, actionButton: { onPress } }}
          />
          <Stack.Screen name="DrawField" component={Drawing} />
        </Stack.Navigator>
      </NavigationContainer>
    </Providers>,
  );
  fireEvent.click(await screen.findByRole('button', { name: 'Add field' }));
  await press('Draw it');
  await waitFor(() => expect(onPress.mock.calls).toEqual([[[first]]]));
  await waitFor(() => expect(screen.queryByText('Draw it')).toBeNull());
  screen.getByText('Where?');
});
