import { beforeEach, expect, test, vi } from 'vitest';
import { getSteadyTime, setClockError } from '@/lib/steadyClock';
import { NO_STATS } from './stats';
import { buildJobTrackingState } from './trackingState';

const at = (second: number) => new Date(second * 1000).toISOString();
const point = (second: number) => ({ logDate: at(second), point: { x: 10, y: 60 } });
const enter = (status: 'RUNNING' | 'PAUSED', second: number, runId = '1') => ({ runId, status, timestamp: at(second) });

beforeEach(() => {
  vi.useFakeTimers({ now: 100_000 });
});

test.each([
  ['nothing', null, [], 0, false],
  ['a run that still goes on', { history: [enter('RUNNING', 40)], points: [50, 60] }, [2], 60, true],
  [
    'a run with a pause, and no signal after it',
    {
      history: [enter('RUNNING', 0), enter('PAUSED', 30), enter('RUNNING', 50), enter('PAUSED', 60)],
      points: [10, 20],
    },
    [2, 0],
    40,
    false,
  ],
  [
    'a run that goes on after another driver has stopped',
    { history: [enter('RUNNING', 20), enter('RUNNING', 40, '2'), enter('PAUSED', 50)], points: [30, 60] },
    [2],
    80,
    true,
  ],
  ['points without a history', { history: [], points: [0, 20, 51, 60, 99] }, [2, 2], 29, false],
])('the figures of %s', (_, record, lengths, trackedTime, isGoing) => {
  const tracks = record && { trackRaw: record.points.map(point), runStatusHistory: record.history };
  const stats = buildJobTrackingState(tracks);
  const currentTrackStartedAt = isGoing ? getSteadyTime() : null;
  expect(stats).toEqual({ ...NO_STATS, tracks: expect.any(Array), trackedTime, currentTrackStartedAt });
  expect(stats.tracks.map(({ length }) => length)).toEqual(lengths);
  expect(stats.tracks.flat()[0] ?? { latitude: 60, longitude: 10 }).toMatchObject({ latitude: 60, longitude: 10 });
});

test('a run that has just begun has not run for less than nothing, though the phone is two minutes behind', () => {
  vi.setSystemTime(-20_000);
  setClockError(-120_000);
  const { trackedTime } = buildJobTrackingState({ runStatusHistory: [enter('RUNNING', 90)] });
  expect(trackedTime).toBe(10);
});
