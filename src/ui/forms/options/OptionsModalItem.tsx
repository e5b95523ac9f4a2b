import { StyleSheet, View } from 'react-native';
import { AppText, BAR_TEXT } from '../../AppText';
import { Checkbox } from '../../controls/selection';
import { COLOR_BLACK_24, COLOR_BLACK_40, COLOR_BLACK_60, COLOR_BLACK_8, COLOR_BLACK_87 } from '../../theme';
import { Touchable } from '../../touch/Touchable';
import {
  getSecondaryLines,
  MIN_ITEM_HEIGHT,
  type OptionEntry,
  PADDING_VERTICAL,
  SECONDARY_HEIGHT,
  TITLE_HEIGHT,
} from './options';

type OptionsModalItemProps = {
  item: OptionEntry;
  isSelected?: boolean;
  isMultiple?: boolean;
  isChecked?: boolean;
  onPress: () => void;
};

/** One row of a list of options. Its texts keep to one line each: the list knows its height beforehand. */
export const OptionsModalItem = ({ item, isSelected, isMultiple, isChecked, onPress }: OptionsModalItemProps) => (
  <Touchable
    accessibilityRole={isMultiple ? 'checkbox' : 'button'}
    aria-checked={isMultiple ? Boolean(isChecked) : undefined}
    aria-selected={isMultiple ? undefined : Boolean(isSelected)}
    greyBecause={item.greyBecause}
    onPress={onPress}
    style={[styles.row, isSelected && styles.selected]}
  >
    {isMultiple && <Checkbox checked={isChecked} disabled={!!item.greyBecause} style={styles.checkbox} />}
    <View style={styles.texts}>
      <AppText {...BAR_TEXT} numberOfLines={1} style={[styles.title, item.greyBecause && styles.disabledTitle]}>
        {item.value}
      </AppText>
      {getSecondaryLines(item).map((line, index) => (
        <AppText
          key={index}
          {...BAR_TEXT}
          numberOfLines={1}
          style={[styles.line, item.greyBecause && styles.disabledLine]}
        >
          {line}
        </AppText>
      ))}
    </View>
    {item.appendRight}
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MIN_ITEM_HEIGHT,
    paddingHorizontal: 16,
    paddingVertical: PADDING_VERTICAL,
  },
  selected: { backgroundColor: COLOR_BLACK_8 },
  checkbox: { marginRight: 16 },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: TITLE_HEIGHT, color: COLOR_BLACK_87 },
  disabledTitle: { color: COLOR_BLACK_40 },
  line: { fontSize: 14, lineHeight: SECONDARY_HEIGHT, color: COLOR_BLACK_60 },
  disabledLine: { color: COLOR_BLACK_24 },
});
