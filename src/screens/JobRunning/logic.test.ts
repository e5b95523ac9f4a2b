import { expect, test } from 'vitest';
import type { JobRun } from '@/farm/jobRun/store';
import { addPoints, NO_STATS } from '@/farm/jobRun/stats';
import type { Job } from '@/farm/jobs/data';
import { getCurrentSpeed, getMeanSpeed, getRunButtons, getRunStatus } from './logic';

const NORTH_KM = 1 / 111.195; // degrees of latitude
/** A point every two seconds, that many metres apart */
const drive = (metres: readonly number[], startSecond = 0) => {
  let latitude = 60;
  return [0, ...metres].map((step, index) => {
    latitude += (step / 1000) * NORTH_KM;
    return { time: (startSecond + 2 * index) * 1000, latitude, longitude: 10 };
  });
};
const steps = (length: number, metres: number) => Array.from({ length }, () => metres);

test.each([
  ['two points say nothing', [5], 0],
  ['5 m in 2 s', [5, 5], 9],
  ['what lies further back than ten points no longer counts', [...steps(50, 20), ...steps(9, 5)], 9],
])('present speed: %s', (_, metres, kmPerHour) => {
  expect(getCurrentSpeed(drive(metres))).toBeCloseTo(kmPerHour, 1);
});

test('the mean speed leaves out the pause between two stretches', () => {
  const stretch = drive(steps(10, 5));
  const stats = addPoints({ ...NO_STATS, tracks: [stretch], trackedDistance: 0.05 }, drive(steps(10, 10), 3600));
  expect(getMeanSpeed(stats)).toBeCloseTo(13.5, 1);
  expect(getMeanSpeed(NO_STATS)).toBe(0);
});

const assignedAccount = { assignedAccountId: '5' };
const makeJob = (job: object = {}) =>
  ({ jobType: 'SPRAYING', jobStatus: 'IN_PROGRESS', assignedAccount, ...job }) as unknown as Job;
const makeRun = (status: string) => ({ id: '1', status }) as JobRun;
const withPlaces = (...completed: boolean[]) =>
  makeJob({
    jobType: 'MULTI_LOCATION',
    multiLocationJobType: { jobPoints: completed.map((done) => ({ completed: done })) },
  });

test.each([
  ['not known yet', makeJob(), undefined, true, []],
  ['no run', makeJob({ jobStatus: 'NOT_STARTED' }), null, true, ['start']],
  ['a run that a lost answer has left behind', makeJob(), makeRun('NEW'), true, ['start']],
  ['running', makeJob(), makeRun('RUNNING'), true, ['pause']],
  ['paused', makeJob(), makeRun('PAUSED'), true, ['resume', 'finish']],
  ['paused, places are left', withPlaces(true, true, false), makeRun('PAUSED'), true, ['resume', 'save']],
  ['paused, all places are done', withPlaces(true, true), makeRun('PAUSED'), true, ['resume', 'finish']],
  ['somebody has completed it meanwhile', makeJob({ jobStatus: 'COMPLETED' }), null, true, []],
  ['looking on', makeJob(), null, false, ['update']],
  ['running, and it was given to somebody else', makeJob(), makeRun('RUNNING'), false, ['pause']],
  ['looking on, and it is done', makeJob({ jobStatus: 'COMPLETED' }), null, false, []],
  ['nobody does it', makeJob({ assignedAccount: null }), null, false, []],
])('buttons: %s', (_, job, run, isAssignee, buttons) => {
  expect(getRunButtons(job, run, isAssignee)).toEqual(buttons);
});

test.each([
  [makeJob(), 'RUNNING', true, true, undefined],
  [makeJob(), 'RUNNING', true, false, 'runningForeground'],
  [makeJob({ jobType: 'HARVEST' }), 'RUNNING', true, false, undefined],
  [makeJob(), 'PAUSED', true, false, 'paused'],
  [makeJob({ jobStatus: 'NOT_STARTED' }), '', false, false, 'crew.notStarted'],
  [makeJob({ jobStatus: 'PAUSED' }), '', false, false, 'crew.notStarted'],
  [makeJob(), 'PAUSED', false, false, 'crew.active'],
  [makeJob({ jobStatus: 'COMPLETED' }), '', false, false, 'crew.completed'],
  [makeJob({ jobStatus: 'COMPLETED', completedById: '9' }), 'RUNNING', true, true, 'completedByOther'],
  [makeJob({ jobStatus: 'COMPLETED', completedById: '9' }), '', true, true, 'completedByOther'],
  [makeJob({ jobStatus: 'COMPLETED', completedById: '5' }), '', true, true, 'crew.completed'],
  [makeJob({ jobStatus: 'COMPLETED' }), 'COMPLETED', true, true, 'crew.completed'],
  [makeJob({ assignedAccount: null }), '', false, false, undefined],
])('over the map of %j, run %s, assignee %s, background %s: %s', (job, status, isAssignee, background, text) => {
  const run = status ? makeRun(status) : null;
  expect(getRunStatus(job, { userId: '5', isAssignee, run, canTrackInBackground: background })).toBe(text);
});
