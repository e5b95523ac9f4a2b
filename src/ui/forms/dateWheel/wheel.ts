export type WheelUnit = 'day' | 'month' | 'year';
/** Where the three wheels stand; the month counts from 0. Together they may name no real day, such as 31 February. */
export type WheelPositions = Record<WheelUnit, number>;
export type WheelLimits = { minimumDate?: Date; maximumDate?: Date };

const YEARS_BACK = 100;
const YEARS_AHEAD = 50;

export const toWheelPositions = (date: Date): WheelPositions => ({
  day: date.getDate(),
  month: date.getMonth(),
  year: date.getFullYear(),
});

export const isSameWheelPosition = (a: WheelPositions, b: WheelPositions): boolean =>
  a.day === b.day && a.month === b.month && a.year === b.year;

/** The date that the wheels stand for: the last day of a shorter month, and never beyond the limits. Keeps the time of day. */
export function toWheelDate(
  { day, month, year }: WheelPositions,
  timeOfDay: Date,
  { minimumDate, maximumDate }: WheelLimits,
): Date {
  const date = new Date(timeOfDay);
  date.setFullYear(year, month, Math.min(day, new Date(year, month + 1, 0).getDate()));
  if (minimumDate && date < minimumDate) return minimumDate;
  return maximumDate && date > maximumDate ? maximumDate : date;
}

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

export function getWheelValues(date: Date, { minimumDate, maximumDate }: WheelLimits): Record<WheelUnit, number[]> {
  const year = new Date().getFullYear();
  const from = minimumDate?.getFullYear() ?? year - YEARS_BACK;
  const to = maximumDate?.getFullYear() ?? year + YEARS_AHEAD;
  return {
    day: range(1, 31),
    month: range(0, 11),
    year: range(Math.min(from, date.getFullYear()), Math.max(to, date.getFullYear())),
  };
}

/** Americans read the month first, Hungarians the year. */
export function getWheelOrder(locale: string): WheelUnit[] {
  const parts = new Intl.DateTimeFormat(locale, { day: 'numeric', month: 'long', year: 'numeric' }).formatToParts();
  return parts.map(({ type }) => type).filter((type): type is WheelUnit => /^(day|month|year)$/.test(type));
}
