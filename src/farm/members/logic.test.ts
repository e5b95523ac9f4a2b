import { expect, test } from 'vitest';
import { getPickableMembers, getValidMembers, listPeople, type LocationMember, splitName } from './logic';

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

test('somebody with two roles is listed once, with both, and with the crops that he sees as an advisor', () => {
  const categories = [{ id: 'apple' }];
  const members = [
    { account: { id: '9' }, accountRole: 'DRIVER' },
    { account: { id: '10' }, accountRole: 'DRIVER', categories: null },
    { account: { id: '10' }, accountRole: 'ADVISOR', categories },
  ] as LocationMember[];
  expect(listPeople(members)).toMatchObject([
    { account: { id: '10' }, roles: ['ADVISOR', 'DRIVER'], categories },
    { account: { id: '9' }, roles: ['DRIVER'] },
  ]);
});

test.each([
  ['', '', undefined],
  ['Nora', 'Nora', undefined],
  ['Nora Berg', 'Nora', 'Berg'],
  [' Anne  Marie Berg ', 'Anne Marie', 'Berg'],
])('the last word of "%s" is the last name', (name, firstName, lastName) => {
  expect(splitName(name)).toEqual({ firstName, lastName });
});
