import { type ComponentProps, useState } from 'react';
import { inputToNumber, numberToInput } from '@/lib/numbers';
import { InputOutlined } from './InputOutlined';

type NumberInputProps = Omit<ComponentProps<typeof InputOutlined>, 'value' | 'onChangeText'> & {
  /** Of the form; 0 or none shows an empty input. */
  initialValue: number | null | undefined;
  /** Hears 0 for what is no number. */
  onChangeNumber: (value: number) => void;
};

/** An input for a number. The text stays as it is typed, or "1." would lose its point before the 5 comes. */
export function NumberInput({ initialValue, onChangeNumber, ...rest }: NumberInputProps) {
  const [text, setText] = useState(initialValue ? numberToInput(initialValue) : '');
  return (
    <InputOutlined
      keyboardType="decimal-pad"
      {...rest}
      value={text}
      onChangeText={(typed) => {
        setText(typed);
        onChangeNumber(inputToNumber(typed));
      }}
    />
  );
}
