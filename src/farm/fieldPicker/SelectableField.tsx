import { StyleSheet, View } from 'react-native';
import { FieldHazardIcon } from '@/map';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { COLOR_BLACK_60, COLOR_ERROR } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { useFieldWords } from '../fieldMap/useFieldWords';
import type { Field } from '../fields/types';

type SelectableFieldProps = {
  field: Field;
  checked: boolean;
  onSelect: (field: Field) => void;
  /** It may not be entered or harvested yet. */
  isHazardous?: boolean;
  greyBecause?: string;
  /** What of this stands in the row */
  disabledReason?: string;
  /** It may come while the row is on screen: then it takes the place of the crops, and no field moves under the finger. */
  isReasonLate?: boolean;
};

/** Takes a line all the same. */
const NO_TEXT = '\u00a0';

/** A row of a list to choose fields from */
export function SelectableField({
  field,
  checked,
  onSelect,
  isHazardous = false,
  greyBecause,
  disabledReason,
  isReasonLate = false,
}: SelectableFieldProps) {
  const { name, crops, hazards } = useFieldWords()(field);
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={checked}
      greyBecause={greyBecause}
      onPress={() => onSelect(field)}
      style={[styles.row, greyBecause && styles.disabled]}
    >
      <Checkbox checked={checked} />
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.name}>
          {name}
        </AppText>
        {(isReasonLate ? !disabledReason : crops !== '') && (
          <AppText numberOfLines={1} style={styles.crops}>
            {crops || NO_TEXT}
          </AppText>
        )}
        {!!disabledReason && (
          <AppText weight="bold" numberOfLines={isReasonLate ? 1 : undefined} style={styles.reason}>
            {disabledReason}
          </AppText>
        )}
      </View>
      {isHazardous && (
        <View role="img" aria-label={hazards}>
          <FieldHazardIcon />
        </View>
      )}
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
