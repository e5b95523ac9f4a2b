import { afterEach, expect, test, vi } from 'vitest';
import type { TrackRecorder } from '@/core/tracking';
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

const START = Date.parse('2026-05-01T08:00:00Z');
const MINUTE = 60_000;
/** He drives 111 metres north each minute. */
const way = Array.from({ length: 11 }, (_, minute) => ({
  timestamp: START + minute * MINUTE,
  latitude: 60 + minute / 1000,
  longitude: 11,
}));
const recorder = { getWay: async () => way } as unknown as TrackRecorder;
const open = (jobId: string) =>
  useJobTrackingStore.setState({ currentJobData: { jobId, jobType: 'SPRAYING' }, stats: NO_STATS, jobTracks: null });

afterEach(() => void vi.useRealTimers());

test.each([
  ['goes on, also for the time and the way after the last look', true, '7', null, [1200, 1.1, 1]],
  ['that was paused stands still', false, '7', null, [300, 0.5, 1]],
  ['has what the server knows, where that can be read', true, '7', {}, [0, 0, 0]],
  ['of another job begins anew', true, '8', null, [0, 0, 0]],
])('a run that is opened anew %s', async (_, isRunning, jobId, jobTracks, [time, distance, tracks]) => {
  vi.useFakeTimers({ now: START + 5 * MINUTE });
  open('7');
  const currentTrackStartedAt = isRunning ? START : null;
  useJobTrackingStore.setState({
    stats: { ...NO_STATS, trackedTime: 300, trackedDistance: 0.55, currentTrackStartedAt },
  });
  keepFigures();

  vi.setSystemTime(START + 20 * MINUTE);
  open(jobId);
  useJobTrackingStore.setState({ jobTracks });
  await restoreFigures(isRunning ? recorder : ({ getWay: async () => way.slice(0, 6) } as never), jobId);
  const { stats } = useJobTrackingStore.getState();
  expect(stats.trackedTime).toBe(time);
  expect(Math.floor(stats.trackedDistance * 10) / 10).toBe(distance);
  expect(stats.tracks).toHaveLength(tracks);
});
