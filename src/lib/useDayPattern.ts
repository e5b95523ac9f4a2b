import { useCurrentDate } from './useCurrentDate';

/** Lists tell the year only where it is another one: "Mar 5", "Mar 5 2025". */
export const useDayPattern = (day: Date, pattern = 'LLL d', withYear = `${pattern} yyyy`): string =>
  day.getFullYear() === useCurrentDate().getFullYear() ? pattern : withYear;
