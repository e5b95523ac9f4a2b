import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { MEMBERS } from '../../../../backend/access';
import { FARMS } from '../../../../backend/features/farms';
import { ACCOUNTS } from '../../../../backend/features/people/accounts';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { IrrigationJobMembersScreen } from './IrrigationJobMembersScreen';

test('whoever has two roles on the farm stands there once, and is chosen once', async () => {
  const { store, went } = openScreen(IrrigationJobMembersScreen, {});
  const farmId = store.find(FARMS)[0].id;
  const accountId = store.first(ACCOUNTS, { email: 'crew@tillora.example' })!.id;
  store.add(MEMBERS, { farmId, accountId, role: 'MANAGER' });
  await screen.findByRole('radio', { name: /Jonas Moen/ });
  fireEvent.click(screen.getByRole('radio', { name: /Piotr Nowak/ })); // fails where there are two
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
  await press('Next');
  expect(went).toMatchObject([['IrrigationJobDate', { assignedAccount: { assignedAccountId: accountId } }]]);
});
