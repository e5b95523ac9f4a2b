import { addHours } from 'date-fns/addHours';
import { describe, expect, test } from 'vitest';
import type { JobTracks } from '@/farm/jobRun/trackingState';
import { dateFromApiFormat } from '@/lib/dates';
import {
  changeDuration,
  getDateNote,
  getShownDate,
  getShownStart,
  getStats,
  getWorkingTimes,
  moveStart,
  moveToDay,
  readDuration,
  splitDuration,
  type TimedJob,
} from './times';

/** Noon of the twelfth of May, wherever the test runs */
const now = new Date(2026, 4, 12, 12);
const at = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute);
const toText = (date: Date) => date.toISOString().slice(0, 19);
const makeJob = (job: Partial<TimedJob>): TimedJob => ({
  jobType: 'SPRAYING',
  jobStatus: 'NOT_STARTED',
  createdAt: toText(at(1, 12)),
  dueDate: null,
  startDate: null,
  completedDate: null,
  customDuration: null,
  ...job,
});
const history = (...runs: [from: Date, to: Date][]): JobTracks => ({
  runStatusHistory: runs.flatMap(([from, to], index) => [
    { runId: '1', timestamp: toText(from), status: 'RUNNING' as const },
    { runId: '1', timestamp: toText(to), status: index === runs.length - 1 ? 'COMPLETED' : ('PAUSED' as const) },
  ]),
});
const read = ({ startDate, completedDate }: { startDate?: string | null; completedDate?: string | null }) =>
  [startDate, completedDate].map((text) => text && dateFromApiFormat(text));

describe('the day that is shown', () => {
  test.each<[string, Partial<TimedJob>, Date, ReturnType<typeof getDateNote>]>([
    [
      'when it was done',
      { jobStatus: 'COMPLETED', dueDate: '2026-05-01', completedDate: toText(at(3, 9)) },
      at(3, 9),
      undefined,
    ],
    ['when it is due: today', { dueDate: '2026-05-12' }, at(12, 0), undefined],
    ['when it was due: yesterday', { dueDate: '2026-05-11' }, at(11, 0), 'overdue'],
    ['when it would have been due', { dueDate: '2026-05-11', jobStatus: 'CANCELED' }, at(11, 0), 'declined'],
    ['today, for work at a time of the day', {}, now, undefined],
    ['when it was planned, for work on a day', { jobType: 'SOW_PLANT' }, at(1, 12), 'overdue'],
  ])('%s', (_, job, date, note) => {
    expect(getShownDate(makeJob(job), now)).toEqual(date);
    expect(getDateNote(makeJob(job), now)).toBe(note);
  });
});

test.each<[string, Partial<TimedJob>, Date | undefined, Date | undefined]>([
  ['picked', { startDate: toText(at(12, 8)) }, at(12, 7), at(12, 7)],
  ['known', { startDate: toText(at(12, 8)) }, undefined, at(12, 8)],
  ['now, as it is due', { dueDate: '2026-05-10' }, undefined, now],
  ['none, as it was declined', { dueDate: '2026-05-10', jobStatus: 'CANCELED' }, undefined, undefined],
  ['none, as it lies ahead', { dueDate: '2026-05-13' }, undefined, undefined],
  ['none, as nobody knows any more', { dueDate: '2026-05-10', jobStatus: 'COMPLETED' }, undefined, undefined],
  ['none, as it is done on a day', { dueDate: '2026-05-12', jobType: 'SOW_PLANT' }, undefined, undefined],
])('the start of a job: %s', (_, job, picked, start) => {
  expect(getShownStart(makeJob(job), now, picked)).toEqual(start);
});

test('a harvest tells its time without a point, and what nobody has run tells nothing', () => {
  expect(getStats(history([at(12, 8), at(12, 11)]), false)).toMatchObject({ trackedTime: 10_800, totalDistance: 0 });
  expect(getStats({ trackRaw: [], runStatusHistory: [] }, false)).toBeUndefined();
});

describe('times that are saved', () => {
  test('another day: the work takes as long as it did', () => {
    expect(read(moveToDay('2026-05-08', 90 * 60))).toEqual([at(8, 10, 30), at(8, 12)]);
  });

  test('another start: nothing ends later than today', () => {
    const job = makeJob({ customDuration: 7200 });
    expect(read(moveStart(job, {}, at(12, 8), now))).toEqual([at(12, 8), at(12, 10)]);
    expect(read(moveStart(job, {}, at(12, 23), now))[1]).toEqual(new Date(2026, 4, 12, 23, 59, 59));
  });

  test('another duration moves the end, if the start is known', () => {
    expect(changeDuration(makeJob({}), {}, 60, now)).toEqual({ customDuration: 60 });
    const { customDuration, ...times } = changeDuration(makeJob({ startDate: toText(at(11, 8)) }), {}, 3600, now);
    expect([customDuration, read(times)[1]]).toEqual([3600, at(11, 9)]);
  });

  const overnight = history([at(10, 12), at(10, 20)], [at(11, 8), at(11, 10)]);
  test.each<[string, JobTracks, Date, Date, Date]>([
    ['went on the next morning: the field stays closed from then', overnight, at(10, 12), at(11, 10), at(11, 9)],
    ['the same, moved to another day since', overnight, at(9, 2), at(9, 12), at(9, 11)],
    [
      'rested at noon of the first day, too',
      history([at(10, 5), at(10, 9)], [at(10, 19), at(10, 22)], [at(11, 5), at(11, 8)]),
      at(10, 5),
      at(11, 8),
      at(11, 7),
    ],
    [
      'went on until after midnight, and once more in the morning',
      history([at(10, 8), at(10, 9)], [at(10, 17), at(11, 1)], [at(11, 7), at(11, 8)]),
      at(10, 8),
      at(11, 8),
      at(11, 1),
    ],
    ['begun before it was recorded', history([at(10, 8), at(10, 18)]), at(10, 6), at(10, 18), at(10, 15)],
  ])('ten hours of work that were nine, or began an hour earlier: %s', (_, tracks, start, end, corrected) => {
    const job = makeJob({ jobStatus: 'COMPLETED', startDate: toText(start), completedDate: toText(end) });
    expect(read(changeDuration(job, tracks, 9 * 3600, now))[1]).toEqual(corrected);
    expect(read(moveStart(job, tracks, addHours(start, -1), now))[1]).toEqual(corrected);
  });

  test('a pause within the day, or a start by mistake days before, moves no end', () => {
    const record = (from: Date, to: Date) =>
      makeJob({ jobStatus: 'COMPLETED', startDate: toText(from), completedDate: toText(to) });
    const forgotToResume = history([at(11, 8), at(11, 9)], [at(11, 15), at(11, 16)]);
    expect(read(changeDuration(record(at(11, 8), at(11, 16)), forgotToResume, 8 * 3600, now))[1]).toEqual(at(11, 16));
    const begunByMistake = history([at(8, 8), at(8, 8)], [at(11, 8), at(11, 12)]);
    const corrected = moveStart(record(at(8, 8), at(11, 12)), begunByMistake, at(11, 8), now);
    expect(read(corrected)).toEqual([at(11, 8), at(11, 12)]);
  });

  test.each<[string, JobTracks, Date, Date]>([
    ['never run: it ends when it began', {}, at(12, 9), at(12, 9)],
    ['run for three hours', history([at(12, 8), at(12, 11)]), at(12, 8), at(12, 11)],
    ['begun before it was recorded', history([at(12, 8), at(12, 9)]), at(12, 6), at(12, 9)],
    [
      'over two days: the field stays closed from the second',
      history([at(11, 8), at(11, 16)], [at(12, 8), at(12, 10)]),
      at(11, 8),
      at(12, 10),
    ],
  ])('completed now, %s', (_, tracks, start, end) => {
    expect(read(getWorkingTimes(makeJob({}), tracks, start, now))).toEqual([start, end]);
  });
});

test.each([
  [{ hours: '1', minutes: '90', seconds: '' }, 9000],
  [{ hours: '1,5', minutes: '0', seconds: '0' }, 5400],
  [{ hours: '-1', minutes: '30', seconds: '-' }, 1800],
  [{ hours: '0', minutes: '0,51', seconds: '0' }, 31],
])('a duration as it is typed: %j', (texts, seconds) => {
  expect(readDuration(texts)).toBe(seconds);
});

test('a duration is offered in its parts', () => {
  expect(splitDuration(3909.6)).toEqual({ hours: '1', minutes: '5', seconds: '9' });
});
