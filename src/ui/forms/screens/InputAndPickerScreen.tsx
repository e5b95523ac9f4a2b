import { useRef, useState } from 'react';
import { type KeyboardTypeOptions, StyleSheet, type TextInput, View } from 'react-native';
import type { ScreenProps } from '@/ui/navigation';
import { finish, InputScreenLayout } from './InputScreenLayout';
import { LargeInput } from './LargeInput';
import { Picker, type PickerProps } from './Picker';

export type InputAndPickerParams = {
  title?: string;
  buttonText?: string;
  input: { value?: string; keyboardType?: KeyboardTypeOptions };
  picker: Omit<PickerProps, 'onChange'>;
  onDone: (result: { inputValue: string; pickerValue: string }) => void;
};

/** Edits a number beside a picked option, such as an amount with its unit. */
export function InputAndPickerScreen({ navigation, route }: ScreenProps<'InputAndPicker'>) {
  const { title, buttonText, input, picker, onDone } = route.params;
  const [inputValue, setInputValue] = useState(input.value ?? '');
  const [pickerValue, setPickerValue] = useState(picker.value ?? '');
  const field = useRef<TextInput>(null);
  return (
    <InputScreenLayout
      title={title}
      buttonText={buttonText}
      onContentPress={() => field.current?.focus()}
      onDone={() => finish(navigation, () => onDone({ inputValue, pickerValue }))}
    >
      <View style={styles.row}>
        <LargeInput
          ref={field}
          accessibilityLabel={title}
          value={inputValue}
          onChangeText={setInputValue}
          keyboardType={input.keyboardType}
        />
        <Picker {...picker} value={pickerValue} onChange={setPickerValue} />
      </View>
    </InputScreenLayout>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 45,
    maxWidth: '100%',
    paddingHorizontal: 16,
  },
});
