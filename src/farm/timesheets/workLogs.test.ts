import { expect, test } from 'vitest';
import { JobTypeEnum } from '@/core/schema/enums';
import {
  equalizeWorkLogsDuration,
  getFirstWorkLogs,
  makeWorkLogOptions,
  type SavedWorkLog,
  shareTime,
  toggleWorkLog,
  type WorkLogJob,
} from './workLogs';

const job = (id: string, jobType: JobTypeEnum, minutes: number, custom?: string): WorkLogJob => ({
  id,
  jobType,
  customJobType: custom ? { id: custom, name: custom } : null,
  minutes,
  fieldIds: [`field of ${id}`],
});
const customJobTypes = ['Sonstiges', 'Pruning', 'Mowing'].map((name) => ({ id: name, name }));
const makeOptions = (jobs: WorkLogJob[] = [], saved?: SavedWorkLog[], chosenIds?: string[]) =>
  makeWorkLogOptions({
    jobs,
    saved,
    chosenIds,
    customJobTypes,
    getWorkTypeName: (name) => name,
    getJobTypeName: (type) => type,
  });
const idsOf = (options: { internalId: string }[]) => options.map(({ internalId }) => internalId);

test('hours can be spent on the jobs of the day, and on whatever these do not stand for', () => {
  expect(idsOf(makeOptions())).toEqual([
    'other',
    'predefined-job-type-SPRAYING',
    'predefined-job-type-FERTILIZER',
    'predefined-job-type-IRRIGATE_FERTIGATE',
    'predefined-job-type-HARVEST',
    'predefined-job-type-MULTI_LOCATION',
    'custom-job-type-Mowing',
    'custom-job-type-Pruning',
  ]);
  const jobs = [job('1', JobTypeEnum.Harvest, 90), job('2', JobTypeEnum.Custom, 30, 'Mowing')];
  const left = idsOf(makeOptions(jobs));
  expect(left.slice(0, 3)).toEqual(['job-1', 'job-2', 'other']);
  expect(left).not.toContain('predefined-job-type-HARVEST');
  expect(left).not.toContain('custom-job-type-Mowing');

  const chosen = ['predefined-job-type-HARVEST', 'custom-job-type-Mowing'];
  expect(idsOf(makeOptions(jobs, undefined, chosen))).toEqual(expect.arrayContaining([...chosen, 'job-1', 'job-2']));
});

test.each([
  [[100, 100, 100], 200, [66, 67, 67]],
  [[50, 30, 20], 45, [22, 14, 9]],
  [[50, 30], 80, [50, 30]],
  [[50, 30], 0, [0, 0]],
  [[], 10, []],
])('%j minutes into %i', (minutes, total, fitted) => {
  const logs = equalizeWorkLogsDuration(
    minutes.map((duration) => ({ duration })),
    total,
  );
  expect(logs.map(({ duration }) => duration)).toEqual(fitted);
});

const SPRAY = job('1', JobTypeEnum.Spraying, 90);

test.each([
  ['the day itself', [SPRAY], undefined, 480, { 'job-1': 90, other: 390 }],
  ['a short day', [SPRAY], undefined, 60, { 'job-1': 60, other: 0 }],
  ['no jobs', [], undefined, 480, { other: 480 }],
  ['shares', [], ['other', 'custom-job-type-Mowing', 'predefined-job-type-HARVEST'], 10, 3],
  ['the rest', [SPRAY], ['job-1', 'custom-job-type-Mowing'], 480, { 'job-1': 90, 'custom-job-type-Mowing': 390 }],
])('minutes: %s', (_, jobs, ids, total, expected) => {
  const options = makeOptions(jobs);
  const { entries } = shareTime(options, ids ?? getFirstWorkLogs(options), total);
  const minutes = Object.fromEntries(entries.map(({ internalId, duration }) => [internalId, duration]));
  if (typeof expected === 'number') expect(Object.values(minutes)).toEqual(ids!.map(() => expected));
  else expect(minutes).toEqual(expected);
});

test('"Other" gives way once, the rest always belongs to something, and jobs alone bring "Other" along', () => {
  const options = makeOptions([SPRAY]);
  const [mowing, harvest] = ['custom-job-type-Mowing', 'predefined-job-type-HARVEST'];
  const press = (choice: Parameters<typeof toggleWorkLog>[1], ...ids: string[]) =>
    ids.reduce((held, id) => toggleWorkLog(options, held, id), choice);
  const first = { ids: getFirstWorkLogs(options) };
  expect(press(first, mowing).ids).toEqual(['job-1', mowing]);
  expect(press(first, mowing, 'other').ids).toEqual(['job-1', mowing, 'other']);
  expect(press(first, mowing, harvest, mowing).ids).toEqual(['job-1', harvest]);
  expect(press(first, 'other').ids).toEqual(['job-1', 'other']);
  expect(press({ ids: [] }, 'job-1').ids).toEqual(['job-1', 'other']);
});

test('stored work finds its option in any language, and keeps one of its own where there is none any more', () => {
  const stored = [
    ['Pflanzenschutz', 60, null],
    ['Scything', 100, null],
    ['Harvest', 80, 'deleted job'],
    ['Inne', 240, null],
  ] as const;
  const saved = stored.map(([workType, duration, jobId]) => ({ workType, duration, jobId }));
  const options = makeOptions([], saved);
  const ids = getFirstWorkLogs(options, saved);
  expect(ids).toEqual(['predefined-job-type-SPRAYING', 'saved-Scything', 'job-deleted job', 'other']);
  expect(shareTime(options, ids, 480).entries).toMatchObject([
    { workType: 'Scything', duration: 100 },
    { workType: 'Harvest', duration: 80, jobId: 'deleted job' },
    { workType: 'Other', duration: 150 },
    { workType: 'Spray', duration: 150 },
  ]);
});

test('a stored job stays chosen, with its minutes, where hours are corrected to some in which it did not run', () => {
  const saved = [{ workType: 'Spray', duration: 90, jobId: SPRAY.id }];
  const options = makeOptions([SPRAY], saved);
  const chosen = toggleWorkLog(options, { ids: getFirstWorkLogs(options, saved) }, 'custom-job-type-Mowing');
  expect(shareTime(makeOptions([], saved), chosen.ids, 480).entries).toMatchObject([
    { jobId: SPRAY.id, duration: 90 },
    { workType: 'Mowing', duration: 390 },
  ]);
});
