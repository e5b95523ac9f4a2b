import { atSignOut } from '@/core/auth/atSignOut';
import type { TrackRecorder } from '@/core/tracking';
import { getSteadyTime } from '@/lib/steadyClock';
import { noop } from '@/lib/values';
import { storage } from '@/platform/storage';
import { getDistanceInKm } from '../jobs/track';
import { NO_STATS } from './stats';
import { useJobTrackingStore } from './store';

const KEY = 'runFigures';
/** Seconds and kilometres by the moment `at`, and whether the run went on then */
type Figures = { jobId: string; at: number; isRunning: boolean; time: number; distance: number };

atSignOut(() => storage.remove(KEY));

/** How long and how far: a phone may close the app in the middle of a run. The recorder keeps the way. */
export function keepFigures(): void {
  const { currentJobData, stats } = useJobTrackingStore.getState();
  const figures: Figures = {
    jobId: currentJobData.jobId,
    at: getSteadyTime(),
    isRunning: stats.currentTrackStartedAt !== null,
    time: stats.trackedTime + stats.trackingTime,
    distance: stats.trackedDistance + stats.trackingDistance,
  };
  storage.set(KEY, JSON.stringify(figures)).catch(noop);
}

/** In a dead spot a run that is opened anew goes on with them. What the server knows of it takes their place. */
export async function restoreFigures(recorder: TrackRecorder, jobId: string): Promise<void> {
  const kept = JSON.parse((await storage.get(KEY)) ?? 'null') as Figures | null;
  if (!kept || kept.jobId !== jobId) return;
  const places = await recorder.getWay(jobId).catch(() => []);
  const way = places.map(({ timestamp, latitude, longitude }) => ({ time: timestamp, latitude, longitude }));
  const { currentJobData, jobTracks, resetStats } = useJobTrackingStore.getState();
  if (currentJobData.jobId !== jobId || jobTracks) return;
  const now = getSteadyTime();
  const known = way.filter(({ time }) => time <= kept.at).length;
  resetStats({
    ...NO_STATS,
    tracks: way.length > 0 ? [way] : [],
    trackedTime: kept.time + (kept.isRunning ? Math.max(0, now - kept.at) / 1000 : 0),
    trackedDistance: kept.distance + getDistanceInKm(way.slice(Math.max(0, known - 1))), // driven while it was behind
    currentTrackStartedAt: kept.isRunning ? now : null,
  });
}
