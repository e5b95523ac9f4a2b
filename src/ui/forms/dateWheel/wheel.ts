import { toDate } from 'date-fns/toDate';

export type WheelUnit = 'day' | 'month' | 'year' | 'hour' | 'minute';
export type WheelMode = 'date' | 'time' | 'datetime';
/** Where the wheels stand; the month counts from 0. Together they may name no real day, such as 31 February. */
export type WheelPositions = Record<WheelUnit, number>;
export type WheelLimits = { minimumDate?: Date; maximumDate?: Date };

const WHEEL_UNITS: WheelUnit[] = ['day', 'month', 'year', 'hour', 'minute'];
const YEARS_BACK = 100;
const YEARS_AHEAD = 50;

export const toWheelPositions = (date: Date): WheelPositions => ({
  day: date.getDate(),
  month: date.getMonth(),
  year: date.getFullYear(),
  hour: date.getHours(),
  minute: date.getMinutes(),
});

export const isSameWheelPosition = (a: WheelPositions, b: WheelPositions): boolean =>
  WHEEL_UNITS.every((unit) => a[unit] === b[unit]);

/** The moment that the wheels stand for: the last day of a shorter month, and never beyond the limits. Keeps the seconds. */
export function toWheelDate(
  { day, month, year, hour, minute }: WheelPositions,
  start: Date,
  { minimumDate, maximumDate }: WheelLimits,
): Date {
  const date = toDate(start); // in its own time zone
  date.setFullYear(year, month, Math.min(day, new Date(year, month + 1, 0).getDate()));
  date.setHours(hour, minute);
  if (minimumDate && date < minimumDate) return minimumDate;
  if (!maximumDate || date <= maximumDate) return date;
  // Turned past the last day, the clock stays where it is as long as that day has such a time.
  const onLastDay = toDate(maximumDate);
  onLastDay.setHours(hour, minute, 0, 0);
  return onLastDay <= maximumDate ? onLastDay : maximumDate;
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
    hour: range(0, 23),
    minute: range(0, 59),
  };
}

const getParts = (locale: string, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(locale, options).formatToParts().map(({ type }) => type);

const isDateUnit = (type: string): type is WheelUnit => /^(day|month|year)$/.test(type);

/** Americans read the month first, Hungarians the year. */
export function getWheelOrder(locale: string, mode: WheelMode = 'date'): WheelUnit[] {
  const date =
    mode === 'time' ? [] : getParts(locale, { day: 'numeric', month: 'long', year: 'numeric' }).filter(isDateUnit);
  return mode === 'date' ? date : [...date, 'hour', 'minute'];
}

/** Whether people there say "2 PM" */
export const has12HourClock = (locale: string): boolean => getParts(locale, { hour: 'numeric' }).includes('dayPeriod');
