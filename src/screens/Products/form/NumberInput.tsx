import { isDecimalText, isWholeText } from '@/farm/products/form/texts';
import { InputOutlined, type InputOutlinedProps } from '@/ui/forms/inputs/InputOutlined';

type NumberInputProps = Omit<InputOutlinedProps, 'value'> & { value: string; whole?: boolean };

/** Shows at once when a text can't be read as a number: saving it would lose it, or make another number of it. */
export const NumberInput = ({ value, whole = false, invalid = false, ...rest }: NumberInputProps) => (
  <InputOutlined
    keyboardType={whole ? 'number-pad' : 'numeric'}
    {...rest}
    value={value}
    invalid={invalid || (value !== '' && !(whole ? isWholeText : isDecimalText)(value))}
  />
);
