import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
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
  /** The search row has a chip that selects all. */
  canSelectAll?: boolean;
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
  canSelectAll = false,
  ...rest
}: SelectListProps) {
  const { t } = useIntl();
  const [isSearching, setIsSearching] = useState(false);
  const isAll = isEverythingSelected(data, selected, isSearching);

  const search = (query: string) => {
    setIsSearching(query !== '');
    onSearch?.(query);
  };
  const toggle = (item: SelectItem) => setSelected(toggleSelected(selected, item, isMultiple));
  const toggleAll = () => setSelected(isAll ? new Map() : selectListed(data, selected, isSearching));
  return (
    <View style={styles.screen}>
      <View style={COLUMN}>
        {onSearch && (
          <View style={styles.searchRow}>
            {canSelectAll && (
              <FilterChip active={isAll} aria-pressed={isAll} onPress={toggleAll} style={styles.chip}>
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
