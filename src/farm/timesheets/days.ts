import { addDays } from 'date-fns/addDays';
import { differenceInHours } from 'date-fns/differenceInHours';
import { startOfDay } from 'date-fns/startOfDay';
import type * as Api from '@/core/graphql/api';
import { dateFromApiFormat, differenceInMinutesOnly, isSameDay, resetToMinutes } from '@/lib/dates';
import type { LunchRule } from '@/lib/lunch';
import { HOURS_OF_NOBODY } from '@/lib/shifts';

/** A moment as hours are entered: to the minute */
export const toMinute = (time: string | Date): string => resetToMinutes(new Date(time)).toISOString();

export const isForgotten = (startTime: string, now: Date): boolean =>
  differenceInHours(now, dateFromApiFormat(startTime)) >= HOURS_OF_NOBODY;

/** Those at work. After them those who have forgotten it, day by day: the end of the others is not theirs. */
export function getFirstToClockOut<ClockIn extends { startTime: string }>(
  clockIns: readonly ClockIn[],
  now: Date,
): ClockIn[] {
  const atWork = clockIns.filter(({ startTime }) => !isForgotten(startTime, now));
  return atWork.length > 0 ? atWork : clockIns.filter(({ startTime }) => isSameDay(startTime, clockIns[0].startTime));
}

type Span = { startTime: string; endTime: string };

/** What was worked on each day. An end at midnight belongs to the day before. */
export function splitAtMidnight({ startTime, endTime }: Span): Span[] {
  const midnight = startOfDay(addDays(dateFromApiFormat(startTime), 1));
  if (new Date(endTime) <= midnight) return [{ startTime, endTime }];
  const nextDay = midnight.toISOString();
  return [{ startTime, endTime: nextDay }, ...splitAtMidnight({ startTime: nextDay, endTime })];
}

/** Whole minutes from start to end, as the clock on the wall would count them */
export const getMinutes = ({ startTime, endTime }: Span): number =>
  differenceInMinutesOnly(new Date(endTime), new Date(startTime));

/** What counts of a piece of work: each day without its own lunch */
export const getWorkedMinutes = (span: Span, withoutLunch: LunchRule): number =>
  splitAtMidnight(span).reduce((sum, day) => sum + withoutLunch(getMinutes(day)), 0);

type WorkLog = { duration: number };

/** The first work logs, as far as the minutes reach, and those that are left. The one at the border is in both. */
function divideWorkLogs<Log extends WorkLog>(workLogs: readonly Log[], minutes: number): [Log[], Log[]] {
  const [first, rest]: [Log[], Log[]] = [[], []];
  let left = minutes;
  for (const log of workLogs) {
    const taken = Math.min(log.duration, left);
    if (left > 0) first.push({ ...log, duration: taken });
    if (left === 0 || taken < log.duration) rest.push({ ...log, duration: log.duration - taken });
    left -= taken;
  }
  return [first, rest];
}

/**
 * Hours are stored by days: work over midnight becomes one timesheet for each of them, and only the first is the one that
 * existed. Each has as much of the work logs as it has minutes.
 */
export function splitTimesheetsByDays<Input extends Api.TimesheetInput>(
  inputs: readonly Input[],
  withoutLunch: LunchRule,
): Input[] {
  return inputs.flatMap((input) => {
    const { startTime, endTime, workLogs } = input;
    if (!endTime) return input;
    let left = workLogs ?? [];
    const days = splitAtMidnight({ startTime, endTime });
    return days.map((day, index) => {
      const isLast = index === days.length - 1;
      const [own, later] = isLast ? [left, []] : divideWorkLogs(left, withoutLunch(getMinutes(day)));
      left = later;
      return { ...input, id: index === 0 ? input.id : undefined, ...day, workLogs: own };
    });
  });
}
