import {
  type ComponentProps,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, TextInput, type ViewStyle } from 'react-native';
import { useDecimalMark } from '@/i18n';
import { isAmountText, showDoubtful, writeInput } from '@/lib/numbers';
import { LONGEST_LINE } from '@/lib/text';
import { COLOR_BLACK_60, COLOR_NEUTRAL_20 } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { focusOnPress } from '../focusOnPress';
import { growingInput, plainInput } from '../plainInput';
import { delayReports } from './delayedReports';
import { InputContainer, type InputContainerProps } from './InputContainer';

export type InputOutlinedProps = ComponentProps<typeof TextInput> &
  Pick<InputContainerProps, 'label' | 'hint' | 'dense' | 'disabled' | 'invalid' | 'warning'> & {
    ref?: Ref<TextInput>;
    /**
     * Asks for a number: brings the keyboard for it, and marks what is none. A form with such a mark can't be saved. What the
     * form puts in has a point, "1.125", and shows as people write it; what is typed stays as it is typed.
     */
    number?: 'decimal' | 'whole';
    /** An empty field shows the warning look. */
    required?: boolean;
    /**
     * Reports the text once typing pauses, on blur, on the return key and when the field goes. The field then keeps its
     * own text: `value` is read once. Buttons that save call `deliverPendingReports` first.
     */
    withDebounce?: boolean;
    customDebounceDelay?: number;
    /** Drawn after the text, such as a unit. */
    append?: ReactNode;
    /** Takes the place of the gap below the field. */
    containerStyle?: StyleProp<ViewStyle>;
    innerContainerStyle?: StyleProp<ViewStyle>;
  };

const KEYBOARDS = { decimal: 'decimal-pad', whole: 'number-pad' } as const;

/** The text input of the app's forms. */
export function InputOutlined({
  value,
  onChangeText,
  placeholder,
  label,
  hint,
  dense = false,
  disabled = false,
  invalid = false,
  number,
  warning = false,
  required = false,
  withDebounce = false,
  customDebounceDelay = 300,
  editable = true,
  onFocus,
  onBlur,
  onSubmitEditing,
  append,
  containerStyle = styles.container,
  innerContainerStyle,
  style,
  ref,
  ...rest
}: InputOutlinedProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current!, []);
  const [focused, setFocused] = useState(false);
  const ownText = useOwnText(value ?? '', onChangeText, withDebounce);
  const held = withDebounce ? ownText.text : (value ?? '');
  const [typed, setTyped] = useState<string>();
  const mark = useDecimalMark();
  const text = number === 'decimal' && held !== typed ? writeInput(held, mark) : held;
  const isNoNumber = !!number && !isAmountText(text, number === 'whole');
  const floating = !label || focused || text !== '';
  return (
    <InputContainer
      {...focusOnPress}
      active={focused}
      dense={dense}
      disabled={disabled}
      invalid={invalid}
      unreadable={isNoNumber}
      warning={warning || (required && !disabled && text.trim() === '')}
      label={label}
      name={rest.accessibilityLabel}
      labelFloating={floating}
      hint={(number && showDoubtful(text, number === 'whole')) ?? hint}
      append={append}
      style={innerContainerStyle}
      containerStyle={containerStyle}
    >
      <TextInput
        accessibilityLabel={label}
        hitSlop={hitSlop(24)}
        placeholderTextColor={COLOR_BLACK_60}
        keyboardType={number && KEYBOARDS[number]}
        maxLength={rest.multiline ? undefined : LONGEST_LINE}
        scrollEnabled={!rest.multiline}
        {...rest}
        {...((invalid || isNoNumber) && { 'aria-invalid': true })}
        ref={input}
        value={text}
        onChangeText={(next) => {
          setTyped(next);
          if (withDebounce) ownText.type(next, customDebounceDelay);
          else onChangeText?.(next);
        }}
        editable={editable && !disabled}
        placeholder={floating ? placeholder : undefined}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          ownText.deliver();
          onBlur?.(event);
        }}
        onSubmitEditing={(event) => {
          ownText.deliver();
          onSubmitEditing?.(event);
        }}
        style={[plainInput, styles.input, rest.multiline && styles.lines, style]}
      />
    </InputContainer>
  );
}

/** The text of a field that reports with a delay. None of it is lost, however the field is left. */
function useOwnText(startText: string, onChangeText: ((text: string) => void) | undefined, withDebounce: boolean) {
  const [text, setText] = useState(startText);
  const report = useRef(onChangeText);
  useLayoutEffect(() => {
    report.current = onChangeText;
  });
  const reports = useRef<ReturnType<typeof delayReports>>(null);
  useEffect(() => {
    if (!withDebounce) return undefined;
    report.current?.(startText);
    reports.current = delayReports((typed) => report.current?.(typed));
    return reports.current.deliver;
  }, []);
  return {
    text,
    type(typed: string, delay: number) {
      setText(typed);
      reports.current?.schedule(typed, delay);
    },
    deliver: () => reports.current?.deliver(),
  };
}

const styles = StyleSheet.create({
  container: { marginBottom: 24 },
  input: { flex: 1, fontSize: 16, lineHeight: 20.8, color: COLOR_NEUTRAL_20 },
  // Clear of the label on the frame's edge.
  lines: { ...growingInput, marginVertical: 8 },
});
