import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { ACCOUNTS } from '../../../backend/features/accounts';
import { EmailVerificationScreen } from './EmailVerificationScreen';

test('leads on to the first question once the link in the mail was opened', async () => {
  const { store, went, findByText } = openScreen(EmailVerificationScreen, undefined, { person: 'new' });
  fireEvent.click(await findByText('Done'));
  fireEvent.click(await findByText('OK'));
  expect(went).toEqual([]);
  const { id } = store.first(ACCOUNTS, { email: 'new@tillora.example' })!;
  store.change(ACCOUNTS, id, { isEmailVerified: true });
  fireEvent.click(await findByText('Done'));
  await waitFor(() => expect(went).toEqual([['OnboardingNameInput']]));
});

test('another mail can be had once a minute, also after a failure', async () => {
  const onDone = vi.fn();
  const { line, findByText } = openScreen(EmailVerificationScreen, { onDone }, { person: 'new' });
  const resend = await findByText('Resend email');
  line.isCut = true;
  fireEvent.click(resend);
  await findByText('Network Error');
  line.isCut = false;
  fireEvent.click(resend);
  await findByText('Resend email in 00:59');
});
