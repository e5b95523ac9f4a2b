import { addDays } from 'date-fns/addDays';
import { addMinutes } from 'date-fns/addMinutes';
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { startOfDay } from 'date-fns/startOfDay';
import { isForgotten, toMinute } from '@/farm/timesheets/days';
import { dateFromApiFormat, dayFromApiFormat, isSameDay } from '@/lib/dates';

/** Moments as ISO texts, to the minute */
export type Times = { startTime?: string; endTime?: string };

const MINUTES_BETWEEN_OPTIONS = 15;

/**
 * Every quarter of an hour from midnight on, also on the days on which the clocks change. Only an end can be the midnight
 * that closes the last day: a start there would put the night's work one day early.
 */
export function makeTimeOptions(day: string, { spanDays = 1, isEnd = false } = {}): Date[] {
  const start = dayFromApiFormat(day);
  const count = differenceInMinutes(addDays(start, spanDays), start) / MINUTES_BETWEEN_OPTIONS;
  return Array.from({ length: count + Number(isEnd) }, (_, index) =>
    addMinutes(start, index * MINUTES_BETWEEN_OPTIONS),
  );
}

const MS_IN_MINUTE = 60_000;

/** The option to open the list at: the one before the chosen time, or else the one next to the start */
export function findOpeningOption(options: readonly Date[], value?: string, startTime?: string): number | undefined {
  const time = value ?? startTime;
  if (!time) return undefined;
  const lead = (value ? 1.5 : 0.5) * MINUTES_BETWEEN_OPTIONS * MS_IN_MINUTE;
  const index = options.findIndex((option) => option.getTime() >= new Date(time).getTime() - lead);
  return index < 0 ? undefined : index;
}

/** The same time of day on another day, also where the clocks have changed in between */
export const transferTime = (time: string, day: Date): string =>
  addDays(dateFromApiFormat(time), differenceInCalendarDays(day, dateFromApiFormat(time))).toISOString();

/** The times of a form whose day was changed. Nobody has worked until after midnight of today: such an end goes. */
export function moveTimes({ startTime, endTime }: Times, toDay: string, now: Date): Times {
  if (!startTime) return { startTime, endTime };
  const day = dayFromApiFormat(toDay);
  const days = differenceInCalendarDays(day, dateFromApiFormat(startTime));
  const end = endTime && addDays(dateFromApiFormat(endTime), days);
  const isPast = end && end <= startOfDay(addDays(now, 1));
  return { startTime: transferTime(startTime, day), endTime: isPast ? end.toISOString() : undefined };
}

/** Whoever clocks out ends now, unless he has forgotten it until then. */
export function proposeEnd(startTime: string, now: Date): string | undefined {
  const end = toMinute(now);
  return !isForgotten(startTime, now) && end > toMinute(startTime) ? end : undefined;
}

/** Whoever has begun in the evening and picks "02:00" means the night after it, where that may be. */
export const endAfterStart = (endTime: string, startTime: string | undefined, spanDays: number): string =>
  spanDays > 1 && startTime && endTime <= startTime ? addDays(dateFromApiFormat(endTime), 1).toISOString() : endTime;

/** Whoever corrects that start to a morning has ended on the same day: nobody works for more than a whole one. */
export function correctStart(startTime: string, endTime: string | undefined): Times {
  const end = endTime && addDays(dateFromApiFormat(endTime), -1);
  return end && end > new Date(startTime) ? { startTime, endTime: end.toISOString() } : { startTime };
}

/** Whether an end may lie on the next day: not if that has not begun yet */
export const getSpanDays = (day: string, now: Date, allowNextDay: boolean): number =>
  allowNextDay && !isSameDay(day, now) ? 2 : 1;
