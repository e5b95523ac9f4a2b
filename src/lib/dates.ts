import { endOfDay } from 'date-fns/endOfDay';
import { format } from 'date-fns/format';
import { getUnixTime } from 'date-fns/getUnixTime';
import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';
import { startOfDay } from 'date-fns/startOfDay';
import { enUS } from 'date-fns/locale/en-US';
import { onFarm } from './farmCalendar';
import { padNumber } from './numbers';

export const ISO_DATE_FORMAT = 'yyyy-MM-dd';
export const DISPLAY_DATE_FORMAT = 'dd/MM/yyyy';
export const DISPLAY_DATE_FORMAT_NEW = 'dd.MM.yyyy';
const DAY_BOUND_FORMAT = "yyyy-MM-dd'T'HH:mm:ssXXX";

export const MINUTES_IN_HOUR = 60;
export const SECONDS_IN_MINUTE = 60;

// ---------------------------------------------------------------- moments: always UTC on the way

/** "2024-03-04T23:30:00": UTC without a zone mark, milliseconds dropped. */
export const dateToApiFormat = (date: Date): string => date.toISOString().slice(0, 19);

const HAS_ZONE = /T.*(Z|[+-]\d{2}:\d{2})$/;

/** A moment from the server is UTC, also when the closing "Z" is missing. */
export const dateFromApiFormat = (text: string): Date =>
  onFarm(new Date(HAS_ZONE.test(text) || !text.includes('T') ? text : `${text}Z`));

export const dateToUnix = (date: Date): number => getUnixTime(date);

// ---------------------------------------------------------------- plain days: no zone may shift them

/** "2024-05-03" is that day from the farm's midnight on, wherever the device is. */
export const dayFromApiFormat = (text: string): Date => parse(text.slice(0, 10), ISO_DATE_FORMAT, onFarm(0));

export const dayToApiFormat = (day: Date): string => format(day, ISO_DATE_FORMAT);

/** When work was done of which people have told the day and no hour */
export function getNoon(day: string): Date {
  const noon = dayFromApiFormat(day);
  noon.setHours(12);
  return noon;
}

const DAY_KEY = /^\d{4}-\d{2}-\d{2}$/;

/** Reads whatever the server or a picker gives: a day, at local midnight, or a moment. */
export const parseDateText = (text: string): Date =>
  DAY_KEY.test(text) ? dayFromApiFormat(text) : dateFromApiFormat(text);

/**
 * The local day of a date as "2024-05-03". Days are compared by these texts, never by moments: a farm created at noon and
 * a range that ends on the same day belong together.
 */
export const toDayKey = (date: Date | string): string => {
  if (typeof date !== 'string') return dayToApiFormat(date);
  return DAY_KEY.test(date) ? date : dayToApiFormat(parseDateText(date));
};

export const isSameDay = (a: Date | string, b: Date | string): boolean => toDayKey(a) === toDayKey(b);

/** A range of one day is in order too. */
export const isRangeInOrder = (from: Date | string, to: Date | string): boolean => toDayKey(from) <= toDayKey(to);

const MS_IN_DAY = 86_400_000;

/**
 * Reads a day that the server holds as a moment, such as a sow date: midnight UTC stands for the day itself, the same
 * everywhere; any other moment has its day where the reader is. At local midnight; null when there is none.
 */
export function calendarDayFromApi(text: string | null | undefined): Date | null {
  const date = parseDateText(text ?? '');
  if (!isValid(date)) return null;
  return date.getTime() % MS_IN_DAY === 0 ? dayFromApiFormat(date.toISOString()) : startOfDay(date);
}

// ---------------------------------------------------------------- bounds of a filter

const toDayBound = (value: Date | string | null | undefined, bound: (day: Date) => Date): string | undefined => {
  if (!value) return undefined;
  const date = typeof value === 'string' ? parseDateText(value) : value;
  return isValid(date) ? format(bound(date), DAY_BOUND_FORMAT) : undefined;
};

/** The start of a day, or of the local day that holds a moment, as "2024-03-05T00:00:00+01:00". */
export const startOfDayHelper = (value: Date | string | null | undefined) => toDayBound(value, startOfDay);

/** The last second of that day. */
export const endOfDayHelper = (value: Date | string | null | undefined) => toDayBound(value, endOfDay);

// ---------------------------------------------------------------- arithmetic

/** Sorts newest first. */
export const compareDates = (a: Date, b: Date): number => Math.sign(b.getTime() - a.getTime());

/** Offered to charts by month: steps between the months of two dates, days ignored; never negative. */
export const getMonthsBetween = (a: Date, b: Date): number =>
  Math.abs((a.getFullYear() - b.getFullYear()) * 12 + a.getMonth() - b.getMonth());

export function getDurationFromMinutes(minutes: number): { hours: number; minutes: number } {
  const hours = Math.trunc(minutes / MINUTES_IN_HOUR) || 0;
  return { hours, minutes: minutes - hours * MINUTES_IN_HOUR };
}

/** "01:30": whole minutes; a hundred hours are "100:00". */
export function formatHours(seconds: number): string {
  const { hours, minutes } = getDurationFromMinutes(Math.floor(seconds / SECONDS_IN_MINUTE));
  return `${padNumber(hours)}:${padNumber(minutes)}`;
}

/** By the moment, not by the clock on the wall: in the night that has an hour twice, that would take the first one. */
export const resetToMinutes = (date: Date): Date => new Date(Math.floor(date.getTime() / 60_000) * 60_000);

/** Whole minutes from the second date to the first; 0 when the first is the earlier one. */
export const differenceInMinutesOnly = (a: Date, b: Date): number =>
  Math.max(0, Math.round((resetToMinutes(a).getTime() - resetToMinutes(b).getTime()) / 60_000));

/** Offered to sums of hours. */
export const msToHours = (ms: number): number => ms / 1000 / 60 / 60;

/** "05.03.24 - 02:07 PM", in every language. */
export const formatDateAsDayMonthYearTime = (date: Date): string =>
  format(date, 'dd.MM.yy - hh:mm aa', { locale: enUS });
