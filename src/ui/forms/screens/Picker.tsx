import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { AppText } from '../../AppText';
import { ChevronDownIcon } from '../../icons';
import { COLOR_NEUTRAL_20, COLOR_NEUTRAL_50 } from '../../theme';
import { OpacityPressable } from '../../touch/OpacityPressable';
import { useAppNavigation } from '../../navigation';
import { largeText } from './LargeInput';
import type { PickerOption } from './pickerOptions';

export type PickerProps = {
  options: readonly PickerOption[];
  value?: string;
  onChange: (id: string) => void;
  /** The title of the screen with the options. */
  label?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A chosen option in few letters, such as a unit beside its amount. Opens a screen with all of them. */
export function Picker({ options, value = '', onChange, label, disabled = false, style, textStyle }: PickerProps) {
  const navigation = useAppNavigation();
  const chosen = options.find(({ id }) => id === value);
  return (
    <OpacityPressable
      accessibilityLabel={[label, chosen?.shortValue, chosen?.value].filter(Boolean).join(': ')}
      disabled={disabled}
      handleOpacity={false}
      handleOpacityStyle={styles.pressed}
      onPress={() => navigation.navigate('PickerOptions', { title: label, value, options, onDone: onChange })}
      style={[styles.box, style]}
    >
      <AppText style={[largeText, styles.text, disabled && styles.disabledText, textStyle]}>
        {chosen?.shortValue || chosen?.value}
      </AppText>
      {!disabled && <ChevronDownIcon color={COLOR_NEUTRAL_20} />}
    </OpacityPressable>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  pressed: { opacity: 0.7 },
  text: { flexShrink: 1, minWidth: 0, paddingVertical: 8, color: COLOR_NEUTRAL_20 },
  disabledText: { color: COLOR_NEUTRAL_50 },
});
