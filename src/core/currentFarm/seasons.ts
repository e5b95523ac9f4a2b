import { subDays } from 'date-fns/subDays';
import { dayFromApiFormat, dayToApiFormat, toDayKey } from '@/lib/dates';
import { padNumber } from '@/lib/numbers';
import { getSeasonStart, getSeasonYear } from '@/lib/seasons';

/** A farm without a day of its own on which its season starts: the seasons are the calendar years. */
export const DEFAULT_SEASON_CUT_OFF_DATE = '01-01';

/** First and last day of a season, such as "2023-07-01" and "2024-06-30". */
export type SeasonBoundaries = { dateFrom: string; dateTo: string };

const getYear = (day: string) => Number(day.slice(0, 4));

/** The year in which the season of a date starts. A moment counts as its local day. */
const getStartYear = (date: string, cutOff: string): number => getSeasonYear(toDayKey(date), cutOff);

const getSeasonOfYear = (startYear: number, cutOff: string): SeasonBoundaries => ({
  dateFrom: getSeasonStart(startYear, cutOff),
  dateTo: dayToApiFormat(subDays(dayFromApiFormat(getSeasonStart(startYear + 1, cutOff)), 1)),
});

/** The season that holds a day or a moment */
export const getSeasonBoundaries = (date: string, cutOff: string): SeasonBoundaries =>
  getSeasonOfYear(getStartYear(date, cutOff), cutOff);

/** "2024", or "2023/2024" where seasons start in mid-year. */
export function getSeasonLabel(date: string, cutOff: string): string {
  const startYear = getStartYear(date, cutOff);
  return cutOff === DEFAULT_SEASON_CUT_OFF_DATE ? String(startYear) : `${startYear}/${startYear + 1}`;
}

/** All seasons from that of the first day to that of the last, by label, the oldest first. */
export function getSeasons(firstDate: string, lastDate: string, cutOff: string): Record<string, SeasonBoundaries> {
  const seasons: Record<string, SeasonBoundaries> = {};
  for (let year = getStartYear(firstDate, cutOff); year <= getStartYear(lastDate, cutOff); year += 1) {
    const season = getSeasonOfYear(year, cutOff);
    seasons[getSeasonLabel(season.dateFrom, cutOff)] = season;
  }
  return seasons;
}

/** The first days of a season's twelve months. Without a label, those of the current year. */
export function getSeasonMonths(label: string | undefined, cutOff: string, today: string): string[] {
  const [firstYear, secondYear = getYear(today)] = label ? label.split('/') : [getYear(today)];
  const startMonth = Number(cutOff.slice(0, 2));
  return Array.from({ length: 12 }, (_, index) => {
    const month = startMonth + index;
    return month <= 12 ? `${firstYear}-${padNumber(month)}-01` : `${secondYear}-${padNumber(month - 12)}-01`;
  });
}

// ---------------------------------------------------------------- headings in lists

const SEASON_LABEL_TYPENAME = 'internal_SeasonLabel';
/** A heading among the records of a list; only the device knows it. */
type SeasonLabelItem = { __typename: typeof SEASON_LABEL_TYPENAME; id: string; label: string };

const makeSeasonLabelItem = (label: string): SeasonLabelItem => ({
  __typename: SEASON_LABEL_TYPENAME,
  id: label,
  label,
});

/** Puts a heading before the first record of each season but the current one. The list keeps its order. */
export function injectSeasonLabels<Item>(
  items: readonly Item[],
  getLabel: (item: Item) => string,
  currentLabel: string,
): (Item | SeasonLabelItem)[] {
  return items.flatMap((item, index) => {
    const label = getLabel(item);
    const isNew = label !== currentLabel && (index === 0 || label !== getLabel(items[index - 1]));
    return isNew ? [makeSeasonLabelItem(label), item] : [item];
  });
}
