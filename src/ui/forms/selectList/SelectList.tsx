import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { FilterChip } from '../../controls/chips';
import { COLUMN } from '../../layout';
import { TextFilter } from '../search/TextFilter';
import { isEverythingSelected, type SelectItem, type Selection, selectListed, toggleSelected } from './logic';
import { SelectedBlock } from './SelectedBlock';
import { SelectedFlashList, type SelectedFlashListProps } from './SelectedFlashList';

type SelectListProps = Omit<SelectedFlashListProps, 'onItemPress' | 'isMultiple'> & {
  setSelected: (selected: Selection) => void;
  isMultiple?: boolean;
  /** Shows a search field. The caller filters the data. */
  onSearch?: (query: string) => void;
  searchPlaceholder?: string;
  searchDebounce?: number;
  /** Given, the search row has a chip that selects all. */
  isAllSelected?: boolean;
  /** Hears whether everything there is to choose is chosen: never while a search narrows the list. */
  setIsAllSelected?: (isAllSelected: boolean) => void;
};

/** Fills a screen with a list to choose from, under a strip that names the choices. */
export function SelectList({
  data,
  selected,
  setSelected,
  isMultiple = true,
  onSearch,
  searchPlaceholder,
  searchDebounce,
  isAllSelected,
  setIsAllSelected = noop,
  ...rest
}: SelectListProps) {
  const { t } = useIntl();
  const [isSearching, setIsSearching] = useState(false);
  const isAll = isEverythingSelected(data, selected, isSearching);
  useEffect(() => setIsAllSelected(isAll), [data, selected, isAll]);

  const search = (query: string) => {
    setIsSearching(query !== '');
    onSearch?.(query);
  };
  const toggle = (item: SelectItem) => setSelected(toggleSelected(selected, item, isMultiple));
  const toggleAll = () => setSelected(isAllSelected ? new Map() : selectListed(data, selected, isSearching));
  return (
    <View style={styles.screen}>
      <View style={COLUMN}>
        {onSearch && (
          <View style={styles.searchRow}>
            {isAllSelected !== undefined && (
              <FilterChip active={isAllSelected} aria-pressed={isAllSelected} onPress={toggleAll} style={styles.chip}>
                {t('fields.fieldFilter.selectAll')}
              </FilterChip>
            )}
            <TextFilter onChange={search} placeholder={searchPlaceholder} debounce={searchDebounce} />
          </View>
        )}
        <SelectedBlock selected={selected} onUnselect={toggle} disabled={rest.disabled} isMultiple={isMultiple} />
      </View>
      <SelectedFlashList {...rest} data={data} selected={selected} onItemPress={toggle} isMultiple={isMultiple} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  searchRow: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 16, marginBottom: 8 },
  chip: { marginRight: 6 },
});
