import { expect, test } from 'vitest';
import type { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { dateFromApiFormat, dateToApiFormat } from '@/lib/dates';
import { getIsJobOverdue, getJobDueDate, getRenderedJobStatus, type JudgedJob } from './status';

const NOON = new Date(2026, 4, 13, 12);
const advisorsOwn = { id: 'advisor' };
const job = (jobStatus: JobStatusEnum, jobType: JobTypeEnum, more: Partial<JudgedJob> = {}): JudgedJob => ({
  jobStatus,
  jobType,
  createdAt: '2026-05-01T08:00:00',
  completedDate: null,
  dueDate: '2026-05-13',
  ...more,
});

test.each<[JudgedJob, farmer: string, advisor: string]>([
  [job('COMPLETED', 'SPRAYING', { dueDate: '2026-04-01' }), 'COMPLETED', 'COMPLETED'],
  [job('IN_PROGRESS', 'HARVEST', { dueDate: '2026-04-01' }), 'IN_PROGRESS', 'IN_PROGRESS'],
  [job('CANCELED', 'SPRAYING'), 'DECLINED', 'DECLINED'],
  [job('DRAFT', 'SPRAYING'), 'RECOMMENDED', 'RECOMMENDED'],
  [job('DRAFT', 'MULTI_LOCATION'), 'DRAFT', 'DRAFT'],
  [job('NOT_STARTED', 'SPRAYING', { author: advisorsOwn, dueDate: '2026-04-01' }), 'OVERDUE', 'ACCEPTED'],
  [job('NOT_STARTED', 'SPRAYING'), 'TODO', 'TODO'],
  [job('NOT_STARTED', 'CUSTOM', { author: advisorsOwn }), 'TODO', 'TODO'],
  [job('NOT_STARTED', 'MULTI_LOCATION', { author: advisorsOwn, dueDate: '2026-05-12' }), 'OVERDUE', 'OVERDUE'],
  [job('PAUSED', 'SOW_PLANT', { dueDate: '2026-05-12' }), 'OVERDUE', 'OVERDUE'],
])('what people are told of %o', (judged, farmer, advisor) => {
  expect(getRenderedJobStatus(judged, 'farmer', 'FARMER', NOON)).toBe(farmer);
  expect(getRenderedJobStatus(judged, 'advisor', 'ADVISOR', NOON)).toBe(advisor);
});

test('a job is late from midnight on, wherever the device is', () => {
  const due = job('NOT_STARTED', 'SPRAYING');
  expect(getIsJobOverdue(due, new Date(2026, 4, 13, 23, 59, 59))).toBe(false);
  expect(getIsJobOverdue(due, new Date(2026, 4, 14))).toBe(true);
});

test('without a due day the day of its creation counts, and a day of completion before both', () => {
  const createdAt = dateToApiFormat(new Date(2026, 4, 13, 0, 30));
  expect(getIsJobOverdue(job('NOT_STARTED', 'CUSTOM', { dueDate: null, createdAt }), NOON)).toBe(false);
  const completedDate = '2026-05-02T21:30:00';
  expect(getJobDueDate(job('COMPLETED', 'CUSTOM', { completedDate }))).toEqual(dateFromApiFormat(completedDate));
});
