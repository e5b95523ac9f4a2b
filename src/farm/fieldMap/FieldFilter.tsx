import { useEffect, useRef, useState, type ComponentProps } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { FilterChip } from '@/ui/controls/chips';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { CONTAINER_PADDING, TextFilter } from '@/ui/forms/search/TextFilter';
import { Spacer } from '@/ui/layout';
import type { Field } from '../fields/types';
import { countCategories, filterFields } from './filter';
import { MapFilter } from './MapFilter';
import { FIELD_FILTER_HEIGHT } from './sizes';

type FieldFilterProps = Omit<ComponentProps<typeof ScrollView>, 'contentContainerStyle'> & {
  fields: readonly Field[];
  /** Gets the fields that are left, at first and whenever they change. */
  onFilter: (fields: Field[]) => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Shows a chip that selects the fields that are left, or none. */
  onSelectAll?: (fields: Field[]) => void;
  isAllSelected?: boolean;
};

export function FieldFilter({
  fields,
  onFilter,
  contentContainerStyle,
  onSelectAll,
  isAllSelected = false,
  ...rest
}: FieldFilterProps) {
  const { t } = useIntl();
  const scroll = useRef<ScrollView>(null);
  const [searchText, setSearchText] = useState('');
  const [categoryNames, setCategoryNames] = useState<string[]>([]);

  const filtered = filterFields(fields, { searchText, categoryNames });
  const reported = useRef<Field[]>(undefined);
  useEffect(() => {
    const isSame = (field: Field, index: number) => field === reported.current?.[index];
    if (reported.current?.length === filtered.length && filtered.every(isSame)) return;
    reported.current = filtered;
    onFilter(filtered);
  }, [filtered, onFilter]);

  const options = countCategories(fields).map(({ name, count }) => ({
    id: name,
    value: name,
    secondaryText: t('countables.fields', { count }),
  }));
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      {...rest}
      ref={scroll}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    >
      <FilterPicker
        title={t('filters.category.placeholder')}
        placeholder={t('filters.category.placeholder')}
        data={options}
        multiple
        multipleValue={categoryNames}
        onMultipleChange={setCategoryNames}
        onChange={noop}
        style={styles.chip}
      />
      {onSelectAll && (
        <FilterChip
          active={isAllSelected}
          aria-pressed={isAllSelected}
          disabled={filtered.length === 0}
          onPress={() => onSelectAll(isAllSelected ? [] : filtered)}
          style={styles.chip}
        >
          {t('fields.fieldFilter.selectAll')}
        </FilterChip>
      )}
      <TextFilter
        onChange={setSearchText}
        onAnimatingEnd={() => scroll.current?.scrollToEnd()}
        placeholder={t('fields.fieldFilter.searchPlaceholder')}
      />
      <Spacer />
      <MapFilter />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    minWidth: '100%',
    minHeight: FIELD_FILTER_HEIGHT,
    alignItems: 'center',
    paddingHorizontal: CONTAINER_PADDING,
  },
  chip: { marginRight: 6 },
});
