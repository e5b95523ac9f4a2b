import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { press } from '@/lib/testing/press';
import { openScreen } from '@/core/testing/openScreen';
import { MEMBERS } from '../../../backend/access';
import { ACCOUNTS } from '../../../backend/features/people/accounts';
import { verifyEmail } from '../../../backend/features/leaving';
import { FARMS } from '../../../backend/features/farms';
import { EmailVerificationScreen } from './EmailVerificationScreen';

test('leads on to the first question once the link in the mail was opened', async () => {
  const { store, went } = openScreen(EmailVerificationScreen, undefined, { person: 'new' });
  await press('Done');
  await press('OK');
  await waitFor(() => expect(screen.queryByText('OK')).toBeNull()); // nothing below it can be pressed before
  expect(went).toEqual([]);
  const { id } = store.first(ACCOUNTS, { email: 'new@tillora.example' })!;
  store.change(ACCOUNTS, id, { isEmailVerified: true });
  await press('Done');
  await waitFor(() => expect(went).toEqual([['OnboardingNameInput']]));
});

test('an invited person finds the farm open once he has proved his address', async () => {
  const { store, went } = openScreen(EmailVerificationScreen, undefined, { person: 'new' });
  await screen.findByText('Done');
  const { id, emailVerificationKey } = store.first(ACCOUNTS, { email: 'new@tillora.example' })!;
  store.add(MEMBERS, { farmId: store.find(FARMS)[0].id, accountId: id, role: 'DRIVER', isWaiting: true });
  verifyEmail(store, emailVerificationKey!);
  await press('Done');
  await waitFor(() => expect(went).toEqual([['Main']]));
});

test('another mail can be had once a minute, also after a failure', async () => {
  const onDone = vi.fn();
  const { line, findByText } = openScreen(EmailVerificationScreen, { onDone }, { person: 'new' });
  await findByText('Resend email');
  line.isCut = true;
  await press('Resend email');
  await findByText('Network Error');
  line.isCut = false;
  await press('Resend email');
  await findByText('Resend email in 00:59');
});
