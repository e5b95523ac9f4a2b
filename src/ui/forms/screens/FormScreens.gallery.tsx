import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';
import type { Routes, ScreenProps } from '@/ui/navigation';
import { InputOutlined } from '../inputs/InputOutlined';
import { InputOutlinedButton } from '../inputs/InputOutlinedButton';
import { AutocompletableItemsScreen } from '../itemList/AutocompletableItemsScreen';
import { AutocompletablePicker } from '../itemList/AutocompletablePicker';
import { makeSearchableList } from '../itemList/items';
import { InputAndPickerScreen } from './InputAndPickerScreen';
import { InputScreen } from './InputScreen';
import { Picker } from './Picker';
import { PickerOptionsScreen } from './PickerOptionsScreen';

const Stack = createNativeStackNavigator<Routes>();

const units = [
  { id: 'KG', value: 'Kilograms', shortValue: 'kg' },
  { id: 'L', value: 'Litres', shortValue: 'l' },
  { id: 'PIECE', value: 'Pflanzenschutzmittelverpackungseinheiten' },
  ...Array.from({ length: 2000 }, (_, index) => ({
    id: String(index),
    value: `Unit ${index}`,
    shortValue: `u${index}`,
  })),
];
const regions = makeSearchableList([
  ...['Übersee', 'Álava', 'Zürich', 'Pflanzenschutzmittelzulassungsnummernverzeichnisland'].map((value) => ({
    key: value,
    value,
  })),
  ...Array.from({ length: 2000 }, (_, index) => ({ key: String(index), value: `Region ${index}` })),
]);

function Form() {
  const navigation = useNavigation<ScreenProps<'Input'>['navigation']>();
  const [price, setPrice] = useState('12.50');
  const [unit, setUnit] = useState('KG');
  const [amount, setAmount] = useState('3');
  const [region, setRegion] = useState('');
  return (
    <View style={{ padding: 16 }}>
      <InputOutlinedButton
        label="Price"
        value={price}
        onPress={() =>
          navigation.navigate('Input', {
            title: 'Price',
            value: price,
            keyboardType: 'numeric',
            appendTextToValue: 'EUR',
            onDone: setPrice,
          })
        }
      />
      <InputOutlined
        label="Amount"
        value={amount}
        onChangeText={setAmount}
        append={
          <Picker
            label="Unit"
            options={units}
            value={unit}
            onChange={setUnit}
            textStyle={{ fontSize: 14, paddingVertical: 0 }}
          />
        }
      />
      <InputOutlinedButton
        label="Amount and unit"
        value={`${amount} ${unit}`}
        onPress={() =>
          navigation.navigate('InputAndPicker', {
            title: 'Amount in stock',
            input: { value: amount, keyboardType: 'numeric' },
            picker: { options: units, value: unit, label: 'Unit' },
            onDone: ({ inputValue, pickerValue }) => {
              setAmount(inputValue);
              setUnit(pickerValue);
            },
          })
        }
      />
      <AutocompletablePicker label="Region" data={regions} value={region} onExit={({ value }) => setRegion(value)} />
    </View>
  );
}

export default {
  form: () => (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
        <Stack.Screen name="Main" component={Form} />
        <Stack.Screen name="Input" component={InputScreen} />
        <Stack.Screen name="PickerOptions" component={PickerOptionsScreen} />
        <Stack.Screen name="InputAndPicker" component={InputAndPickerScreen} />
        <Stack.Screen
          name="AutocompletableItemsModal"
          component={AutocompletableItemsScreen}
          options={{ presentation: 'modal' }}
        />
      </Stack.Navigator>
    </NavigationContainer>
  ),
};
