import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { MEMBERS } from '../../../backend/access';
import { JOBS } from '../../../backend/features/jobs/records';
import { ACCOUNTS } from '../../../backend/features/people/accounts';
import { useLocation } from '@/core/currentFarm';
import { expectFresh } from '@/core/testing/expectFresh';
import { openHook } from '@/core/testing/openFarm';
import { useJobsList } from '../jobs/lists';
import { useDeactivateMember, useHasMembers, useLocationMembers, useRegisteredMembers } from './data';
import { listPeople } from './logic';
import { useChangeRole } from './roleChanges';

test.each([
  ['farmer', 4, 4, true],
  ['advisor', 0, 4, undefined],
  ['crew', 0, 0, undefined],
])('what the %s sees of the members', async (person, managed, registered, hasMembers) => {
  const { result } = await openHook(
    () => ({
      managed: useLocationMembers().data?.members ?? [],
      registered: useRegisteredMembers(),
      hasMembers: useHasMembers(),
    }),
    person,
  );
  await waitFor(() => expect(result.current.registered).toHaveLength(registered));
  await waitFor(() => expect(result.current.managed).toHaveLength(managed));
  expect(result.current.hasMembers).toBe(hasMembers);
});

test('a manager who also advises is offered once to those who filter by people', async () => {
  const { result, store, client } = await openHook(() => ({ people: useRegisteredMembers() }));
  await waitFor(() => expect(result.current.people).toHaveLength(4));
  const { farmId, accountId } = store.first(MEMBERS, { role: 'MANAGER' })!;
  store.add(MEMBERS, { farmId, accountId, role: 'ADVISOR' });
  await act(() => client.refetchQueries({ include: 'active' }));
  expect(result.current.people.map(({ roles }) => roles.join())).toContain('MANAGER,ADVISOR');
  expect(result.current.people).toHaveLength(4);
});

async function openMembers() {
  const farm = await openHook(() => ({
    farm: useLocation(),
    members: listPeople(useLocationMembers().data?.members ?? []),
    changeRole: useChangeRole(),
  }));
  const { result, store } = farm;
  await waitFor(() => expect(result.current.members).toHaveLength(4));
  const piotr = result.current.members.find(({ account }) => account.firstName === 'Piotr')!;
  const getRole = () => result.current.members.find(({ account }) => account.id === piotr.account.id)?.roles.join();
  const getStored = () => store.first(MEMBERS, { farmId: result.current.farm.id, accountId: piotr.account.id });
  return { ...farm, piotr, getRole, getStored };
}

test('a member takes on another role; an advisor starts with all crops of the farm', async () => {
  const { result, piotr, getRole, getStored, client } = await openMembers();
  await act(() => result.current.changeRole(piotr, 'MANAGER'));
  await waitFor(() => expect([getRole(), getStored()?.role]).toEqual(['MANAGER', 'MANAGER']));
  // To whoever still sees the role before
  await expect(act(() => result.current.changeRole(piotr, 'ADVISOR'))).rejects.toThrow('recordHasChanged');
  await act(() => result.current.changeRole({ ...piotr, roles: ['MANAGER'] }, 'ADVISOR'));
  await expectFresh(client);
  expect(getRole()).toBe('ADVISOR');
  expect(new Set(getStored()?.categoryIds).size).toBeGreaterThan(1);
});

test('who could not be invited anew keeps the role that he has', async () => {
  const { result, piotr, getRole, getStored } = await openMembers();
  const held = getStored();
  const withoutAddress = { ...piotr, account: { ...piotr.account, email: 'nobody' } };
  await expect(act(() => result.current.changeRole(withoutAddress, 'MANAGER'))).rejects.toThrow('e-mail address');
  expect([getStored(), getRole()]).toEqual([held, 'DRIVER']);
});

test('whom a colleague has taken from the farm meanwhile no new role brings back', async () => {
  const { result, piotr, getStored, store } = await openMembers();
  store.remove(MEMBERS, getStored()!.id);
  await expect(act(() => result.current.changeRole(piotr, 'MANAGER'))).rejects.toThrow('recordIsGone');
  expect(getStored()).toBeUndefined();
});

test('whoever leaves the farm leaves his open jobs to others, also on a list that is open', async () => {
  const { result, store, client } = await openHook(() => ({
    jobs: useJobsList({ jobStatuses: ['NOT_STARTED'] }),
    remove: useDeactivateMember(),
  }));
  await waitFor(() => expect(result.current.jobs.rows.length).toBeGreaterThan(0));
  const { id: accountId } = store.first(ACCOUNTS, { firstName: 'Piotr' })!;
  store.change(JOBS, result.current.jobs.rows[0].id, { assignedAccountId: accountId });
  await act(() => result.current.jobs.refresh());
  await act(() => result.current.remove({ accountId }));
  await expectFresh(client);
});
