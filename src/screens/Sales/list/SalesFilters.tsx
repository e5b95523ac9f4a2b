import type { useFilterBySeason } from '@/core/currentFarm';
import { useCustomers } from '@/farm/customers/data';
import { getListedCustomers } from '@/farm/customers/logic';
import { VarietyFilter } from '@/farm/fields/VarietyFilter';
import type { Sale } from '@/farm/sales/data';
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import type { SalesFilterValues } from './filters';

type SalesFiltersProps = {
  season: ReturnType<typeof useFilterBySeason>['filter'];
  values: SalesFilterValues;
  onChange: (change: SalesFilterValues) => void;
  /** What the list shows */
  rows: readonly Sale[];
};

/** The chips that narrow down the sales */
export function SalesFilters({ season, values, onChange, rows }: SalesFiltersProps) {
  const named = [values.customerId, ...rows.map(({ customer }) => customer.id)];
  const customers = getListedCustomers(useCustomers().data?.getCustomers ?? [], named);
  return (
    <FilterBar>
      <ChoiceFilter placeholder="filters.season.placeholder" all="filters.season.all" {...season} />
      <VarietyFilter rows={rows} value={values.variety} onChange={(variety) => onChange({ variety })} />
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
