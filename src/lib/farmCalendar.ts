import { TZDateMini, tzOffset } from '@date-fns/tz';
import { type DoneAt, getClockError, isClockWrong, toServerTime } from './steadyClock';

let farmZone: string | undefined;
let isMonthFirst = false;

const HALF_YEAR_MS = 183 * 86_400_000;
const getDeviceZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

/**
 * Whether plain dates are in this zone, in summer and in winter. A phone leaves them where the app was started, for as long
 * as it runs.
 */
const areDatesIn = (timeZone: string): boolean =>
  timeZone === getDeviceZone() &&
  [0, HALF_YEAR_MS].every((ahead) => {
    const moment = new Date(Date.now() + ahead);
    return tzOffset(timeZone, moment) === -moment.getTimezoneOffset();
  });

/**
 * Days and times of a farm are those on its own wall, for everybody who reads or writes them: work that began at seven began
 * at seven, also where the office is hours away. Called with the farm that is looked at.
 */
export function setFarmCalendar(farm: { timeZone?: string | null; isImperial: boolean } | undefined): void {
  const timeZone = farm?.timeZone ?? undefined;
  const isElsewhere = timeZone && !areDatesIn(timeZone) && !Number.isNaN(tzOffset(timeZone, new Date()));
  farmZone = isElsewhere ? timeZone : undefined; // who is there goes by his device
  isMonthFirst = farm?.isImperial ?? false;
}

/** Undefined where it is the device's own */
export const getFarmZone = (): string | undefined => farmZone;

/** The same moment, whose hours, days and months are the farm's. What date-fns makes of it is so, too. */
export const onFarm = (moment: Date | number): Date =>
  farmZone ? new TZDateMini(+moment, farmZone) : typeof moment === 'number' ? new Date(moment) : moment;

/** Nobody is told of a clock that differs by seconds, or sees another minute than it shows. */
function getNoticedError(): number {
  const error = getClockError() ?? 0;
  return isClockWrong(error) ? error : 0;
}

/** What this device shows at a moment: another one where its clock is wrong */
export const getShownTime = (moment: Date): Date => onFarm(moment.getTime() + getNoticedError());

/** The moment at which this device showed that time, by `Date.now()` */
export const getTrueTime = (shownMs: number): Date => onFarm(shownMs - getNoticedError());

/** The present moment. A phone whose clock is wrong must not make wrong records, so the server's counts. */
export const getNow = (): Date => getTrueTime(Date.now());

/** When something was done that waits for a signal */
export const getMoment = ({ at, moment = toServerTime(at) ?? at }: DoneAt): Date => onFarm(moment);

/** "03/04" is April in most of the world, and March where people measure in acres. */
export const getDayFormat = (usual: string): string => (isMonthFirst ? 'MM/dd/yyyy' : usual);
