import { expect, test } from 'vitest';
import { listAssignees } from './assignees';
import type { LocationMember } from './logic';

const make = (id: string, accountRole: string, firstName: string | null, isPending = false) =>
  ({
    accountRole,
    account: { id, firstName, lastName: firstName && 'Berg', email: `${id}@farm`, isPending },
  }) as LocationMember;

test('everybody who may do the job is listed once: the user first, invited people last', () => {
  const members = [
    make('zoe', 'DRIVER', 'Zoe'),
    make('inv2', 'DRIVER', null, true),
    make('inv1', 'DRIVER', null, true),
    make('me', 'FARMER', 'Ola'),
    make('me', 'DRIVER', 'Ola'),
    make('ann', 'MANAGER', 'Ann'),
    make('adv', 'ADVISOR', 'Bo'),
  ];
  const list = (jobType: 'SPRAYING' | 'CUSTOM') =>
    listAssignees(members, jobType, members[3].account).map(({ id }) => id);
  expect(list('SPRAYING')).toEqual(['me', 'ann', 'zoe', 'inv1', 'inv2']);
  expect(list('CUSTOM')).toEqual(['me', 'ann', 'adv', 'zoe', 'inv1', 'inv2']);
  expect(listAssignees(undefined, 'CUSTOM', members[6].account)).toMatchObject([{ id: 'adv', isPending: false }]);
});
