import { useRef, type ComponentProps } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { FilterChip } from '@/ui/controls/chips';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { CONTAINER_PADDING, TextFilter } from '@/ui/forms/search/TextFilter';
import { dismissKeyboard } from '@/ui/keyboard';
import { Spacer } from '@/ui/layout';
import type { Field } from '../fields/types';
import { countCategories, filterFields } from './filter';
import { MapFilter } from './MapFilter';
import { FIELD_FILTER_HEIGHT } from './sizes';
import type { useFieldFilter } from './useFieldFilter';

type FieldFilterProps = Omit<ComponentProps<typeof ScrollView>, 'contentContainerStyle'> &
  ReturnType<typeof useFieldFilter>['filter'] & {
    contentContainerStyle?: StyleProp<ViewStyle>;
    /** Shows a chip to select the fields that are left, or none if just these are selected. */
    onSelectAll?: (fields: Field[]) => void;
    isAllSelected?: boolean;
  };

/** The bar over a map or list of fields that narrows it down: `useFieldFilter` tells which are left. */
export function FieldFilter({
  fields,
  shown,
  categoryIds,
  setCategoryIds,
  setSearchText,
  contentContainerStyle,
  onSelectAll,
  isAllSelected = false,
  ...rest
}: FieldFilterProps) {
  const { t } = useIntl();
  const scroll = useRef<ScrollView>(null);
  const typed = useRef('');
  /** Of a search that was just typed, too: the fields on screen follow once typing pauses. */
  const findHits = () => filterFields(fields, { searchText: typed.current, categoryIds });
  const options = countCategories(fields).map(({ id, name, count }) => ({
    id,
    value: name,
    secondaryText: t('countables.fields', { count }),
  }));
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={dismissKeyboard} // not by its mode: browsers would also do so when the bar itself makes room for the search
      {...rest}
      ref={scroll}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    >
      <FilterPicker
        title={t('filters.category.placeholder')}
        placeholder={t('filters.category.placeholder')}
        data={options}
        multiple
        multipleValue={categoryIds}
        onMultipleChange={setCategoryIds}
        onChange={noop}
        style={styles.chip}
      />
      {onSelectAll && shown.length > 0 && (
        <FilterChip
          active={isAllSelected}
          aria-pressed={isAllSelected}
          onPress={() => onSelectAll(findHits())}
          style={styles.chip}
        >
          {t('fields.fieldFilter.selectAll')}
        </FilterChip>
      )}
      <TextFilter
        onChange={setSearchText}
        onType={(text) => {
          typed.current = text;
        }}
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
