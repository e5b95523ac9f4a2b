import { expect, test } from 'vitest';
import type { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { getRights, type Viewer } from './rights';

const PEOPLE: Record<string, Viewer> = {
  farmer: { id: 'farmer', canManageFarm: true, isAdvisor: false },
  crew: { id: 'crew', canManageFarm: false, isAdvisor: false },
  advisor: { id: 'advisor', canManageFarm: false, isAdvisor: true },
};

type Case = {
  job: `${JobTypeEnum} ${JobStatusEnum}`;
  by?: string;
  for?: string;
  reviewer?: string;
  circumstances?: Parameters<typeof getRights>[2];
};

const FREE = { editability: { canEdit: true, canDelete: true } };

/** What each of them can do, in the order of the rights */
const judge = (viewer: string, { job, by = 'farmer', for: assignee = 'crew', reviewer, circumstances }: Case) => {
  const [jobType, jobStatus] = job.split(' ') as [JobTypeEnum, JobStatusEnum];
  const people = {
    author: { id: by },
    assignedAccount: { assignedAccountId: assignee },
    review: { reviewer: { id: reviewer } },
  };
  const rights = getRights({ jobType, jobStatus, ...people } as never, PEOPLE[viewer], circumstances);
  return Object.entries(rights)
    .filter(([name, isGiven]) => name.startsWith('can') && name !== 'canManageFarm' && isGiven)
    .map(([name]) => name.slice(3))
    .join(' ');
};

const ALL = 'SeeComments Edit EditDates Duplicate Delete';

test.each<[string, Case, string]>([
  ['farmer', { job: 'SPRAYING NOT_STARTED' }, `${ALL} Act`],
  ['farmer', { job: 'SPRAYING IN_PROGRESS' }, 'SeeComments Edit EditDates Duplicate Act'],
  ['farmer', { job: 'SPRAYING COMPLETED' }, ALL],
  ['farmer', { job: 'SPRAYING CANCELED' }, 'SeeComments Edit EditDates Duplicate'],
  ['farmer', { job: 'SPRAYING DRAFT', by: 'advisor' }, 'SeeComments Act'],
  // His own visit to the farm
  ['farmer', { job: 'CUSTOM NOT_STARTED', by: 'advisor', circumstances: { isAuthorAdvisor: true } }, 'SeeComments Act'],
  // What was sown is the field by now. It can be dated anew as long as nothing else has followed.
  ['farmer', { job: 'SOW_PLANT NOT_STARTED' }, 'SeeComments Edit EditDates Delete Act'],
  ['farmer', { job: 'SOW_PLANT COMPLETED' }, 'SeeComments'],
  ['farmer', { job: 'SOW_PLANT COMPLETED', circumstances: FREE }, 'SeeComments EditDates Delete'],
  ['crew', { job: 'SPRAYING NOT_STARTED' }, 'SeeComments Act'],
  ['crew', { job: 'SPRAYING NOT_STARTED', for: 'farmer' }, 'Act'],
  ['crew', { job: 'SPRAYING COMPLETED' }, 'SeeComments'],
  ['advisor', { job: 'SPRAYING DRAFT', by: 'advisor' }, 'SeeComments'],
  ['advisor', { job: 'SPRAYING COMPLETED', reviewer: 'advisor' }, 'SeeComments'],
  ['advisor', { job: 'SPRAYING COMPLETED' }, ''],
  ['advisor', { job: 'CUSTOM NOT_STARTED', by: 'advisor', for: 'advisor' }, 'SeeComments EditDates Duplicate Act'],
  ['advisor', { job: 'CUSTOM NOT_STARTED', by: 'advisor' }, 'SeeComments'],
  ['advisor', { job: 'MULTI_LOCATION NOT_STARTED', for: 'advisor' }, 'SeeComments Act'],
])('the %s, with %j: %s', (viewer, job, expected) => {
  expect(judge(viewer, job)).toBe(expected);
});
