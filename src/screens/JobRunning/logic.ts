import { JobRunStatusEnum, JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import type { JobRun } from '@/farm/jobRun/store';
import type { TrackingStats } from '@/farm/jobRun/stats';
import type { Job } from '@/farm/jobs/data';
import { getAverageSpeed, getTrackStats, type TrackPoint } from '@/farm/jobs/track';
import { emptyArr } from '@/lib/values';

// ---------------------------------------------------------------- speeds, in kilometres per hour

const SPEED_WINDOW = 10;
const FEWEST_FOR_SPEED = 3;

/** Over the last points of the open stretch: a single pair says little, since a position is some metres off. */
export function getCurrentSpeed(track: readonly TrackPoint[]): number {
  const latest = track.slice(-SPEED_WINDOW);
  if (latest.length < FEWEST_FOR_SPEED) return 0;
  const { distance, duration } = getTrackStats(latest);
  return getAverageSpeed(distance, duration);
}

const getDuration = (track: readonly TrackPoint[]) =>
  track.length > 1 ? track[track.length - 1].time - track[0].time : 0;

/** While there was a signal */
export function getMeanSpeed({ tracks, currentTrack, trackedDistance, trackingDistance }: TrackingStats): number {
  const duration = tracks.reduce((sum, track) => sum + getDuration(track), getDuration(currentTrack));
  return getAverageSpeed(trackedDistance + trackingDistance, duration);
}

// ---------------------------------------------------------------- places of a job

export const getJobPoints = ({ multiLocationJobType }: Pick<Job, 'multiLocationJobType'>) =>
  multiLocationJobType?.jobPoints ?? emptyArr;

export const countDone = (points: readonly { completed: boolean }[]): number =>
  points.filter(({ completed }) => completed).length;

// ---------------------------------------------------------------- buttons

/** As the dictionary has them under "jobs.jobRunning.controls." */
export type RunButtonName = 'start' | 'pause' | 'resume' | 'save' | 'finish' | 'update';

/**
 * What can be done with a job now. Only its assignee runs it; whoever looks on reads it again. Somebody who was running it
 * when it was given to another one can stop.
 */
export function getRunButtons(job: Job, run: JobRun | null | undefined, isAssignee: boolean): RunButtonName[] {
  const isOver = job.jobStatus === JobStatusEnum.Completed;
  if (isOver || !job.assignedAccount) return [];
  if (!isAssignee) return run?.status === JobRunStatusEnum.Running ? ['pause'] : ['update'];
  if (run === undefined) return [];
  if (!run || run.status === JobRunStatusEnum.New) return ['start'];
  if (run.status === JobRunStatusEnum.Running) return ['pause'];
  if (run.status === JobRunStatusEnum.Completed) return [];
  const points = getJobPoints(job);
  const hasOpenPoints = job.jobType === JobTypeEnum.MultiLocation && countDone(points) < points.length;
  return ['resume', hasOpenPoints ? 'save' : 'finish'];
}

// ---------------------------------------------------------------- what stands over the map

type Situation = {
  userId: string;
  isAssignee: boolean;
  run: JobRun | null | undefined;
  canTrackInBackground: boolean;
};

const CREW_STATUS: Partial<Record<JobStatusEnum, 'active' | 'completed'>> = {
  [JobStatusEnum.InProgress]: 'active',
  [JobStatusEnum.Completed]: 'completed',
};

/** As the dictionary has them under "jobs.jobRunning.status."; the crew's texts name the assignee. */
export function getRunStatus(
  { jobStatus, jobType, assignedAccount, completedById }: Job,
  { userId, isAssignee, run, canTrackInBackground }: Situation,
) {
  if (!assignedAccount) return undefined;
  // He may have ended it himself in another tab, or without a signal.
  const isOwnEnd = completedById === userId || run?.status === JobRunStatusEnum.Completed;
  const isOver = jobStatus === JobStatusEnum.Completed;
  if (!isAssignee || (isOver && isOwnEnd)) return `crew.${CREW_STATUS[jobStatus] ?? 'notStarted'}` as const;
  if (isOver) return 'completedByOther'; // he is still at work, and learns it from here
  if (run?.status === JobRunStatusEnum.Paused) return 'paused';
  if (run?.status !== JobRunStatusEnum.Running || jobType === JobTypeEnum.Harvest) return undefined;
  return canTrackInBackground ? undefined : 'runningForeground';
}
