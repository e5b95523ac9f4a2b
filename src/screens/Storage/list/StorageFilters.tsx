import type { useFilterBySeason } from '@/core/currentFarm';
import { VarietyFilter } from '@/farm/fields/VarietyFilter';
import type { HarvestBatch } from '@/farm/storage/data';
import { useIntl } from '@/i18n';
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import { FILTER_NOT_SOLD_BATCHES, FILTER_SOLD_BATCHES, type StorageFilterValues } from './filters';

type StorageFiltersProps = {
  season: ReturnType<typeof useFilterBySeason>['filter'];
  values: StorageFilterValues;
  onChange: (change: Partial<StorageFilterValues>) => void;
  /** What the list shows */
  rows: readonly HarvestBatch[];
};

/** The chips that narrow down the batches */
export function StorageFilters({ season, values, onChange, rows }: StorageFiltersProps) {
  const { t } = useIntl();
  return (
    <FilterBar>
      <ChoiceFilter placeholder="filters.season.placeholder" all="filters.season.all" {...season} />
      <VarietyFilter rows={rows} value={values.variety} onChange={(variety) => onChange({ variety })} />
      <ChoiceFilter
        placeholder="filters.inventorySold.placeholder"
        all="filters.inventorySold.all"
        options={[
          { id: FILTER_SOLD_BATCHES, value: t('filters.inventorySold.sold') },
          { id: FILTER_NOT_SOLD_BATCHES, value: t('filters.inventorySold.notSold') },
        ]}
        value={values.status}
        onChange={(status) => onChange({ status })}
      />
    </FilterBar>
  );
}
