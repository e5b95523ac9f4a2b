import { endOfMonth } from 'date-fns/endOfMonth';
import { startOfMonth } from 'date-fns/startOfMonth';
import { subMonths } from 'date-fns/subMonths';
import { isSameDay } from '@/lib/dates';

/** Both ends belong to the range; days or moments, as the source gives them. */
export type DateRange = { dateFrom: string; dateTo: string };
export type QuickRangeId = 'CURRENT_SEASON' | 'LAST_SEASON' | 'LAST_MONTH';
type QuickRange = DateRange & { id: QuickRangeId };

/** The ranges that one press can choose. Seasons come oldest first, the last one holds today. */
export function getQuickRanges(seasons: readonly DateRange[], today: Date): QuickRange[] {
  const thisSeason = seasons[seasons.length - 1];
  const lastSeason = seasons[seasons.length - 2];
  const lastMonth = subMonths(today, 1);
  return [
    ...(thisSeason ? [{ id: 'CURRENT_SEASON' as const, ...thisSeason }] : []),
    ...(lastSeason ? [{ id: 'LAST_SEASON' as const, ...lastSeason }] : []),
    {
      id: 'LAST_MONTH',
      dateFrom: startOfMonth(lastMonth).toISOString(),
      dateTo: endOfMonth(lastMonth).toISOString(),
    },
  ];
}

/** The quick range that covers the same days, also when they were picked by hand. */
export const findQuickRange = (ranges: readonly QuickRange[], dateFrom?: string | null, dateTo?: string | null) =>
  dateFrom && dateTo
    ? ranges.find((range) => isSameDay(range.dateFrom, dateFrom) && isSameDay(range.dateTo, dateTo))?.id
    : undefined;
