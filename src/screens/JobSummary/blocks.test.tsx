import { expect, test } from 'vitest';
import type { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { getShownBlocks } from './blocks';
import type { Page } from './page';
import { getRights, type Viewer } from './rights';

const FARMER: Viewer = { id: 'farmer', canManageFarm: true, isAdvisor: false };
const CREW: Viewer = { id: 'crew', canManageFarm: false, isAdvisor: false };
const ADVISOR: Viewer = { id: 'advisor', canManageFarm: false, isAdvisor: true };

const WORKER = { assignedAccountId: 'crew' };
const list = (
  jobType: JobTypeEnum,
  jobStatus: JobStatusEnum,
  viewer: Viewer,
  assignedAccount: typeof WORKER | null = WORKER,
): string => {
  const only = (type: JobTypeEnum, value: object) => (jobType === type ? value : null);
  const job = {
    jobType,
    jobStatus,
    author: { id: 'farmer' },
    assignedAccount,
    review: only('SPRAYING', { reviewer: { id: 'advisor' } }),
    treatments: [{}],
    bbchStages: [{}],
    sowPlant: only('SOW_PLANT', {}),
    multiLocationJobType: only('MULTI_LOCATION', {}),
    harvestJobType: only('HARVEST', { countingUnit: 'BOXES' }),
  };
  const rights = getRights(job as never, viewer);
  const page = { job, rights, isDone: jobStatus === 'COMPLETED', stats: {}, author: null } as unknown as Page;
  return getShownBlocks(page)
    .map((group) => group.map(({ name }) => name).join(' '))
    .join(' | ');
};

test.each([
  [
    'SPRAYING',
    'consumption comments | date start stats | weather | fields | verifiedBy completedBy | equipment | causes products growthStages | reviewRequest',
  ],
  [
    'FERTILIZER',
    'consumption comments | date start stats | weather | fields | completedBy | equipment | products growthStages',
  ],
  ['FERTIGATE', 'consumption comments | date start | weather | fields | completedBy | equipment | products'],
  ['HARVEST', 'comments | date start stats | weather | fields | completedBy | countIn | harvestLog'],
  ['SOW_PLANT', 'applicationRates comments | date stats | weather | seeds | fields | sowPlantTreatments | completedBy'],
  ['MULTI_LOCATION', 'comments | date stats | weather | places | completedBy'],
  ['CUSTOM', 'comments | date start stats | weather | fields | completedBy | equipment'],
] as const)('%s, completed, as the farmer reads it', (jobType, blocks) => {
  expect(list(jobType, 'COMPLETED', FARMER)).toBe(blocks);
});

test('others read what concerns them', () => {
  expect(list('SPRAYING', 'NOT_STARTED', CREW)).toBe(
    'consumption comments | date start | assigned | fields | equipment | causes products growthStages',
  );
  expect(list('SPRAYING', 'NOT_STARTED', { ...CREW, id: 'a colleague' })).toBe(
    'consumption | date start | fields | causes products growthStages',
  );
  expect(list('SPRAYING', 'COMPLETED', ADVISOR)).toBe(
    'consumption advisorReview comments | date start stats | weather | fields | causes products growthStages',
  );
  expect(list('HARVEST', 'COMPLETED', ADVISOR)).toBe('date start stats | weather | fields');
  expect(list('SOW_PLANT', 'NOT_STARTED', FARMER)).toBe(
    'applicationRates comments | date | seeds | fields | assigned | sowPlantTreatments',
  );
});

test('a job whose worker has deleted his account can be given to somebody else', () => {
  expect(list('MULTI_LOCATION', 'NOT_STARTED', FARMER, null)).toBe('comments | date | assigned | places');
  expect(list('MULTI_LOCATION', 'NOT_STARTED', CREW, null)).toBe('date | places');
});
