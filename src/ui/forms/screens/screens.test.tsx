import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { press } from '@/lib/testing/press';
import { noop } from '@/lib/values';
import type { Routes } from '@/ui/navigation';
import { AutocompletableItemsScreen } from '../itemList/AutocompletableItemsScreen';
import { AutocompletablePicker } from '../itemList/AutocompletablePicker';
import { makeSearchableList } from '../itemList/items';
import { TestRoom } from '../TestRoom';
import { InputAndPickerScreen } from './InputAndPickerScreen';
import { InputScreen } from './InputScreen';
import { PickerOptionsScreen } from './PickerOptionsScreen';

const Stack = createNativeStackNavigator<Routes>();
const regions = makeSearchableList(['Zürich', 'Aargau'].map((value) => ({ key: value, value })));

function openForm(Form: () => React.ReactNode, initial?: [keyof Routes, object]) {
  const routes = [{ name: 'Main' }, ...(initial ? [{ name: initial[0], params: initial[1] }] : [])];
  render(
    <NavigationContainer initialState={{ routes }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Main" component={Form} />
        <Stack.Screen name="AutocompletableItemsModal" component={AutocompletableItemsScreen} />
        <Stack.Screen name="Input" component={InputScreen} />
        <Stack.Screen name="InputAndPicker" component={InputAndPickerScreen} />
        <Stack.Screen name="PickerOptions" component={PickerOptionsScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: TestRoom },
  );
}

test('a second tap on an entry, while its list closes, does not close the form too', async () => {
  const onExit = vi.fn();
  openForm(() => {
    const [region, setRegion] = useState('');
    onExit.mockImplementation(({ value }) => setRegion(value));
    return <AutocompletablePicker label="Region" data={regions} value={region} onExit={onExit} />;
  });
  fireEvent.click(screen.getByText('Region'));
  const entry = await screen.findByText('Zürich');
  entry.click();
  entry.click();
  await waitFor(() => expect(screen.queryByText('Aargau')).toBeNull());
  expect(onExit).toHaveBeenCalledOnce();
  expect(screen.getByText('Zürich')).toBeTruthy();
});

test('the first entry under what was just typed is a hit of it', async () => {
  openForm(() => <AutocompletablePicker label="Region" data={regions} onExit={noop} />);
  fireEvent.click(screen.getByText('Region'));
  await screen.findByText('Aargau');
  fireEvent.click(screen.getByRole('button', { name: 'Search' }));
  fireEvent.change(await screen.findByPlaceholderText('Search'), { target: { value: 'zur' } });
  expect(screen.queryByText('Aargau')).toBeNull();
});

test('an amount comes back as typed, with the unit picked on the way', async () => {
  const onDone = vi.fn();
  const options = [
    { id: 'KG', value: 'Kilograms', shortValue: 'kg' },
    { id: 'L', value: 'Litres' },
  ];
  const picker = { options, value: 'KG' };
  openForm(() => null, ['InputAndPicker', { title: 'Amount', input: { value: '1' }, picker, onDone }]);
  fireEvent.change(screen.getByLabelText('Amount'), { target: { value: ' 12,50' } });
  fireEvent.click(screen.getByText('kg'));
  await press('Litres');
  fireEvent.click(screen.getAllByText('Done').at(-1)!);
  await waitFor(() => expect(screen.queryByText('Kilograms')).toBeNull());
  const done = screen.getByText('Done');
  done.click();
  done.click(); // while the screen slides away
  expect(onDone).toHaveBeenCalledExactlyOnceWith({ inputValue: ' 12,50', pickerValue: 'L' });
});

test('a price that is no number is not taken for 0', async () => {
  const onDone = vi.fn();
  openForm(() => null, ['Input', { title: 'Price', value: '40', number: 'decimal', onDone }]);
  const type = (value: string) => fireEvent.change(screen.getByLabelText('Price'), { target: { value } });
  type('4o');
  fireEvent.click(screen.getByText('Done'));
  type('41,5');
  fireEvent.click(screen.getByText('Done'));
  await waitFor(() => expect(onDone.mock.calls).toEqual([['41,5']]));
});
