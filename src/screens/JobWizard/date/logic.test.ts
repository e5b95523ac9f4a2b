import { expect, test } from 'vitest';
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
