import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { GET_NOTIFICATION_SETTINGS } from './documents';
import { NotificationsSettingsScreen } from './NotificationSettingsScreen';

test('switches move at once, together, and back when the server is out of reach', async () => {
  const { findByLabelText, findByText, client, line } = openScreen(NotificationsSettingsScreen);
  const [jobs, notes, email] = await Promise.all(
    ['Jobs', 'Notes', 'Email'].map(async (name) => (await findByLabelText(name)) as HTMLInputElement),
  );
  await waitFor(() => expect(jobs!.checked).toBe(true));
  line.delay = 30;
  fireEvent.click(jobs!);
  await waitFor(() => expect(jobs!.checked).toBe(false));
  fireEvent.click(notes!); // before the first answer
  await waitFor(async () => {
    const { data } = await client.query({ query: GET_NOTIFICATION_SETTINGS, fetchPolicy: 'no-cache' });
    const { jobsPushNotifications, fieldNotesPushNotifications, marketingEmails } = data!.notificationSettings;
    expect([jobsPushNotifications, fieldNotesPushNotifications, marketingEmails]).toEqual([false, false, true]);
  });

  line.isCut = true;
  fireEvent.click(email!);
  await findByText('Unable to update notification settings');
  expect([jobs!.checked, notes!.checked, email!.checked]).toEqual([false, false, true]);
});
