import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { useUniqueFieldVarieties } from './data';

type VarietyFilterProps = { value: string | undefined; onChange: (variety: string | undefined) => void };

/** The chip for what grows on the farm */
export const VarietyFilter = (props: VarietyFilterProps) => (
  <ChoiceFilter
    placeholder="filters.variety.placeholder"
    all="filters.variety.allVarieties"
    options={useUniqueFieldVarieties().map((name) => ({ id: name, value: name }))}
    {...props}
  />
);
