import { addSeconds } from 'date-fns/addSeconds';
import { differenceInSeconds } from 'date-fns/differenceInSeconds';
import { endOfDay } from 'date-fns/endOfDay';
import { max } from 'date-fns/max';
import { min } from 'date-fns/min';
import type * as Api from '@/core/graphql/api';
import { JobStatusEnum } from '@/core/schema/enums';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { getJobStats, getRunningPeriods, type JobStats } from '@/farm/jobs/track';
import type { JobTracks } from '@/farm/jobRun/trackingState';
import { dateFromApiFormat, dateToApiFormat, dayFromApiFormat, getNoon, isSameDay, toDayKey } from '@/lib/dates';
import { onFarm } from '@/lib/farmCalendar';
import { inputToNumber } from '@/lib/numbers';

export type TimedJob = Pick<
  Api.JobFragment,
  'jobType' | 'jobStatus' | 'createdAt' | 'dueDate' | 'startDate' | 'completedDate' | 'customDuration'
>;
type Times = Pick<Api.JobUpdateInput, 'startDate' | 'completedDate' | 'customDuration'>;

const isDone = ({ jobStatus }: TimedJob) => jobStatus === JobStatusEnum.Completed;
const isDeclined = ({ jobStatus }: TimedJob) => jobStatus === JobStatusEnum.Canceled;
/** Somebody is still to do it. */
const isAhead = (job: TimedJob) => !isDone(job) && !isDeclined(job);

// ---------------------------------------------------------------- what is shown

/** When the job was done, or is to be done */
export function getShownDate(job: TimedJob, now: Date): Date {
  if (isDone(job) && job.completedDate) return dateFromApiFormat(job.completedDate);
  if (job.dueDate) return dayFromApiFormat(job.dueDate);
  return JOB_TYPES[job.jobType].hasStartTime ? now : dateFromApiFormat(job.createdAt);
}

const isOverdue = (job: TimedJob, now: Date): boolean =>
  isAhead(job) && toDayKey(getShownDate(job, now)) < toDayKey(now);

/** What else is to be said of its day, as the dictionary has it under "jobs.jobSummary." */
export function getDateNote(job: TimedJob, now: Date): 'declined' | 'overdue' | undefined {
  if (isDeclined(job)) return 'declined';
  return isOverdue(job, now) ? 'overdue' : undefined;
}

/** When the work began. A job that is due begins now, until somebody knows better; one that lies ahead has no start. */
export function getShownStart(job: TimedJob, openedAt: Date, picked?: Date): Date | undefined {
  if (picked) return picked;
  if (job.startDate) return dateFromApiFormat(job.startDate);
  const isDue = !!job.dueDate && job.dueDate <= toDayKey(openedAt);
  return isDue && isAhead(job) && JOB_TYPES[job.jobType].hasStartTime ? openedAt : undefined;
}

/** A harvest has no points: then the history of its runs tells the time. Nothing for a job that nobody has run. */
export function getStats({ trackRaw, runStatusHistory }: JobTracks, isImperial: boolean): JobStats | undefined {
  if (!trackRaw?.length && !runStatusHistory?.length) return undefined;
  return getJobStats({ trackRaw, runStatusHistory }, isImperial);
}

/** Seconds of work: as somebody has corrected them, else as they were tracked */
export const getDuration = ({ customDuration }: Pick<TimedJob, 'customDuration'>, stats?: JobStats): number =>
  customDuration || stats?.trackedTime || 0;

const getWorkedSeconds = (job: TimedJob, tracks: JobTracks) => getDuration(job, getStats(tracks, false));

// ---------------------------------------------------------------- what is saved

/** Nothing is finished later than today. */
const getEnd = (start: Date, seconds: number, now: Date): Date => min([addSeconds(start, seconds), endOfDay(now)]);

const toInput = (start: Date, end: Date): Times => ({
  startDate: dateToApiFormat(start),
  completedDate: dateToApiFormat(end),
});

/** Moves work that is done to another day. It takes as long as it did. */
export const moveToDay = (day: string, seconds: number): Times =>
  toInput(addSeconds(getNoon(day), -seconds), getNoon(day));

/**
 * For how many seconds after `start` the work of a record rested, in pauses that began before its last day. What went on the
 * next morning has ended there: days on which a field stays closed are counted from then. After a pause on the last day
 * somebody may have forgotten to go on. Work that was moved to another day since has no rest any more.
 */
function getRest(job: TimedJob, tracks: JobTracks, start: Date): number {
  const { startDate, completedDate } = job;
  if (!startDate || !completedDate) return 0;
  const runs = getRunningPeriods(tracks.runStatusHistory ?? []);
  const pauses = runs.slice(1).map(([resumed], index) => {
    const paused = Math.max(runs[index][1], start.getTime());
    return isSameDay(onFarm(paused), onFarm(runs.at(-1)![1])) ? 0 : Math.max(0, resumed - paused) / 1000;
  });
  const rested = pauses.reduce((sum, pause) => sum + pause, 0);
  const lasted = differenceInSeconds(dateFromApiFormat(completedDate), dateFromApiFormat(startDate));
  return Math.max(0, Math.min(rested, lasted - getWorkedSeconds(job, tracks)));
}

export const moveStart = (job: TimedJob, tracks: JobTracks, start: Date, now: Date): Times =>
  toInput(start, getEnd(start, getWorkedSeconds(job, tracks) + getRest(job, tracks, start), now));

export function changeDuration(job: TimedJob, tracks: JobTracks, seconds: number, now: Date): Times {
  if (!job.startDate) return { customDuration: seconds };
  const start = dateFromApiFormat(job.startDate);
  const end = getEnd(start, seconds + getRest(job, tracks, start), now);
  return { customDuration: seconds, completedDate: dateToApiFormat(end) };
}

/**
 * When work that was completed just now was really done. It did not end before the last of its runs: days on which a
 * field stays closed are counted from there.
 */
export function getWorkingTimes(job: TimedJob, tracks: JobTracks, start: Date, now: Date): Times {
  const runs = getRunningPeriods(tracks.runStatusHistory ?? []);
  const lastRunEnd = new Date(runs.at(-1)?.[1] ?? 0);
  return toInput(start, max([getEnd(start, getWorkedSeconds(job, tracks), now), lastRunEnd]));
}

// ---------------------------------------------------------------- a duration as it is typed

type DurationTexts = { hours: string; minutes: string; seconds: string };

export const splitDuration = (duration: number): DurationTexts => ({
  hours: String(Math.floor(duration / 3600)),
  minutes: String(Math.floor(duration / 60) % 60),
  seconds: String(Math.floor(duration) % 60),
});

/** In whole seconds. 90 minutes are an hour and a half. */
export function readDuration({ hours, minutes, seconds }: DurationTexts): number {
  const read = (text: string) => Math.max(0, inputToNumber(text));
  return Math.round(read(hours) * 3600 + read(minutes) * 60 + read(seconds));
}
