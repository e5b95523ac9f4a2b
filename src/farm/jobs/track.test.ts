import { afterEach, expect, test, vi } from 'vitest';
import {
  getJobStats,
  getRunningPeriods,
  getTrackStats,
  type RawTrackPoint,
  type RunStatusEntry,
  splitTrackByThreshold,
  splitTracks,
} from './track';

afterEach(() => void vi.useRealTimers());

const DAY = '2026-05-13T';
const at = (time: string) => Date.parse(`${DAY}${time}Z`);
type Entry = [status: RunStatusEntry['status'], time: string, runId?: string];
const entry = ([status, time, runId = 'run']: Entry): RunStatusEntry => ({
  runId,
  status,
  timestamp: `${DAY}${time}`,
});
/** One thousandth of a degree north each second: 111.19 m */
const drive = (...seconds: number[]): RawTrackPoint[] =>
  seconds.map((second) => ({
    logDate: new Date(at('10:00:00') + second * 1000).toISOString(),
    point: { x: 10, y: 60 + second / 1000 },
  }));

test.each<[string, Entry[], [string, string][]]>([
  [
    'paused and resumed, in whatever order the server tells',
    [
      ['COMPLETED', '12:00:00'],
      ['RUNNING', '11:00:00'],
      ['PAUSED', '10:30:00'],
      ['RUNNING', '10:00:00'],
    ],
    [
      ['10:00:00', '10:30:00'],
      ['11:00:00', '12:00:00'],
    ],
  ],
  [
    'still running',
    [
      ['NEW', '09:00:00'],
      ['RUNNING', '10:00:00'],
      ['RUNNING', '10:05:00'],
    ],
    [['10:00:00', '13:00:00']],
  ],
  [
    'taken over by somebody who begins before the first driver stops, and has a break before that',
    [
      ['RUNNING', '08:00:00'],
      ['RUNNING', '08:30:00', 'next'],
      ['PAUSED', '08:45:00', 'next'],
      ['RUNNING', '08:55:00', 'next'],
      ['PAUSED', '09:00:00'],
      ['PAUSED', '11:00:00', 'next'],
      ['COMPLETED', '12:00:00'],
      ['COMPLETED', '12:00:00', 'next'],
    ],
    [['08:00:00', '11:00:00']],
  ],
  [
    'taken over from somebody who has forgotten to pause',
    [
      ['RUNNING', '08:00:00'],
      ['RUNNING', '09:00:00', 'next'],
      ['PAUSED', '10:00:00', 'next'],
      ['RUNNING', '11:00:00', 'next'],
      ['COMPLETED', '12:00:00'],
      ['COMPLETED', '12:00:00', 'next'],
    ],
    [
      ['08:00:00', '10:00:00'],
      ['11:00:00', '12:00:00'],
    ],
  ],
  [
    'ended before it ever ran',
    [
      ['PAUSED', '09:00:00'],
      ['COMPLETED', '09:30:00'],
    ],
    [],
  ],
])('periods of a run: %s', (_, history, periods) => {
  vi.useFakeTimers({ now: at('13:00:00') });
  expect(getRunningPeriods(history.map(entry))).toEqual(periods.map((period) => period.map(at)));
});

test('without a history, a gap of more than 30 seconds parts two tracks, and a single point makes none', () => {
  const getSeconds = (gap: number) =>
    splitTrackByThreshold(drive(60, 0, 10, 10 + gap, 500)).map(({ startTime, endTime, points }) => [
      (startTime - at('10:00:00')) / 1000,
      (endTime - at('10:00:00')) / 1000,
      points.length,
    ]);
  expect(getSeconds(30)).toEqual([[0, 60, 4]]);
  expect(getSeconds(31)).toEqual([
    [0, 10, 2],
    [41, 60, 2],
  ]);
});

test('a point recorded during a pause belongs to no track, and a period without points is one', () => {
  const periods = [
    [at('10:00:00'), at('10:00:10')],
    [at('10:00:20'), at('10:00:30')],
    [at('10:01:00'), at('10:02:00')],
  ];
  const tracks = splitTracks(drive(0, 10, 15, 20, 30), periods as [number, number][]);
  expect(tracks.map(({ points }) => points.length)).toEqual([2, 2, 0]);
});

test('distance, time and speed of a job; a farm that counts in miles gets miles', () => {
  const job = {
    trackRaw: drive(0, 30, 60),
    runStatusHistory: [entry(['RUNNING', '10:00:00']), entry(['COMPLETED', '10:02:00'])],
  };
  const stats = getJobStats(job, false);
  expect(stats.totalDistance).toBeCloseTo(6.67, 2);
  expect(stats).toMatchObject({ totalDuration: 60_000, trackedTime: 120 });
  expect(stats.averageSpeed).toBeCloseTo(400.3, 0);
  const imperial = getJobStats(job, true);
  expect(imperial.totalDistance).toBeCloseTo(stats.totalDistance * 0.621371);
  expect(imperial).toMatchObject({ totalDuration: 60_000, trackedTime: 120 });
  expect(getJobStats({}, false)).toEqual({ totalDistance: 0, totalDuration: 0, trackedTime: 0, averageSpeed: 0 });
  expect(getTrackStats([{ time: 1, latitude: 60, longitude: 10 }])).toEqual({ distance: 0, duration: 0 });
});
