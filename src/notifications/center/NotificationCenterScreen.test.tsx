import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press } from '@/lib/testing/press';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openScreen } from '@/core/testing/openScreen';
import { FIELDS } from '../../../backend/features/fields/fields';
import { FIELD_NOTES } from '../../../backend/features/notes/records';
import { ACCOUNTS } from '../../../backend/features/people/accounts';
import { NOTIFICATIONS } from '../../../backend/notices';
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

test('leads to a note also where a colleague has drawn its field since the app was opened', async () => {
  const { store, went, findByText } = open();
  await findByText(/has shared a field note/);
  const { id, fieldId } = store.get(FIELD_NOTES, store.first(NOTIFICATIONS, { type: 'FIELD_NOTE_CREATED' })!.entityId)!;
  const { id: _, ...field } = store.get(FIELDS, fieldId!)!;
  store.change(FIELD_NOTES, id, { fieldId: store.add(FIELDS, { ...field, name: 'Nyjordet' }).id });
  act(readAgainInFront);
  await waitFor(async () => {
    await press(/has shared a field note/);
    expect(went.at(-1)).toMatchObject(['FieldNoteDetails', { field: { name: 'Nyjordet' } }]);
  });
});

test('whoever was invited by his address alone is called by it', async () => {
  const { store, findAllByText } = open();
  for (const { id } of store.find(ACCOUNTS)) store.change(ACCOUNTS, id, { firstName: null, lastName: null });
  await findAllByText('crew@tillora.example');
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
