import { isSameDay } from '@/lib/dates';
import type { DateRange } from './quickRanges';

export type DateRangeFilter = {
  /** The whole span of the filter: its earliest start and its latest end. */
  minimumDate?: string | null;
  maximumDate?: string | null;
  dateFrom?: string | null;
  dateTo?: string | null;
};

/** What the picker shows before anything was picked. */
export function getDefaultRange(filter: DateRangeFilter, farmCreatedAt: string | undefined, now: string): DateRange {
  return {
    dateFrom: filter.dateFrom || getEarliestStart(filter, farmCreatedAt, now),
    dateTo: filter.dateTo || filter.maximumDate || now,
  };
}

const getEarliestStart = ({ minimumDate }: DateRangeFilter, farmCreatedAt: string | undefined, now: string) =>
  minimumDate || farmCreatedAt || now;

/** The whole span filters nothing. */
export const isWholeSpan = (
  range: DateRange,
  filter: DateRangeFilter,
  farmCreatedAt: string | undefined,
  now: string,
) =>
  Boolean(filter.maximumDate) &&
  isSameDay(range.dateFrom, getEarliestStart(filter, farmCreatedAt, now)) &&
  isSameDay(range.dateTo, filter.maximumDate!);
