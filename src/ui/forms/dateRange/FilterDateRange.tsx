import type { ComponentProps } from 'react';
import { useIntl } from '@/i18n';
import { FilterChip } from '../../controls/chips';
import { ArrowDropDownIcon } from '../../icons';
import { parseDateText } from '@/lib/dates';
import { RANGE_DATE_FORMAT } from './DateRangeInput';

type FilterDateRangeProps = Omit<ComponentProps<typeof FilterChip>, 'children' | 'active' | 'Arrow'> & {
  placeholder?: string;
  dateFrom?: string | null;
  dateTo?: string | null;
};

/** The chip of a filter bar that shows the range and, by its `onPress`, opens its picker. */
export function FilterDateRange({ placeholder, dateFrom, dateTo, ...rest }: FilterDateRangeProps) {
  const { t, format } = useIntl();
  const toText = (date: string) => format(parseDateText(date), RANGE_DATE_FORMAT);
  const range = dateFrom && dateTo && `${toText(dateFrom)} - ${toText(dateTo)}`;
  return (
    <FilterChip {...rest} active={!!range && !rest.disabled} Arrow={ArrowDropDownIcon}>
      {range || placeholder || t('filters.dateRange.placeholder')}
    </FilterChip>
  );
}
