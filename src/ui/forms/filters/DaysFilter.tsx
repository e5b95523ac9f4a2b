import { useAppNavigation } from '../../navigation';
import type { PickDateRangeParams } from '../dateRange/DateRangePicker';
import { FilterDateRange } from '../dateRange/FilterDateRange';

type DaysFilterProps = Omit<PickDateRangeParams, 'onSave'> & {
  /** In place of "Date" */
  placeholder?: string;
  disabled?: boolean;
  /** Hears nothing when all days are chosen. */
  onChange: PickDateRangeParams['onSave'];
};

/** The chip for a span of days, which are picked on a screen of their own */
export function DaysFilter({ placeholder, disabled, onChange, ...range }: DaysFilterProps) {
  const navigation = useAppNavigation();
  return (
    <FilterDateRange
      placeholder={placeholder}
      dateFrom={range.dateFrom}
      dateTo={range.dateTo}
      disabled={disabled}
      onPress={() => navigation.navigate('PickDateRange', { ...range, onSave: onChange })}
    />
  );
}
