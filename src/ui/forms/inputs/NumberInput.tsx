import { type ComponentProps, useState } from 'react';
import { inputToNumber, numberToInput } from '@/lib/numbers';
import { InputOutlined } from './InputOutlined';

type NumberInputProps = Omit<ComponentProps<typeof InputOutlined>, 'value' | 'onChangeText' | 'number'> & {
  /** Of the form; 0 or none shows an empty input. */
  initialValue: number | null | undefined;
  /** Hears 0 for what is no number. */
  onChangeNumber: (value: number) => void;
  whole?: boolean;
};

/** Two decimals; less than a tenth keeps three digits, or 0.005 kg of seed would read as twice as much. */
const toText = (number: number) =>
  Math.abs(number) < 0.1 ? String(Number(number.toPrecision(3))) : numberToInput(number);

/**
 * An input for a number. The text stays as it is typed, or "1." would lose its point before the 5 comes; another number
 * from the form takes its place.
 */
export function NumberInput({ initialValue, onChangeNumber, whole = false, ...rest }: NumberInputProps) {
  const number = initialValue || 0;
  const [typed, setTyped] = useState('');
  const isOfForm = inputToNumber(typed, whole) !== number;
  return (
    <InputOutlined
      number={whole ? 'whole' : 'decimal'}
      {...rest}
      value={isOfForm ? (number ? toText(number) : '') : typed}
      onChangeText={(text) => {
        setTyped(text);
        onChangeNumber(inputToNumber(text, whole));
      }}
    />
  );
}
