import { StyleSheet, View } from 'react-native';
import { AppText, BAR_TEXT } from '../../AppText';
import { Checkbox, Radio } from '../../controls/selection';
import { COLUMN } from '../../layout';
import { COLOR_BLACK_12, COLOR_MAIN, COLOR_MAIN_8, COLOR_WHITE } from '../../theme';
import { Touchable } from '../../touch/Touchable';
import type { SelectEntry, SelectItem } from './logic';

export const ITEM_HEIGHT = 45;
const ITEM_MARGIN_BOTTOM = 6;

type SelectListItemProps = {
  item: SelectEntry;
  isSelected: boolean;
  isMultiple: boolean;
  disabled?: boolean;
  onPress: (item: SelectItem) => void;
};

/** A section's title, or an item to choose. */
export function SelectListItem({ item, isSelected, isMultiple, disabled, onPress }: SelectListItemProps) {
  if ('title' in item)
    return (
      // The one that stays at the top lies outside the list's column.
      <View style={[COLUMN, styles.header]}>
        <AppText weight="bold" {...BAR_TEXT} accessibilityRole="header" numberOfLines={1} style={styles.text}>
          {item.title}
        </AppText>
      </View>
    );
  const Mark = isMultiple ? Checkbox : Radio;
  return (
    <Touchable
      accessibilityRole={isMultiple ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      disabled={disabled}
      onPress={() => onPress(item)}
      style={[styles.item, isSelected && styles.selected, disabled && styles.disabled]}
    >
      <AppText {...BAR_TEXT} numberOfLines={1} style={[styles.text, styles.label]}>
        {item.label}
      </AppText>
      <Mark checked={isSelected} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: { height: ITEM_HEIGHT, paddingTop: 12, paddingHorizontal: 16, backgroundColor: COLOR_WHITE },
  text: { fontSize: 16 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ITEM_HEIGHT,
    marginHorizontal: 16,
    marginBottom: ITEM_MARGIN_BOTTOM,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  label: { flex: 1, marginRight: 16 },
  selected: { borderColor: COLOR_MAIN, backgroundColor: COLOR_MAIN_8 },
  disabled: { opacity: 0.6 },
});
