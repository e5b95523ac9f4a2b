import { StyleSheet } from 'react-native';
import { formatCategoryName } from '../../fields/crops';
import type { VarietyCategory } from '../../fields/types';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { Touchable, type TouchableProps } from '@/ui/touch/Touchable';

type SelectableFieldCategoryProps = Omit<TouchableProps, 'children' | 'onPress'> & {
  checked: boolean;
  /** A crop, or a text such as "All" */
  category: VarietyCategory | string;
  onSelect: () => void;
};

/** A crop to tick; two of them share a line. */
export const SelectableFieldCategory = ({
  checked,
  category,
  onSelect,
  style,
  ...rest
}: SelectableFieldCategoryProps) => (
  <Touchable
    accessibilityRole="checkbox"
    aria-checked={checked}
    {...rest}
    onPress={onSelect}
    style={[styles.row, style]}
  >
    <Checkbox checked={checked} />
    <AppText style={styles.label}>{typeof category === 'string' ? category : formatCategoryName(category)}</AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, width: '50%', minHeight: 44, paddingRight: 8 },
  label: { flex: 1, fontSize: 16 },
});
