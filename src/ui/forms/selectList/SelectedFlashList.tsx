import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../feedback/Spinner';
import { usePull } from '../../feedback/usePull';
import { useFirstHit } from '../useFirstHit';
import { flattenSelectData, type SelectData, type SelectEntry, type SelectItem, type Selection } from './logic';
import { SelectListItem } from './SelectListItem';
import { COLUMN } from '../../layout';

export const keyExtractor = (entry: SelectEntry): string => ('title' in entry ? entry.title : entry.id);

export type SelectedFlashListProps = {
  data: SelectData;
  selected: Selection;
  onItemPress: (item: SelectItem) => void;
  disabled?: boolean;
  isMultiple: boolean;
  hasNextPage?: boolean;
  loadMore?: () => void;
  /** Given, the list can be pulled down to refresh it. */
  refetch?: () => Promise<unknown>;
};

export function SelectedFlashList({
  data,
  selected,
  onItemPress,
  disabled,
  isMultiple,
  hasNextPage = false,
  loadMore,
  refetch,
}: SelectedFlashListProps) {
  const { entries, titleIndices } = flattenSelectData(data);
  const list = useRef<FlashListRef<SelectEntry>>(null);
  useFirstHit(list, entries.length);
  const pull = usePull(async () => refetch?.());
  return (
    <View style={styles.list}>
      <FlashList
        contentContainerStyle={COLUMN}
        ref={list}
        // Else the list follows a hit to its place among all entries once the search is cleared.
        maintainVisibleContentPosition={{ disabled: true }}
        data={entries}
        extraData={selected}
        keyExtractor={keyExtractor}
        getItemType={(entry) => ('title' in entry ? 'title' : 'item')}
        renderItem={({ item }) => (
          <SelectListItem
            item={item}
            isSelected={'id' in item && selected.has(item.id)}
            isMultiple={isMultiple}
            disabled={disabled}
            onPress={onItemPress}
          />
        )}
        stickyHeaderIndices={titleIndices}
        keyboardShouldPersistTaps="handled"
        onEndReached={loadMore}
        onEndReachedThreshold={0.5}
        ListFooterComponent={hasNextPage ? <Spinner style={styles.nextPage} /> : null}
        {...(refetch && pull)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, minHeight: 100 },
  nextPage: { marginVertical: 24 },
});
