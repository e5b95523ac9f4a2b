import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { AppText } from '../../AppText';
import { AppHeader } from '../../headers/AppHeader';
import { AddIcon } from '../../icons';
import { COLUMN, SafeScreenContainer } from '../../layout';
import { NoData } from '../../feedback/NoData';
import { COLOR_BLACK_8, COLOR_MAIN } from '../../theme';
import { TouchableComponent } from '../../touch/TouchableComponent';
import { CONTAINER_PADDING, TextFilter } from '../search/TextFilter';
import { useDiacriticsFilter } from '../search/useDiacriticsFilter';
import { useFirstHit } from '../useFirstHit';
import { type AutocompletableItem, makeFreeEntry, sortByValue } from './items';

export type ItemListParams = {
  data: readonly AutocompletableItem[];
  /** The text of the item that is chosen so far: the list opens there. */
  chosen?: string | null;
  /** Receives the choice, and leaves the screen. */
  onExit: (item: AutocompletableItem) => void;
  forceMatch?: boolean;
  preserveOrder?: boolean;
  title?: string;
  subtitle?: string;
  listName?: string;
  noDataText?: string;
};

/** A long list of texts to pick one from, or to enter an own one where the caller allows it. */
export function AutocompletableItemsScreen({
  navigation,
  route,
}: ScreenProps<'AutocompletableItemsModal'> | ScreenProps<'AutocompletableItems'>) {
  const { t } = useIntl();
  const { data, chosen, onExit, forceMatch, preserveOrder, title, subtitle, listName, noDataText } = route.params;
  const [items] = useState(() => (preserveOrder ? data : sortByValue(data)));
  const [matches, setFilter] = useDiacriticsFilter(items, 'searchableValue');
  const [query, setQuery] = useState('');
  const [search] = useState(() => (text: string) => {
    setQuery(text);
    setFilter(text);
  });
  const freeEntry = forceMatch ? null : makeFreeEntry(data, query);

  const list = useRef<FlashListRef<AutocompletableItem>>(null);
  const [start] = useState(() => items.findIndex(({ value }) => value === chosen));
  useFirstHit(list, matches.length);

  const choose = (item: AutocompletableItem) => {
    // A second tap while the screen slides away would close the form behind it too.
    if (navigation.isFocused()) onExit(item);
  };
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={title} subtitle={subtitle} modal={route.name === 'AutocompletableItemsModal'} />
      <View style={COLUMN}>
        <View style={styles.search}>
          <TextFilter fullWidth onChange={search} placeholder={t('labels.search')} debounce={0} />
        </View>
        {!!listName && (
          <AppText weight="bold" style={styles.listName}>
            {listName}
          </AppText>
        )}
      </View>
      <FlashList
        contentContainerStyle={COLUMN}
        ref={list}
        maintainVisibleContentPosition={{ disabled: true }}
        data={matches}
        initialScrollIndex={start < 0 ? undefined : start}
        keyExtractor={({ key }) => key}
        keyboardShouldPersistTaps="always"
        renderItem={({ item }) => <ItemRow item={item} isChosen={item.value === chosen} onPress={choose} />}
        ListHeaderComponent={
          freeEntry && (
            <TouchableComponent onPress={() => choose(freeEntry)} style={styles.freeEntry}>
              <AddIcon color={COLOR_MAIN} />
              <AppText style={[styles.text, styles.freeText]}>
                {t('labels.use')} “{query}”
              </AppText>
            </TouchableComponent>
          )
        }
        ListEmptyComponent={
          <NoData isFiltered style={styles.noData}>
            {noDataText}
          </NoData>
        }
      />
    </SafeScreenContainer>
  );
}

type ItemRowProps = { item: AutocompletableItem; isChosen: boolean; onPress: (item: AutocompletableItem) => void };

const ItemRow = ({ item, isChosen, onPress }: ItemRowProps) => (
  <TouchableComponent
    aria-selected={isChosen}
    greyBecause={item.greyBecause}
    onPress={() => onPress(item)}
    style={[styles.row, isChosen && styles.chosen, item.greyBecause && styles.disabled]}
  >
    <AppText style={styles.text}>{item.value}</AppText>
  </TouchableComponent>
);

const styles = StyleSheet.create({
  search: { paddingHorizontal: CONTAINER_PADDING, paddingVertical: 8 },
  listName: { marginHorizontal: 16, marginVertical: 8, fontSize: 16 },
  row: { justifyContent: 'center', minHeight: 56, paddingHorizontal: 16, paddingVertical: 8 },
  chosen: { backgroundColor: COLOR_BLACK_8 },
  disabled: { opacity: 0.5 },
  text: { fontSize: 16 },
  freeEntry: { flexDirection: 'row', alignItems: 'center', gap: 16, height: 56, paddingHorizontal: 16 },
  freeText: { flexShrink: 1, minWidth: 0 },
  noData: { marginVertical: 50 },
});
