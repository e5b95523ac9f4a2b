import { formatCategoryName, sortFieldsByName, uniqueById } from '@/farm/fields/crops';
import { useFieldsBasedOnRoleQuery, useUniqueFieldCategories } from '@/farm/fields/data';
import { useVarietyOptions } from '@/farm/fields/VarietyFilter';
import type { Harvest } from '@/farm/harvests/data';
import { RATINGS } from '@/farm/harvests/RatingField';
import { useTeams } from '@/farm/teams/data';
import { compareNames } from '@/i18n';
import { ChoiceFilter, type FilterChoice } from '@/ui/forms/filters/ChoiceFilter';
import { DaysFilter } from '@/ui/forms/filters/DaysFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import { toDayKey } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import type { DayRange, HarvestFilterValues } from './filters';

type HarvestFiltersProps = {
  days: DayRange;
  onDaysChange: (dateFrom?: string, dateTo?: string) => void;
  /** The day of the farm's first harvest */
  firstDay: string | undefined;
  values: HarvestFilterValues;
  onChange: (change: HarvestFilterValues) => void;
  /** What the list shows. Its crops, fields and teams may be gone by now. */
  rows: readonly Harvest[];
};

const toOption = (name: string) => ({ id: name, value: name });
const toNamedOption = ({ id, name }: { id: string; name: string }) => ({ id, value: name });

/** The chips that narrow down the list of harvests */
export function HarvestFilters({ days, onDaysChange, firstDay, values, onChange, rows }: HarvestFiltersProps) {
  const { categories } = useUniqueFieldCategories();
  const fields = sortFieldsByName(useFieldsBasedOnRoleQuery().fields);
  const teams = [...(useTeams().data ?? [])].sort((a, b) => compareNames(a.name, b.name));
  const choices: (FilterChoice & { name: keyof HarvestFilterValues })[] = [
    {
      name: 'fieldCategory',
      placeholder: 'filters.category.placeholder',
      all: 'filters.category.allCategories',
      options: uniqueById([...categories, ...rows.flatMap(({ varietyCategory }) => varietyCategory ?? [])]).map(
        (category) => ({ id: category.id, value: formatCategoryName(category) }),
      ),
    },
    {
      name: 'fieldVariety',
      placeholder: 'filters.variety.placeholder',
      all: 'filters.variety.allVarieties',
      options: useVarietyOptions({ rows, value: values.fieldVariety }, values.fieldCategory),
    },
    {
      name: 'field',
      placeholder: 'filters.field.placeholder',
      all: 'filters.field.allFields',
      options: uniqueById([...fields, ...rows.flatMap((harvest) => harvest.fields ?? [])]).map(toNamedOption),
    },
    {
      name: 'quality',
      placeholder: 'filters.quality.placeholder',
      all: 'filters.selectAll',
      options: RATINGS.map(String).map(toOption),
    },
    {
      name: 'team',
      placeholder: 'filters.team.placeholder',
      all: 'filters.team.allTeams',
      options: uniqueById([...teams, ...rows.flatMap((harvest) => harvest.teams ?? [])]).map(toNamedOption),
    },
  ];
  const now = useCurrentDate();
  return (
    <FilterBar>
      <DaysFilter {...days} minimumDate={firstDay} maximumDate={toDayKey(now)} onChange={onDaysChange} />
      {choices.map(({ name, ...choice }) => (
        <ChoiceFilter key={name} {...choice} value={values[name]} onChange={(id) => onChange({ [name]: id })} />
      ))}
    </FilterBar>
  );
}
