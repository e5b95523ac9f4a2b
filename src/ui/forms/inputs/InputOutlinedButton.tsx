import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '../../AppText';
import { OpenModalIcon } from '../../icons';
import { COLOR_BLACK_60 } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { Touchable, type TouchableProps } from '../../touch/Touchable';
import { InputContainer, type InputContainerProps } from './InputContainer';
import { CONTAINER_BORDER_WIDTH, CONTAINER_PADDING_HORIZONTAL } from './labelPlacement';

export type InputOutlinedButtonProps = Omit<TouchableProps, 'style' | 'children'> &
  Pick<InputContainerProps, 'label' | 'hint' | 'dense' | 'invalid' | 'warning'> & {
    /** Not empty while something is chosen, also when `renderContent` draws it: then the label floats. */
    value?: string | null;
    placeholder?: string;
    /** What it opens: arrows for a list, unless a calendar stands there */
    append?: ReactNode;
    /** Drawn in place of the value. */
    renderContent?: () => ReactNode;
    style?: StyleProp<ViewStyle>;
    /** Takes the place of the gap below the field. */
    containerStyle?: StyleProp<ViewStyle>;
  };

/** Looks like a text input and is one button: its value is chosen elsewhere. */
export const InputOutlinedButton = ({
  value,
  placeholder,
  label,
  hint,
  dense,
  invalid,
  warning,
  disabled = false,
  append = <OpenModalIcon color={COLOR_BLACK_60} />,
  renderContent,
  style,
  containerStyle = styles.container,
  ...rest
}: InputOutlinedButtonProps) => (
  <View style={containerStyle}>
    <Touchable
      activeOpacity={0.6}
      hitSlop={hitSlop(8)}
      {...rest}
      disabled={disabled}
      style={[disabled && styles.disabled, style]}
    >
      <InputContainer
        dense={dense}
        label={label}
        name={rest.accessibilityLabel ?? placeholder}
        // A label that rested would lie over the placeholder.
        labelFloating={!!value || !!placeholder}
        hint={hint}
        invalid={invalid}
        warning={warning}
        append={append}
        style={styles.frame}
      >
        {renderContent ? (
          renderContent()
        ) : (
          <AppText numberOfLines={1} adjustsFontSizeToFit style={[styles.text, !value && styles.placeholder]}>
            {value || placeholder}
          </AppText>
        )}
      </InputContainer>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  container: { marginBottom: 24 },
  disabled: { opacity: 0.5 },
  frame: { paddingHorizontal: CONTAINER_PADDING_HORIZONTAL - CONTAINER_BORDER_WIDTH, pointerEvents: 'none' },
  text: { flex: 1, marginRight: 8, fontSize: 16 },
  placeholder: { color: COLOR_BLACK_60 },
});
