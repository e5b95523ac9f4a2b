import { compareNames } from '@/i18n';
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { useUniqueFieldVarieties } from './data';

type VarietyFilterProps = {
  value: string | undefined;
  onChange: (variety: string | undefined) => void;
  /** What the list shows. Its varieties may grow on no field any more. */
  rows: readonly { variety: string | null }[];
};

/** The varieties to filter a list by: what grows on the farm, and what the list itself names */
export function useVarietyOptions(
  { rows, value }: Pick<VarietyFilterProps, 'rows' | 'value'>,
  categoryId?: string,
): { id: string; value: string }[] {
  const listed = [value, ...rows.map(({ variety }) => variety)].flatMap((name) => name || []);
  const names = new Set([...useUniqueFieldVarieties(categoryId), ...listed]);
  return [...names].sort(compareNames).map((name) => ({ id: name, value: name }));
}

/** The chip for the varieties of a list */
export const VarietyFilter = ({ value, onChange, rows }: VarietyFilterProps) => (
  <ChoiceFilter
    placeholder="filters.variety.placeholder"
    all="filters.variety.allVarieties"
    options={useVarietyOptions({ rows, value })}
    value={value}
    onChange={onChange}
  />
);
