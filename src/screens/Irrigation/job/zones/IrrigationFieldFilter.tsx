import { type ComponentProps, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { FIELD_FILTER_HEIGHT } from '@/farm/fieldMap';
import type { IrrigationZone } from '@/farm/irrigation/data';
import { writeSystem } from '@/farm/irrigation/systems';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { CONTAINER_PADDING, TextFilter } from '@/ui/forms/search/TextFilter';
import { dismissKeyboard } from '@/ui/keyboard';
import { countSystems, type ZoneFilter } from './choice';

type IrrigationFieldFilterProps = ComponentProps<typeof ScrollView> & {
  irrigationZones: readonly IrrigationZone[];
  filter: ZoneFilter;
  onFilter: (changes: Partial<ZoneFilter>) => void;
};

/** The bar over a map of irrigation zones that narrows them down */
export function IrrigationFieldFilter({ irrigationZones, filter, onFilter, ...rest }: IrrigationFieldFilterProps) {
  const { t } = useIntl();
  const scroll = useRef<ScrollView>(null);
  const systems = countSystems(irrigationZones).map(([type, count]) => ({
    id: type,
    value: writeSystem(type, t),
    secondaryText: t('countables.irrigationZone', { count }),
  }));
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={dismissKeyboard}
      {...rest}
      ref={scroll}
      contentContainerStyle={styles.content}
    >
      <FilterPicker
        title={t('filters.irrigationZone.placeholder')}
        placeholder={t('filters.irrigationZone.placeholder')}
        data={systems}
        multiple
        multipleValue={[...filter.types]}
        onMultipleChange={(types) => onFilter({ types })}
        onChange={noop}
        style={styles.chip}
      />
      <TextFilter
        onChange={(query) => onFilter({ query })}
        debounce={0} // later it would take back what was chosen meanwhile
        onAnimatingEnd={() => scroll.current?.scrollToEnd()}
        placeholder={t('fields.fieldFilter.searchPlaceholder')}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { minHeight: FIELD_FILTER_HEIGHT, alignItems: 'center', paddingHorizontal: CONTAINER_PADDING },
  chip: { marginRight: 6 },
});
