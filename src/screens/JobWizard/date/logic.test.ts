import { expect, test } from 'vitest';
import { getMinDateForSowPlant } from '@/farm/jobs/sowPlantDates';
import { dateToApiFormat } from '@/lib/dates';
import { getStartOfWork } from './logic';

const now = new Date(2026, 4, 12, 14, 30);

test.each([
  ['SPRAYING', '2026-05-12', now],
  ['SPRAYING', '2026-05-11', new Date(2026, 4, 11)],
  ['SPRAYING', '2026-05-13', undefined],
  ['SOW_PLANT', '2026-05-11', undefined],
  ['MULTI_LOCATION', '2026-05-12', undefined],
] as const)('%s on %s began at %s', (jobType, day, start) => {
  expect(getStartOfWork(jobType, day, now)).toBe(start && dateToApiFormat(start));
});

test('a field is sown the day after the last work on it at the earliest, by the clock of the device', () => {
  const lateWork = dateToApiFormat(new Date(2026, 2, 10, 23, 30));
  const jobs = [
    { jobStatus: 'DRAFT' as const, completedDate: null },
    { jobStatus: 'COMPLETED' as const, completedDate: lateWork },
  ];
  expect(getMinDateForSowPlant(jobs)).toBe('2026-03-11');
  expect(getMinDateForSowPlant(jobs.slice(0, 1))).toBeUndefined();
});
