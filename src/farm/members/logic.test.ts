import { expect, test } from 'vitest';
import { getPickableMembers, getValidMembers, type LocationMember } from './logic';

test('advisors cannot be chosen for work, and the owner is listed once though he is his own crew too', () => {
  const members = [
    ['9', 'DRIVER'],
    ['10', 'FARMER'],
    ['10', 'DRIVER'],
    ['11', 'ADVISOR'],
  ].map(([id, accountRole]) => ({ account: { id }, accountRole }) as LocationMember);
  expect(getPickableMembers(members)).toEqual([members[1], members[0]]);
});

test('people who have not joined are left out, and so is the owner as his own crew', () => {
  const member = (id: string, accountRole: string, isPending = false) =>
    ({ account: { id, isPending }, accountRole }) as LocationMember;
  const [owner, advisor] = [member('x', 'FARMER'), member('z', 'ADVISOR')];
  expect(getValidMembers([member('x', 'DRIVER'), owner, member('y', 'DRIVER', true), advisor])).toEqual([
    owner,
    advisor,
  ]);
});
