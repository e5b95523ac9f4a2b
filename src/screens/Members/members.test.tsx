import { fireEvent, screen, waitFor } from '@testing-library/react';
import { print } from 'graphql';
import { expect, test, vi } from 'vitest';
import { MEMBERS } from '../../../backend/access';
import { FARMS } from '../../../backend/features/farms';
import { categoryId } from '../../../backend/features/fields/categories';
import { FIELDS } from '../../../backend/features/fields/fields';
import { ACCOUNTS } from '../../../backend/features/people/accounts';
import { MAILS } from '../../../backend/outbox';
import type { Store } from '../../../backend/store/store';
import { openBackend } from '../../../backend/testing/openBackend';
import { expectFresh } from '@/core/testing/expectFresh';
import { openScreen } from '@/core/testing/openScreen';
import { GET_LOCATION_MEMBERS } from '@/farm/members/documents';
import { listPeople } from '@/farm/members/logic';
import { click, isGrey, press } from '@/lib/testing/press';
import { EditMemberScreen } from './details/EditMemberScreen';
import { CompleteMemberInvitationScreen } from './invitation/CompleteMemberInvitationScreen';
import { ManageMembersScreen } from './list/ManageMembersScreen';

const accountOf = (store: Store, person: string) => store.first(ACCOUNTS, { email: `${person}@tillora.example` })!;
const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

const openMenu = async (name: RegExp) => {
  const row = screen.getByText(name).closest('[class]')!.parentElement!.parentElement!;
  const getButton = () => row.querySelector('[aria-label="More"]')!;
  await waitFor(() => expect(isGrey(getButton())).toBe(false)); // the change before has ended
  click(getButton());
};

test('a member with two roles has one row, gets another role, and leaves the farm', async () => {
  const { store, client } = openScreen(ManageMembersScreen);
  const farmId = store.find(FARMS)[0].id;
  const { id: accountId } = accountOf(store, 'crew');
  store.add(MEMBERS, { farmId, accountId, role: 'MANAGER' });
  await screen.findByText(/Manager, Crew — crew@/);
  expect(screen.getAllByText(/Piotr Nowak/)).toHaveLength(1);
  screen.getByText('Ingrid Solberg (you)');

  await openMenu(/Piotr Nowak/);
  await press('Change to Crew');
  await screen.findByText(/^Crew — crew@/);
  expect(store.find(MEMBERS, { farmId, accountId })).toMatchObject([{ role: 'DRIVER' }]);

  await openMenu(/Piotr Nowak/);
  await press('Deactivate account');
  await press('Deactivate');
  await waitFor(() => expect(screen.queryByText(/Piotr Nowak/)).toBeNull());
  expect(store.find(MEMBERS, { farmId, accountId })).toEqual([]);
  await expectFresh(client);
});

test('an advisor is invited once, though he is sent for twice on a bad line, and sees the crops that are left ticked', async () => {
  const onDone = vi.fn();
  const { store, line } = openScreen(CompleteMemberInvitationScreen, { memberType: 'ADVISOR', onDone });
  await screen.findByRole('checkbox', { name: 'All' });
  fireEvent.click(screen.getByRole('checkbox', { name: /Plum/ }));
  type('Name', 'Anne Marie Berg');
  type('E-mail', ' Anne@berg.example ');
  line.losesAnswers = true;
  await press('Send');
  await press('OK');
  line.losesAnswers = false;
  await press('Send');
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  const [account] = store.find(ACCOUNTS, { email: 'anne@berg.example' });
  expect(account).toMatchObject({ firstName: 'Anne Marie', lastName: 'Berg' });
  expect(store.find(MAILS, { to: 'anne@berg.example' })).toHaveLength(1);
  const [{ categoryIds }] = store.find(MEMBERS, { accountId: account.id });
  expect(categoryIds!.length).toBeGreaterThan(0);
  expect(categoryIds!.join()).not.toContain('plum');
});

test('who is a member already is not invited again, however his address is written', async () => {
  const { went, store } = openScreen(CompleteMemberInvitationScreen, { memberType: 'MANAGER' });
  await screen.findByLabelText('E-mail');
  type('E-mail', 'Crew@Tillora.example');
  await press('Send');
  await screen.findByText('Unable to invite');
  expect(store.find(MEMBERS, { accountId: accountOf(store, 'crew').id })).toMatchObject([{ role: 'DRIVER' }]);
  expect(went).toEqual([]);
});

/** The advisor's details, as the list of members opens them */
async function openAdvisor() {
  const { ask, store } = openBackend();
  const { members } = await ask(print(GET_LOCATION_MEMBERS), { locationId: store.find(FARMS)[0].id });
  const member = listPeople(members).find(({ roles }) => roles[0] === 'ADVISOR')!;
  return () => {
    const opened = openScreen(EditMemberScreen, { member });
    const held = opened.store.first(MEMBERS, { accountId: member.account.id })!;
    return { ...opened, getCrops: () => opened.store.get(MEMBERS, held.id)?.categoryIds, memberId: held.id };
  };
}
const [apple, strawberry, plum] = ['apple', 'strawberry', 'plum'].map((crop) => categoryId('GLOBAL', crop));

test('an advisor keeps his crops when his details are saved on a bad line', async () => {
  const { line, went, getCrops } = (await openAdvisor())();
  line.meanwhile.GetFields = () => (line.isCut = true);
  await screen.findByText('Retry');
  expect(isGrey(screen.getByText('Save'))).toBe(true);
  line.isCut = false;
  await press('Retry');
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(getCrops()).toEqual([apple, strawberry]);
});

test('an advisor keeps a crop that the farm does not grow this year until it is taken from him', async () => {
  const { store, getCrops } = (await openAdvisor())();
  for (const { id, varieties } of store.find(FIELDS))
    store.change(FIELDS, id, { varieties: varieties.filter(({ categoryId: crop }) => crop !== strawberry) });
  fireEvent.click(await screen.findByRole('checkbox', { name: /Plum/ }));
  await press('Save');
  await waitFor(() => expect(getCrops()).toEqual([apple, strawberry, plum]));
  fireEvent.click(screen.getByRole('checkbox', { name: /Strawberry/, checked: true }));
  await press('Save');
  await waitFor(() => expect(getCrops()).toEqual([apple, plum]));
});

test('what a colleague grants to an advisor meanwhile stays, and so does what was unticked when the save fails', async () => {
  const { line, store, went, getCrops, memberId } = (await openAdvisor())();
  fireEvent.click(await screen.findByRole('checkbox', { name: /Strawberry/ }));
  line.isCut = true;
  await press('Save');
  await press('OK');
  expect(went).toEqual([]);
  line.isCut = false;
  store.change(MEMBERS, memberId, { categoryIds: [apple, strawberry, plum] });
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(getCrops()).toEqual([apple, plum]);
});
