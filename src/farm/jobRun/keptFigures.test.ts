import { afterEach, expect, test, vi } from 'vitest';
import type { TrackRecorder } from '@/core/tracking';
import { getSteadyTime } from '@/lib/steadyClock';
import { keepFigures, restoreFigures } from './keptFigures';
import { NO_STATS } from './stats';
import { useJobTrackingStore } from './store';

const { disk } = vi.hoisted(() => ({ disk: new Map<string, string>() }));
vi.mock('@/platform/storage', () => ({
  storage: {
    get: async (key: string) => disk.get(key) ?? null,
    set: async (key: string, text: string) => void disk.set(key, text),
  },
  plainRecord: () => undefined,
}));

const MINUTE = 60_000;
/** He drives 111 metres north each minute. */
const drive = (start: number, minutes: number) =>
  Array.from({ length: minutes + 1 }, (_, minute) => ({
    timestamp: start + minute * MINUTE,
    latitude: 60 + minute / 1000,
    longitude: 11,
  }));
const open = (jobId: string) =>
  useJobTrackingStore.setState({ currentJobData: { jobId, jobType: 'SPRAYING' }, stats: NO_STATS, jobTracks: null });

afterEach(() => void vi.useRealTimers());

test.each([
  ['goes on, also for the time and the way after the last look', true, '7', null, [1200, 1.1, 1]],
  ['that was paused stands still', false, '7', null, [300, 0.5, 1]],
  ['has what the server knows, where that can be read', true, '7', {}, [0, 0, 0]],
  ['of another job begins anew', true, '8', null, [0, 0, 0]],
])('a run that is opened anew %s', async (_, isRunning, jobId, jobTracks, [time, distance, tracks]) => {
  vi.useFakeTimers();
  const start = getSteadyTime();
  vi.advanceTimersByTime(5 * MINUTE);
  open('7');
  const currentTrackStartedAt = isRunning ? start : null;
  useJobTrackingStore.setState({
    stats: { ...NO_STATS, trackedTime: 300, trackedDistance: 0.55, currentTrackStartedAt },
  });
  keepFigures();

  vi.advanceTimersByTime(15 * MINUTE);
  open(jobId);
  useJobTrackingStore.setState({ jobTracks });
  const recorder = { getWay: async () => drive(start, isRunning ? 10 : 5) } as unknown as TrackRecorder;
  await restoreFigures(recorder, jobId);
  const { stats } = useJobTrackingStore.getState();
  expect(stats.trackedTime).toBe(time);
  expect(Math.floor(stats.trackedDistance * 10) / 10).toBe(distance);
  expect(stats.tracks).toHaveLength(tracks);
});
