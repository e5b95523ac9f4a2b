import { FlatList, StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { CloseableChip } from '../../controls/chips';
import { COLOR_BLACK_40 } from '../../theme';
import type { SelectItem, Selection } from './logic';

type SelectedBlockProps = {
  selected: Selection;
  onUnselect: (item: SelectItem) => void;
  disabled?: boolean;
  isMultiple: boolean;
};

/** The strip that names what is chosen, in the order of choosing. */
export function SelectedBlock({ selected, onUnselect, disabled, isMultiple }: SelectedBlockProps) {
  const { t } = useIntl();
  if (selected.size === 0)
    return (
      <View style={styles.strip}>
        <AppText style={styles.empty}>{t('labels.notSelected')}</AppText>
      </View>
    );
  return (
    <View style={styles.strip}>
      <FlatList
        horizontal
        keyboardShouldPersistTaps="handled"
        data={[...selected.values()]}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <CloseableChip peachCheap disabled={disabled} hideCloseButton={!isMultiple} onClose={() => onUnselect(item)}>
            {item.label}
          </CloseableChip>
        )}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.band}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 60 },
  band: { minWidth: '100%', height: 40, paddingHorizontal: 16 },
  empty: { marginTop: 10, textAlign: 'center', fontSize: 18, color: COLOR_BLACK_40 },
});
