import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press } from '@/lib/testing/press';
import { openScreen } from '@/core/testing/openScreen';
import { NotificationProvider } from '../NotificationProvider';
import { NotificationCenterScreen } from './NotificationCenterScreen';

const open = () => openScreen(NotificationCenterScreen, undefined, { wrapper: NotificationProvider });

test('leads to the record, and leaves nothing unseen behind', async () => {
  const { went, unmount, sent } = open();
  await press(/has recommended a job/);
  expect(went).toEqual([['JobSummary', { jobId: expect.any(String) }]]);
  await waitFor(() => expect(sent).toContain('GetUnseenNotifications'));
  unmount();
  await waitFor(() => expect(sent).toContain('MarkNotificationsAsSeen'));
});

test('says that the list could not be read, not that there is no news', async () => {
  const { findByText, findAllByText, queryByText, line } = open();
  line.delay = 30;
  await findByText('Loading notifications...');
  line.isCut = true;
  const retry = await findByText('Retry');
  expect(queryByText('No new notifications')).toBeNull();
  line.isCut = false;
  fireEvent.click(retry);
  await findAllByText(/has registered a harvest/);
});
