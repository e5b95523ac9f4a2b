import { toDayKey } from '@/lib/dates';

export type DateSelection = { startDate: string | null; endDate: string | null };

/** Both limits can be picked themselves. */
export type CalendarLimits = { disabledTo?: string | null; disabledFrom?: string | null };

export type MonthEntry = {
  id: string;
  year: number;
  /** 0 for January. */
  month: number;
  /** False while an empty box of the month's size stands in for its grid. */
  rendered: boolean;
};

const pad = (number: number) => String(number).padStart(2, '0');

const toMonth = (year: number, monthIndex: number, rendered = true): MonthEntry => {
  const date = new Date(year, monthIndex, 1); // an index below 0 or above 11 moves the year
  const month = date.getMonth();
  return { id: `${date.getFullYear()}-${month}`, year: date.getFullYear(), month, rendered };
};

/** "2024-05": sorts before and after days as its days do. */
const toMonthKey = ({ year, month }: MonthEntry) => `${year}-${pad(month + 1)}`;

/** The current month, or `monthsBefore` earlier ones, the current and the next. */
export function getInitialMonths(today: Date, monthsBefore: number): MonthEntry[] {
  const year = today.getFullYear();
  const month = today.getMonth();
  if (monthsBefore <= 0) return [toMonth(year, month)];
  const earlier = Array.from({ length: monthsBefore }, (_, i) => toMonth(year, month - monthsBefore + i, false));
  return [...earlier, toMonth(year, month), toMonth(year, month + 1)];
}

/** One month more at the end of the list, or the list itself once the limit is reached. */
export function growMonths(months: MonthEntry[], inverted: boolean, limits: CalendarLimits): MonthEntry[] {
  const last = months[months.length - 1];
  if (!last) return months;
  const next = toMonth(last.year, last.month + (inverted ? -1 : 1));
  const limit = inverted ? limits.disabledTo : limits.disabledFrom;
  if (limit) {
    const limitMonth = toDayKey(limit).slice(0, 7);
    if (inverted ? toMonthKey(next) < limitMonth : toMonthKey(next) > limitMonth) return months;
  }
  return [...months, next];
}

/** The list with the months up to that of the day, or null when the day lies outside the limits. */
export function growMonthsToDay(
  months: MonthEntry[],
  day: string,
  inverted: boolean,
  limits: CalendarLimits,
): MonthEntry[] | null {
  const last = months[months.length - 1];
  if (!last || isOutsideLimits(day, limits)) return null;
  const [year, month] = day.split('-').map(Number);
  const steps = (year - last.year) * 12 + (month - 1 - last.month);
  // The list grows at its end only: a day on the other side of its start is out of reach.
  if (inverted ? steps > 0 : steps < 0) return null;
  const added = Array.from({ length: Math.abs(steps) }, (_, i) =>
    toMonth(last.year, last.month + (inverted ? -1 - i : 1 + i)),
  );
  return [...months, ...added];
}

export const findMonthOfDay = (months: MonthEntry[], day: string): number =>
  months.findIndex((month) => toMonthKey(month) === day.slice(0, 7));

export const isOutsideLimits = (day: string, { disabledTo, disabledFrom }: CalendarLimits): boolean =>
  Boolean((disabledTo && day < toDayKey(disabledTo)) || (disabledFrom && day > toDayKey(disabledFrom)));

/** The weeks of a month from Monday to Sunday as day keys; null where a neighbouring month has its days. */
export function getMonthWeeks(year: number, month: number): (string | null)[][] {
  const blanksBefore = (new Date(year, month, 1).getDay() + 6) % 7;
  const dayCount = new Date(year, month + 1, 0).getDate();
  const weekCount = Math.ceil((blanksBefore + dayCount) / 7);
  return Array.from({ length: weekCount }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = week * 7 + weekday - blanksBefore + 1;
      return day >= 1 && day <= dayCount ? `${year}-${pad(month + 1)}-${pad(day)}` : null;
    }),
  );
}

/** What a tap on a day makes of the selection. */
export function selectDay(selection: DateSelection, day: string, range: boolean): DateSelection {
  const { startDate, endDate } = selection;
  if (!range || !startDate || endDate) return { startDate: day, endDate: null };
  if (day === startDate) return selection;
  return day > startDate ? { startDate, endDate: day } : { startDate: day, endDate: startDate };
}

export const isInRange = (day: string, { startDate, endDate }: DateSelection): boolean =>
  Boolean(startDate && endDate && day > startDate && day < endDate);
