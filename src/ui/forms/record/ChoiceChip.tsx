import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { AppText } from '../../AppText';
import { COLOR_MAIN, COLOR_NEUTRAL_0, COLOR_NEUTRAL_80, COLOR_PRIMARY_95, COLOR_WHITE } from '../../theme';
import { Touchable } from '../../touch/Touchable';
import { useMissingLook } from '../missingChoice';

type ChoiceChipProps = {
  label: string;
  isSelected: boolean;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** One of a few things, all in sight */
export const ChoiceChip = ({ label, isSelected, onPress, disabled = false, style }: ChoiceChipProps) => (
  <Touchable
    aria-selected={isSelected}
    disabled={disabled}
    onPress={onPress}
    style={[styles.chip, useMissingLook(), isSelected && styles.selected, disabled && styles.disabled, style]}
  >
    <AppText
      weight={isSelected ? 'bold' : 'regular'}
      numberOfLines={2}
      adjustsFontSizeToFit
      style={isSelected ? styles.chosen : styles.label}
    >
      {label}
    </AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  chip: {
    justifyContent: 'center',
    minHeight: 44,
    maxWidth: '100%',
    paddingVertical: 4,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_NEUTRAL_80,
    backgroundColor: COLOR_WHITE,
  },
  selected: { paddingHorizontal: 14, borderWidth: 2, borderColor: COLOR_MAIN, backgroundColor: COLOR_PRIMARY_95 },
  disabled: { opacity: 0.5 },
  label: { fontSize: 14, textAlign: 'center', color: COLOR_NEUTRAL_0 },
  chosen: { fontSize: 14, textAlign: 'center', color: COLOR_MAIN },
});
