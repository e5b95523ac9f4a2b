import type * as Api from '@/core/graphql/api';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { getSteadyTime } from '@/lib/steadyClock';
import { getDistanceInKm, getRunningPeriods, makeTrackPoint, splitTracks } from '../jobs/track';
import { NO_STATS, type TrackingStats } from './stats';

/** What the server knows of where a job was driven, and when. */
export type JobTracks = Partial<Pick<NonNullable<Api.GetTracksQuery['job']>, 'trackRaw' | 'runStatusHistory'>>;

/** The run of whoever has begun last */
export const findLatestRun = (history: JobTracks['runStatusHistory']): string | undefined =>
  history?.findLast(({ status }) => status === JobRunStatusEnum.Running)?.runId;

/** How a run has gone by what the server knows. One that is still going on goes on from now without a jump. */
export function buildJobTrackingState(record?: JobTracks | null): TrackingStats {
  if (!record) return NO_STATS;
  const history = record.runStatusHistory ?? [];
  const stretches = splitTracks(record.trackRaw ?? [], getRunningPeriods(history));
  const latestRun = findLatestRun(history);
  const isGoingOn = history.findLast(({ runId }) => runId === latestRun)?.status === JobRunStatusEnum.Running;
  const tracks = stretches.map(({ points }) => points.map(makeTrackPoint));
  return {
    ...NO_STATS,
    tracks,
    trackedDistance: tracks.reduce((sum, track) => sum + getDistanceInKm(track), 0),
    trackedTime: stretches.reduce((sum, { startTime, endTime }) => sum + (endTime - startTime) / 1000, 0),
    currentTrackStartedAt: isGoingOn ? getSteadyTime() : null,
  };
}
