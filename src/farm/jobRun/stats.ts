import { getSteadyTime } from '@/lib/steadyClock';
import { getDistanceInKm, type TrackPoint } from '../jobs/track';

/** How a run has gone so far. Its duration is `trackedTime` + `trackingTime`, its length the sum of the distances. */
export type TrackingStats = {
  /** Finished stretches, in time order */
  tracks: readonly (readonly TrackPoint[])[];
  /** Seconds of the finished stretches */
  trackedTime: number;
  /** Kilometres of the finished stretches */
  trackedDistance: number;
  /** By `getSteadyTime`; null while no stretch is open */
  currentTrackStartedAt: number | null;
  /** The open stretch as far as it is shown */
  currentTrack: readonly TrackPoint[];
  /** Seconds of the open stretch when it was last looked at */
  trackingTime: number;
  /** Kilometres of the open stretch. It grows with it: to measure ten hours anew every two seconds would take its time. */
  trackingDistance: number;
};

export const NO_STATS: TrackingStats = {
  tracks: [],
  trackedTime: 0,
  trackedDistance: 0,
  currentTrackStartedAt: null,
  currentTrack: [],
  trackingTime: 0,
  trackingDistance: 0,
};

const getTrackingTime = (startedAt: number | null): number =>
  startedAt === null ? 0 : (getSteadyTime() - startedAt) / 1000;

/** One that is open already goes on. */
export const openStretch = (stats: TrackingStats): TrackingStats => ({
  ...stats,
  currentTrackStartedAt: stats.currentTrackStartedAt ?? getSteadyTime(),
});

/** Without points and without an open stretch nothing changes, and nothing is drawn anew. */
export function addPoints(stats: TrackingStats, points: readonly TrackPoint[]): TrackingStats {
  const { currentTrackStartedAt, currentTrack, trackingDistance } = stats;
  if (points.length === 0 && currentTrackStartedAt === null) return stats;
  const trackingTime = getTrackingTime(currentTrackStartedAt);
  if (points.length === 0) return { ...stats, trackingTime };
  return {
    ...stats,
    trackingTime,
    currentTrack: [...currentTrack, ...points],
    trackingDistance: trackingDistance + getDistanceInKm([...currentTrack.slice(-1), ...points]),
  };
}

export const closeStretch = (stats: TrackingStats): TrackingStats => ({
  ...NO_STATS,
  tracks: stats.currentTrack.length > 0 ? [...stats.tracks, stats.currentTrack] : stats.tracks,
  trackedTime: stats.trackedTime + stats.trackingTime,
  trackedDistance: stats.trackedDistance + stats.trackingDistance,
});
