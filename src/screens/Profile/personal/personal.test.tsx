import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { ACCOUNTS } from '../../../../backend/features/people/accounts';
import { openScreen } from '@/core/testing/openScreen';
import { click, isGrey, press } from '@/lib/testing/press';
import { isExpired, listLocales } from './logic';
import { PersonalInformationScreen } from './PersonalInformationScreen';

const open = (person = 'crew') => {
  const { store, context, ...rest } = openScreen(PersonalInformationScreen, undefined, { person });
  return { ...rest, store, getAccount: () => store.get(ACCOUNTS, context.callerId) };
};
const toggle = async (name: string) => {
  const button = await screen.findByRole('button', { name });
  await waitFor(() => expect(isGrey(button)).toBe(false)); // the save before has ended
  click(button);
};
const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

test('a name that could not be saved stays typed; saved, it changes nothing else', async () => {
  const { line, getAccount } = open();
  await toggle('Edit First name');
  type('First name', 'Pjotr');
  line.isCut = true;
  await press('Save');
  await press('OK');
  expect(screen.getByDisplayValue('Pjotr')).toBeTruthy();
  line.isCut = false;
  await press('Save');
  await screen.findByRole('button', { name: 'Edit First name' });
  expect(getAccount()).toMatchObject({ firstName: 'Pjotr', lastName: 'Nowak', locale: 'en' });
});

test('the certificate shows what is stored, and can be taken back', async () => {
  const { store, getAccount, line } = open();
  await screen.findByText('Language');
  const certificate = 'Plant protection certificate';
  const { id } = getAccount()!;
  store.change(ACCOUNTS, id, {
    plantProtectionCertificate: { id, registrationNumber: 'A 1', expirationDate: '2030-05-03' },
  });
  await toggle('Edit First name');
  await press('Save'); // brings the profile as it is by now
  await screen.findByText('A 1');

  await toggle(`Edit ${certificate}`);
  type('Registration number', 'B 2');
  line.isCut = true;
  await press('Save');
  await press('OK');
  expect(screen.getByDisplayValue('B 2')).toBeTruthy();
  await toggle(`Close ${certificate}`);
  await screen.findByText('A 1');

  line.isCut = false;
  await toggle(`Edit ${certificate}`);
  await toggle(`Delete ${certificate}`);
  await screen.findByText('Delete A 1?');
  fireEvent.click(document.querySelector('dialog .destructive')!);
  await screen.findByRole('button', { name: `Edit ${certificate}` });
  expect(getAccount()!.plantProtectionCertificate).toBeNull();
  expect(screen.queryByText('A 1')).toBeNull();
});

test('who could not be signed out after his account was deleted can do it by himself', async () => {
  const { line, getAccount } = open();
  const remove = async () => {
    fireEvent.click(await screen.findByText('Delete'));
    await press('Confirm');
    await press('Confirm');
  };
  await screen.findByText('Delete');
  line.isCut = true;
  await remove();
  await press('OK');
  expect(getAccount()).toBeDefined();
  line.isCut = false;
  await remove();
  await screen.findByText('Sign out');
  expect(getAccount()).toBeUndefined();
});

test.each([
  [null, false],
  ['2027-05-02', true],
  ['2027-05-03', false],
])('a certificate until %s is good on 3 May 2027', (day, hasExpired) => {
  expect(isExpired(day, new Date(2027, 4, 3, 23, 59))).toBe(hasExpired);
});

test('Russian is offered where the device speaks it', () => {
  expect(listLocales(['nb', 'en'])).toHaveLength(11);
  expect(listLocales(['ru'])).toHaveLength(12);
});
