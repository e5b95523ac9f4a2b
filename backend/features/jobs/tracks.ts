import { membershipsOf } from '../../access';
import { canHaveBeen, type Context } from '../../context';
import type { Coordinate, JobTrackPoint, Resolvers } from '../../schema/types';
import { readMoment, toMoment } from '../../days';
import type { Store, Stored } from '../../store/store';
import { correctRecord } from './completion';
import { JOB_RUNS, JOBS, type JobRecord, type JobRunRecord } from './records';

/** A position of a running job, as the driver's phone sends it. */
export interface TrackPoint {
  /** Milliseconds since 1970 by the phone's clock; within a run it tells one point from another. */
  logDate: number;
  /** The same by the server's clock, where the phone knew that by then */
  moment?: number;
  position: Coordinate;
  speed: number | null;
  heading: number | null;
}

/** `lateMs`: how far the phone's clock was behind */
type Entry = Omit<TrackPoint, 'logDate' | 'moment'> & { lateMs?: number };

/** An upload takes its time: a clock that differs by less counts as right. */
const LONGEST_UPLOAD_MS = 30_000;
/** A century: some phones begin in 1970 again. From some number on there is no such day. */
const WORST_CLOCK_MS = 100 * 365 * 86_400_000;

/** How far a phone's clock is behind now */
function getLateness(phoneTime: number | undefined): number {
  const difference = phoneTime ? Date.now() - phoneTime : 0;
  const isWrong = Math.abs(difference) > LONGEST_UPLOAD_MS && Math.abs(difference) < WORST_CLOCK_MS;
  return isWrong ? difference : 0;
}

/** When a point was driven. Since then the phone's clock may have been set; nothing lies in the future. */
const getMoment = ({ logDate, moment }: TrackPoint, lateMs: number): number =>
  canHaveBeen(moment) ? moment : Math.min(logDate + lateMs, Date.now());

const isNumber = (value: unknown): value is number => typeof value === 'number';

function isTrackPoint(value: unknown): value is TrackPoint {
  const { logDate, position, speed, heading } = (value ?? {}) as Partial<TrackPoint>;
  return (
    isNumber(logDate) &&
    logDate >= 0 &&
    logDate < Date.parse('2200') && // dates with longer years can't be read by the app
    [speed, heading].every((one) => one == null || isNumber(one)) &&
    isNumber(position?.x) &&
    isNumber(position.y) &&
    Math.abs(position.x) <= 180 &&
    Math.abs(position.y) <= 90
  );
}

/** A point that comes again, because the phone never got the answer, is kept once: the phone's own time tells it. */
export function addPoints(store: Store, runId: string, points: TrackPoint[], lateMs = 0): void {
  for (const point of points) {
    const { logDate, position, speed, heading } = point;
    const entry: Entry = { position, speed, heading, lateMs: getMoment(point, lateMs) - logDate || undefined };
    store.addEntry(runId, logDate, entry);
  }
}

/** Points of a job's way: the app records 55 hours with them. */
const MOST_POINTS = 100_000;

/** Where a run went, in time order: all of its points, or every so-manyth one. */
export const tracksOf = (store: Store, runId: string, step = 1): JobTrackPoint[] =>
  store.readEntries<Entry>(runId, step).map(({ at, position, lateMs = 0 }) => ({
    point: position,
    logDate: new Date(at + lateMs).toISOString(),
  }));

/**
 * Stores what a driver's phone has recorded, before and after the end of the run. Answers the HTTP status: anything else
 * than 204 leaves the points on the phone, but for 410: their run was deleted. `phoneTime` is what the phone's clock
 * shows, which may be wrong.
 */
export function receiveTrack(
  context: Context,
  farmId: string,
  runId: string,
  points: unknown,
  phoneTime?: number,
): number {
  const { store, callerId } = context;
  const run = store.get(JOB_RUNS, runId);
  if (!run && store.lastWrite(runId)) return 410;
  if (run?.farmId !== farmId) return 404;
  if (run.driverId !== callerId) return 403;
  if (!Array.isArray(points) || !points.every(isTrackPoint)) return 400;
  store.atomic(() => {
    const lateMs = getLateness(phoneTime);
    addPoints(store, runId, points, lateMs);
    // Whoever was taken off the farm still hands in his way, but moves no end of its jobs.
    if (membershipsOf(context).some((membership) => membership.farmId === farmId))
      followLateWork(context, run, toMoment(Math.max(0, ...points.map((point) => getMoment(point, lateMs)))));
  });
  return 204;
}

/** No phone is without a signal for longer while somebody works. */
const LONGEST_WITHOUT_SIGNAL_MS = 14 * 86_400_000;

/** Whether work that nobody knew of belongs to this record. What is done a month later is another job. */
export const takesLateWork = ({ jobStatus, completedDate }: JobRecord, moment: string): boolean =>
  jobStatus === 'COMPLETED' && readMoment(moment) - readMoment(completedDate!) < LONGEST_WITHOUT_SIGNAL_MS;

/**
 * Somebody else may finish a job whose driver has no signal, and is still at work. It ended with his last point or pause:
 * days on which the field stays closed are counted from there. An end that was corrected by hand stays, unless whoever did
 * it could not know of the run. So does the one that the driver has pressed himself on another device: this one went home
 * in his pocket.
 */
export function followLateWork(context: Context, run: Stored<JobRunRecord>, lastWork: string): void {
  const { store } = context;
  const job = store.get(JOBS, run.jobId);
  const end = run.history.at(-1);
  if (!job || !takesLateWork(job, lastWork) || end?.status !== 'COMPLETED') return;
  if (job.completedById === run.driverId) return;
  const isEndOfJob = run.isLate || end.timestamp === job.completedDate;
  if (lastWork > end.timestamp)
    store.change(JOB_RUNS, run.id, { history: run.history.with(-1, { ...end, timestamp: lastWork }) });
  if (isEndOfJob && lastWork > job.completedDate!)
    correctRecord(context, store.change(JOBS, job.id, { completedDate: lastWork }), job);
}

export const tracks: Resolvers = {
  Job: {
    /** Of a week's work of four drivers the whole way is shown, only with fewer points: else it keeps everybody waiting. */
    trackRaw({ id }, _, { store }) {
      const runs = store.find(JOB_RUNS, { jobId: id });
      const count = runs.reduce((sum, run) => sum + store.countEntries(run.id), 0);
      const step = Math.max(1, Math.ceil(count / MOST_POINTS));
      return runs
        .flatMap((run) => tracksOf(store, run.id, step))
        .toSorted((a, b) => Number(a.logDate > b.logDate) - Number(a.logDate < b.logDate));
    },
  },
};
