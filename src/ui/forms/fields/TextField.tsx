import { type ComponentProps, type ReactNode, type Ref, use, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { LONGEST_LINE } from '@/lib/text';
import { COLOR_BLACK_38, COLOR_BLACK_60, COLOR_BLACK_87, COLOR_MAIN } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { focusOnPress } from '../focusOnPress';
import { growingInput, plainInput } from '../plainInput';
import { FieldLabelContext } from './FieldWrapper';

export type TextFieldProps = ComponentProps<typeof TextInput> & {
  ref?: Ref<TextInput>;
  wrapperRef?: Ref<View>;
  renderOnLeftSide?: () => ReactNode;
  renderOnRightSide?: () => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** Dims the box. Whether it can be typed in is up to `editable`. */
  disabled?: boolean;
  italics?: boolean;
};

/** The outlined text box under search fields and fields with suggestions. What stands on its left wraps with the text. */
export function TextField({
  wrapperRef,
  renderOnLeftSide,
  renderOnRightSide,
  containerStyle,
  style,
  disabled = false,
  italics = false,
  onFocus,
  onBlur,
  ref,
  ...rest
}: TextFieldProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current!, []);
  const [focused, setFocused] = useState(false);
  const label = use(FieldLabelContext);
  return (
    <View
      ref={wrapperRef}
      {...focusOnPress}
      style={[styles.box, focused && styles.focused, disabled && styles.disabled, containerStyle]}
    >
      {renderOnLeftSide?.()}
      <TextInput
        accessibilityLabel={label}
        autoCorrect={false} // names are looked for here, and an iPhone may make another word of "Delan"
        placeholderTextColor={COLOR_BLACK_60}
        hitSlop={hitSlop(12)}
        maxLength={rest.multiline ? undefined : LONGEST_LINE}
        scrollEnabled={!rest.multiline}
        {...rest}
        ref={input}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[plainInput, styles.input, rest.multiline && growingInput, italics && styles.italics, style]}
      />
      {renderOnRightSide?.()}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    minHeight: 44,
    padding: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK_38,
    borderRadius: 4,
  },
  focused: { borderColor: COLOR_MAIN },
  disabled: { opacity: 0.5 },
  input: { flex: 1, minWidth: 80, fontSize: 16, color: COLOR_BLACK_87 },
  italics: { fontStyle: 'italic' },
});
