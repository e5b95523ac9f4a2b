import { expect, test } from 'vitest';
import { getPickableMembers, type LocationMember } from './logic';

test('advisors cannot be chosen for work, and the owner is listed once though he is his own crew too', () => {
  const members = [
    ['9', 'DRIVER'],
    ['10', 'FARMER'],
    ['10', 'DRIVER'],
    ['11', 'ADVISOR'],
  ].map(([id, accountRole]) => ({ account: { id }, accountRole }) as LocationMember);
  expect(getPickableMembers(members)).toEqual([members[1], members[0]]);
});
