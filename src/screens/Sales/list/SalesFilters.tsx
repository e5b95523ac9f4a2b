import type { useFilterBySeason } from '@/core/currentFarm';
import { useCustomers } from '@/farm/customers/data';
import { getListedCustomers } from '@/farm/customers/logic';
import { VarietyFilter } from '@/farm/fields/VarietyFilter';
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import type { SalesFilterValues } from './filters';

type SalesFiltersProps = {
  season: ReturnType<typeof useFilterBySeason>['filter'];
  values: SalesFilterValues;
  onChange: (change: SalesFilterValues) => void;
};

/** The chips that narrow down the sales */
export function SalesFilters({ season, values, onChange }: SalesFiltersProps) {
  const customers = getListedCustomers(useCustomers().data?.getCustomers ?? []);
  return (
    <FilterBar>
      <ChoiceFilter placeholder="filters.season.placeholder" all="filters.season.all" {...season} />
      <VarietyFilter value={values.variety} onChange={(variety) => onChange({ variety })} />
      <ChoiceFilter
        placeholder="filters.customer.placeholder"
        all="filters.customer.allCustomers"
        options={customers.map(({ id, name }) => ({ id, value: name }))}
        value={values.customerId}
        onChange={(customerId) => onChange({ customerId })}
      />
    </FilterBar>
  );
}
