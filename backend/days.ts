import { getSeasonStart, getSeasonYear } from '../src/lib/seasons';

/** Null: that of this machine, where the only people are who use a local backend. */
type TimeZone = string | null | undefined;

const clocks = new Map<TimeZone, Intl.DateTimeFormat>();

/** The clock on the farm's wall: "2024-05-06 07:08:09". */
function localTime(moment: number, timeZone: TimeZone): string {
  let clock = clocks.get(timeZone);
  if (!clock) {
    // Sweden writes dates as computers do.
    clock = new Intl.DateTimeFormat('sv-SE', {
      timeZone: timeZone ?? undefined,
      dateStyle: 'short',
      timeStyle: 'medium',
    });
    clocks.set(timeZone, clock);
  }
  return clock.format(moment);
}

/** The farm's day at a moment; without one, its today. */
export const dayAt = (timeZone: TimeZone, moment: string | number = Date.now()): string =>
  localTime(typeof moment === 'string' ? readMoment(moment) : moment, timeZone).slice(0, 10);

/** The farm's day and time at a stored moment: "2024-05-06 07:08" */
export const timeAt = (timeZone: TimeZone, moment: string): string =>
  localTime(readMoment(moment), timeZone).slice(0, 16);

/** The moment at which a day begins on the farm, as it is stored. */
export function startOfDay(timeZone: TimeZone, day: string): string {
  const midnight = Date.parse(`${day}T00:00:00Z`);
  const offsetAt = (moment: number) => Date.parse(`${localTime(moment, timeZone).replace(' ', 'T')}Z`) - moment;
  // The clocks may change between midnight here and midnight there: the second look is the right one. Where they go forward
  // at midnight itself there is none, and it finds the evening before: then the day begins where the first look was.
  const first = midnight - offsetAt(midnight);
  const second = midnight - offsetAt(first);
  return toMoment(dayAt(timeZone, second) < day ? first : second);
}

export const addDays = (day: string, days: number): string =>
  new Date(Date.parse(`${day}T00:00:00Z`) + days * 86_400_000).toISOString().slice(0, 10);

/** The Monday of a day's week. */
export const mondayOf = (day: string): string => addDays(day, -((new Date(day).getUTCDay() + 6) % 7));

/** The first day of the season that holds a day, and that of the next season */
export function seasonOf(day: string, farmsCutOff: string | null | undefined): [first: string, next: string] {
  const cutOff = farmsCutOff || '01-01';
  const year = getSeasonYear(day, cutOff);
  return [getSeasonStart(year, cutOff), getSeasonStart(year + 1, cutOff)];
}

/** A moment as it is stored: UTC, without the closing "Z", as in production. Such texts sort as the moments do. */
export const toMoment = (moment: number | Date = Date.now()): string => new Date(moment).toISOString().slice(0, 19);

/** Reads a stored moment, or one that a caller sent. */
export const readMoment = (text: string): number => Date.parse(/Z$|[+-]\d\d:?\d\d$/.test(text) ? text : `${text}Z`);
