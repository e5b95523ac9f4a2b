import type { TrackPoint } from '../jobs/track';

/** How a run has gone so far. Its duration is `trackedTime` + `trackingTime`. */
export type TrackingStats = {
  /** Finished stretches, in time order */
  tracks: readonly (readonly TrackPoint[])[];
  /** Seconds of the finished stretches */
  trackedTime: number;
  /** Milliseconds since 1970; null while no stretch is open */
  currentTrackStartedAt: number | null;
  /** The open stretch as far as it is shown */
  currentTrack: readonly TrackPoint[];
  /** Seconds of the open stretch when it was last looked at */
  trackingTime: number;
};

export const NO_STATS: TrackingStats = {
  tracks: [],
  trackedTime: 0,
  currentTrackStartedAt: null,
  currentTrack: [],
  trackingTime: 0,
};

export const getTrackingTime = (startedAt: number | null): number =>
  startedAt === null ? 0 : (Date.now() - startedAt) / 1000;

/** One that is open already goes on. */
export const openStretch = (stats: TrackingStats): TrackingStats => ({
  ...stats,
  currentTrackStartedAt: stats.currentTrackStartedAt ?? Date.now(),
});

/** Without points and without an open stretch nothing changes, and nothing is drawn anew. */
export function addPoints(stats: TrackingStats, points: readonly TrackPoint[]): TrackingStats {
  if (points.length === 0 && stats.currentTrackStartedAt === null) return stats;
  return {
    ...stats,
    trackingTime: getTrackingTime(stats.currentTrackStartedAt),
    currentTrack: points.length > 0 ? [...stats.currentTrack, ...points] : stats.currentTrack,
  };
}

export const closeStretch = ({ tracks, trackedTime, trackingTime, currentTrack }: TrackingStats): TrackingStats => ({
  ...NO_STATS,
  tracks: currentTrack.length > 0 ? [...tracks, currentTrack] : tracks,
  trackedTime: trackedTime + trackingTime,
});
