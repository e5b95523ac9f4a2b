import { expect, test } from 'vitest';
import { JobStatusEnum, type JobTypeEnum } from '@/core/schema/enums';
import { dateToApiFormat } from '@/lib/dates';
import {
  getDefaultJobsFilterValues,
  getEmptyJobsFilterValues,
  getJobFilterBy,
  getJobStatusOptions,
  getStatsFilterValues,
  isFilterValuesEqual,
  type JobsFilterValues,
  jobStatusesOptionsToState,
  jobStatusesStateToOptions,
} from './filters';
import type { JudgedJob } from './status';

const NOON = new Date(2026, 4, 13, 12); // a Wednesday
const farmer = { relation: 'FARMER', currentUserId: 'farmer', currentDate: NOON } as const;
const advisor = { relation: 'ADVISOR', currentUserId: 'advisor', currentDate: NOON } as const;
const askFor = (filterValues: Partial<JobsFilterValues>, reader: typeof farmer | typeof advisor = farmer) =>
  getJobFilterBy({ ...reader, filterValues: { ...getEmptyJobsFilterValues(), ...filterValues } });

const all = { jobStatuses: Object.values(JobStatusEnum) };
const UUID = '0f8fad5b-d9cb-469f-a165-70867728950e';

test.each<[Partial<JobsFilterValues>, object]>([
  [{}, all],
  [getDefaultJobsFilterValues(), { jobStatuses: ['IN_PROGRESS', 'NOT_STARTED'] }],
  [{ jobStatuses: ['DECLINED', 'DRAFT'] }, { jobStatuses: ['CANCELED', 'DRAFT'] }],
  [{ jobType: 'predefined-SOW_PLANT' }, { ...all, jobTypes: ['SOW_PLANT'] }],
  [{ jobType: 'predefined-IRRIGATE_FERTIGATE' }, { ...all, jobTypes: ['IRRIGATE_FERTIGATE', 'FERTIGATE'] }],
  [{ jobType: `custom-${UUID}` }, { ...all, customJobTypeIds: [UUID] }],
  [
    { jobType: 'exclude-SOW_PLANT' },
    {
      ...all,
      jobTypes: [
        'SPRAYING',
        'FERTILIZER',
        'IRRIGATE_FERTIGATE',
        'FERTIGATE',
        'HARVEST',
        'MULTI_LOCATION',
        'CUSTOM',
      ] satisfies JobTypeEnum[],
    },
  ],
  [
    { categoryIds: 'apple', variety: 'Gala', cause: 'Aphids', product: '7', assignedAccount: '10', field: 'f' },
    {
      ...all,
      fieldCategoryIds: ['apple'],
      fieldVarieties: ['Gala'],
      causes: ['Aphids'],
      productIds: ['7'],
      assignedAccountIds: ['10'],
      fieldIds: ['f'],
    },
  ],
])('%o asks the server for %o', (filterValues, filterBy) => expect(askFor(filterValues).filterBy).toEqual(filterBy));

test('an advisor looks for the reviews that he was asked for, the farm for all', () => {
  expect(askFor({ review: 'APPROVED' }).filterBy.review).toEqual({ reviewerId: null, statuses: ['APPROVED'] });
  expect(askFor({ review: 'APPROVED' }, advisor).filterBy.review?.reviewerId).toBe('advisor');
});

const job = (jobStatus: JobStatusEnum, dueDate: string, authorId = 'farmer', jobType: JobTypeEnum = 'SPRAYING') =>
  ({ jobStatus, jobType, dueDate, createdAt: '2026-05-01T08:00:00', author: { id: authorId } }) as JudgedJob;

test.each<[string, Partial<JobsFilterValues>, JudgedJob, forFarmer: boolean, forAdvisor: boolean]>([
  [
    'what the farm accepted is not to be done by the advisor',
    getDefaultJobsFilterValues(),
    job('NOT_STARTED', '2026-05-13', 'advisor'),
    true,
    false,
  ],
  ['late jobs are no jobs of today', { jobStatuses: ['TODO'] }, job('NOT_STARTED', '2026-05-12'), false, false],
  ['late jobs', { jobStatuses: ['OVERDUE'] }, job('NOT_STARTED', '2026-05-12'), true, true],
  ['recommendations are no drafts', { jobStatuses: ['DRAFT'] }, job('DRAFT', '2026-05-13'), false, false],
  [
    'drafts are no recommendations',
    { jobStatuses: ['RECOMMENDED'] },
    job('DRAFT', '2026-05-13', 'farmer', 'MULTI_LOCATION'),
    false,
    false,
  ],
  ['a declined job shows to the advisor who wrote it', {}, job('CANCELED', '2026-05-13', 'advisor'), false, true],
  ['a job declined by others shows to nobody', {}, job('CANCELED', '2026-05-13', 'farmer'), false, false],
  ['a paused job shows where all do', {}, job('PAUSED', '2026-05-13'), true, true],
])('%s', (_, filterValues, judged, forFarmer, forAdvisor) => {
  expect(askFor(filterValues).renderFilterFunction(judged)).toBe(forFarmer);
  expect(askFor(filterValues, advisor).renderFilterFunction(judged)).toBe(forAdvisor);
});

test('what is to be done is one option, late or not', () => {
  expect(jobStatusesStateToOptions(['TODO', 'IN_PROGRESS', 'OVERDUE'])).toEqual(['IN_PROGRESS', 'TODO_AND_OVERDUE']);
  expect(jobStatusesOptionsToState(['COMPLETED', 'TODO_AND_OVERDUE', 'x'])).toEqual(['COMPLETED', 'OVERDUE', 'TODO']);
  expect(getJobStatusOptions(false)).toEqual(['COMPLETED', 'IN_PROGRESS', 'DRAFT', 'RECOMMENDED', 'TODO_AND_OVERDUE']);
  expect(getJobStatusOptions(true)).toHaveLength(7);
});

const at = (hour: number) => dateToApiFormat(new Date(2026, 4, 13, hour));

test.each<[Partial<JobsFilterValues>, Partial<JobsFilterValues>, boolean]>([
  [{ jobStatuses: ['TODO', 'OVERDUE'] }, { jobStatuses: ['OVERDUE', 'TODO'] }, true],
  [{ jobStatuses: ['TODO'] }, { jobStatuses: ['TODO', 'OVERDUE'] }, false],
  [{ field: undefined }, {}, true],
  [{ field: 'f' }, {}, false],
  [{ completedDateFrom: at(8) }, { completedDateFrom: at(16) }, true],
  [{ dateFrom: '2026-05-13' }, { dateFrom: '2026-05-14' }, false],
])('%o and %o are the same choice: %s', (first, second, isSame) => {
  const empty = getEmptyJobsFilterValues();
  expect(isFilterValuesEqual({ ...empty, ...first }, { ...empty, ...second })).toBe(isSame);
});

test('the figures count from local midnight to the last second of a day', () => {
  const presets = getStatsFilterValues(NOON, { dateFrom: '2025-07-01', dateTo: '2026-06-30' });
  expect(askFor(presets.TODAY!).filterBy).toMatchObject({ dueDateFrom: '2026-05-13', dueDateTo: '2026-05-13' });
  expect(presets.CURRENT_WEEK?.completedDateFrom).toMatch(/^2026-05-11T00:00:00/);
  expect(presets.CURRENT_WEEK?.completedDateTo).toMatch(/^2026-05-13T23:59:59/);
  expect(presets.CURRENT_SEASON?.completedDateFrom).toMatch(/^2025-07-01T00:00:00/);
  expect(presets.CURRENT_SEASON?.completedDateTo).toMatch(/^2026-06-30T23:59:59/);
});
