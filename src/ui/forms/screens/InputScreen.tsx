import { useRef, useState } from 'react';
import { type KeyboardTypeOptions, StyleSheet, type TextInput, View } from 'react-native';
import type { ScreenProps } from '@/ui/navigation';
import { isAmountText, showDoubtful } from '@/lib/numbers';
import { isTruthy } from '@/lib/values';
import { AppText } from '../../AppText';
import { COLOR_DANGER } from '../../theme';
import { finish, InputScreenLayout } from './InputScreenLayout';
import { LargeInput, largeText } from './LargeInput';

export type InputParams = {
  title?: string;
  buttonText?: string;
  value?: string;
  keyboardType?: KeyboardTypeOptions;
  /** Asks for a number: brings the keyboard for it, and takes nothing else. */
  number?: 'decimal';
  /** Shown right after the input, such as a currency. */
  appendTextToValue?: string;
  onDone: (text: string) => void;
};

/** Edits one text or number. */
export function InputScreen({ navigation, route }: ScreenProps<'Input'>) {
  const { title, buttonText, value = '', keyboardType, number, appendTextToValue, onDone } = route.params;
  const [text, setText] = useState(value);
  const input = useRef<TextInput>(null);
  const isNoNumber = !!number && !isAmountText(text);
  const appended = [number && showDoubtful(text), appendTextToValue].filter(isTruthy).join(' ');
  return (
    <InputScreenLayout
      title={title}
      buttonText={buttonText}
      disabled={isNoNumber}
      onContentPress={() => input.current?.focus()}
      onDone={() => finish(navigation, () => onDone(text))}
    >
      <View style={styles.row}>
        <LargeInput
          ref={input}
          accessibilityLabel={title}
          value={text}
          onChangeText={setText}
          keyboardType={number ? 'decimal-pad' : keyboardType}
          style={isNoNumber && styles.wrong}
        />
        {!!appended && <AppText style={largeText}>{appended}</AppText>}
      </View>
    </InputScreenLayout>
  );
}

const styles = StyleSheet.create({
  wrong: { color: COLOR_DANGER },
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', paddingHorizontal: 16 },
});
