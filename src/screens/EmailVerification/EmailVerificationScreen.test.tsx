import { waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { press } from '@/lib/testing/press';
import { openScreen } from '@/core/testing/openScreen';
import { ACCOUNTS } from '../../../backend/features/accounts';
import { EmailVerificationScreen } from './EmailVerificationScreen';

test('leads on to the first question once the link in the mail was opened', async () => {
  const { store, went } = openScreen(EmailVerificationScreen, undefined, { person: 'new' });
  await press('Done');
  await press('OK');
  expect(went).toEqual([]);
  const { id } = store.first(ACCOUNTS, { email: 'new@tillora.example' })!;
  store.change(ACCOUNTS, id, { isEmailVerified: true });
  await press('Done');
  await waitFor(() => expect(went).toEqual([['OnboardingNameInput']]));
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
