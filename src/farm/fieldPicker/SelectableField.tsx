import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAreaFormatter } from '@/core/currentFarm';
import { FieldHazardIcon } from '@/map';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { COLOR_BLACK_60, COLOR_ERROR } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { getVarietiesSeparatedByCategory } from '../fields/crops';
import type { Field } from '../fields/types';

type SelectableFieldProps = {
  field: Field;
  checked: boolean;
  onSelect: (field: Field) => void;
  disabled?: boolean;
  /** It may not be entered or harvested yet. */
  isHazardous?: boolean;
  /** Shown while disabled */
  disabledReason?: string;
  style?: StyleProp<ViewStyle>;
};

/** "Apple (MABSD) · Gala, Elstar | Pear · Conference" */
const printCrops = (field: Field): string =>
  Object.entries(getVarietiesSeparatedByCategory(field))
    .map(([category, names]) => `${category} · ${names.join(', ')}`)
    .join(' | ');

/** A row of a list to choose fields from */
export function SelectableField({
  field,
  checked,
  onSelect,
  disabled = false,
  isHazardous = false,
  disabledReason,
  style,
}: SelectableFieldProps) {
  const formatArea = useAreaFormatter();
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={checked}
      disabled={disabled}
      onPress={() => onSelect(field)}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      <Checkbox checked={checked} />
      <View style={styles.texts}>
        <AppText style={styles.name}>
          {field.name} ({formatArea(field.areaSize)})
        </AppText>
        {field.varieties.length > 0 && (
          <AppText numberOfLines={1} style={styles.crops}>
            {printCrops(field)}
          </AppText>
        )}
        {disabled && !!disabledReason && (
          <AppText weight="bold" style={styles.reason}>
            {disabledReason}
          </AppText>
        )}
      </View>
      {isHazardous && <FieldHazardIcon />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  disabled: { opacity: 0.4 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 16 },
  crops: { fontSize: 14, color: COLOR_BLACK_60 },
  reason: { fontSize: 14, color: COLOR_ERROR },
});
