import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { storage } from '@/platform/storage';
import { MEMBERS } from '../../../../backend/access';
import { FARMS } from '../../../../backend/features/farms';
import { ACCOUNTS } from '../../../../backend/features/people/accounts';
import { openBackend } from '../../../../backend/testing/openBackend';
import { SaveReaMemberScreen } from './SaveReaMemberScreen';

const { id: farmId } = openBackend().store.first(FARMS, { name: 'Viña Solberg' })!;
const lucia = { personalId: '16789012B', firstName: 'Lucía', lastName: 'Ferrer', email: 'lucia@tillora.example' };
const asRegistered = { mobilePhone: null, validPersonalId: null, isImported: false };

beforeEach(() => storage.set('@currentLocationId', farmId));

test('an advisor of the register is saved once the crops are read, with those that are left ticked', async () => {
  const person = { ...lucia, ...asRegistered };
  const { store, line, went } = openScreen(SaveReaMemberScreen, { person, memberType: 'ADVISOR' });
  line.meanwhile = { GetFields: () => (line.isCut = true) };
  await screen.findByText('Could not load data');
  fireEvent.click(screen.getByText('Save'));
  expect(went).toEqual([]);

  line.isCut = false;
  await press('Retry');
  await press(/^Olive/);
  fireEvent.change(screen.getByLabelText('Name'), { target: { value: 'Lucía Ferrer Gil' } });
  line.isCut = true;
  await press('Save');
  await screen.findByText('Unable to import REA members');
  await press('OK');
  expect(went).toEqual([]);
  line.isCut = false;
  await press('Save');
  await waitFor(() => expect(went).toEqual([['ManageMembers']]));
  const { id: accountId, ...account } = store.first(ACCOUNTS, { email: lucia.email })!;
  expect(account).toMatchObject({ firstName: 'Lucía Ferrer', lastName: 'Gil' });
  expect(store.find(MEMBERS, { farmId, accountId })).toMatchObject([
    { role: 'ADVISOR', categoryIds: ['siex-grape', 'siex-almond', 'siex-wheat'], externalSource: 'REA' },
  ]);
});

test('nobody is invited without an address', async () => {
  const person = { ...lucia, ...asRegistered, email: null };
  const { sent, findByText } = openScreen(SaveReaMemberScreen, { person, memberType: 'DRIVER' });
  fireEvent.click(await findByText('Save'));
  expect(sent).not.toContain('InviteSiexMembers');
});
