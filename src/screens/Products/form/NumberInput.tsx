import { InputOutlined, type InputOutlinedProps } from '@/ui/forms/inputs/InputOutlined';

type NumberInputProps = Omit<InputOutlinedProps, 'value'> & { value: string; whole?: boolean };

export const NumberInput = ({ whole = false, ...rest }: NumberInputProps) => (
  <InputOutlined number={whole ? 'whole' : 'decimal'} {...rest} />
);
