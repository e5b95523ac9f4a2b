import { InputOutlined, type InputOutlinedProps } from '../inputs/InputOutlined';

type NumberFieldProps = Omit<InputOutlinedProps, 'value'> & { value: string; whole?: boolean };

export const NumberField = ({ whole = false, ...rest }: NumberFieldProps) => (
  <InputOutlined number={whole ? 'whole' : 'decimal'} {...rest} />
);
