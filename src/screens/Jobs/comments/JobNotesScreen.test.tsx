import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { findAccountByEmail } from '../../../../backend/features/people/accounts';
import { JOB_COMMENTS, JOBS } from '../../../../backend/features/jobs/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { JobNotesScreen } from './JobNotesScreen';

/** The thread of a job of the demo farm: its ids are the same in each copy. */
async function openThread(person = 'crew', notes: string[] = []) {
  const find = (store: ReturnType<typeof openBackend>['store']) => ({
    accountId: findAccountByEmail(store, `${person}@tillora.example`)!.id,
    jobId: store
      .find(JOBS)
      .find(({ jobStatus, assignedAccountId }) => jobStatus === 'IN_PROGRESS' && assignedAccountId)!.id,
  });
  const { jobId } = find(openBackend().store);
  const opened = openScreen(JobNotesScreen, { job: { id: jobId } }, { person });
  const { store } = opened;
  const { accountId } = find(store);
  store.change(JOBS, jobId, { assignedAccountId: accountId });
  for (const { id } of store.find(JOB_COMMENTS, { jobId })) store.remove(JOB_COMMENTS, id);
  notes.forEach((note, hour) =>
    store.add(JOB_COMMENTS, { jobId, accountId, note, createdAt: `2026-05-13T0${hour}:00:00` }),
  );
  const getStored = () => store.find(JOB_COMMENTS, { jobId }).map(({ note }) => note);
  const write = async (text: string) =>
    fireEvent.change(await screen.findByRole('textbox'), { target: { value: text } });
  const click = async (name: string) => {
    const button = await screen.findByRole('button', { name });
    await waitFor(() => expect(button.getAttribute('aria-disabled')).not.toBe('true'));
    fireEvent.click(button);
  };
  return { ...opened, getStored, write, click };
}

test('a comment whose answer was lost is there once, however often it is sent', async () => {
  const { line, write, click, getStored } = await openThread('crew', ['First']);
  await screen.findByText('First');
  await write('  Mind the wind ');
  line.losesAnswers = true;
  await click('Send');
  await screen.findByText('Unable to add a comment to the job.');
  await press('OK');
  expect(screen.getByRole<HTMLTextAreaElement>('textbox').value).toBe('  Mind the wind ');
  line.losesAnswers = false;
  await click('Send');
  await waitFor(() => expect(screen.getByRole<HTMLTextAreaElement>('textbox').value).toBe(''));
  await screen.findByText('Mind the wind');
  expect(getStored()).toEqual(['First', 'Mind the wind']);
});

test('deleting one comment keeps the edit of another', async () => {
  const { write, click, getStored } = await openThread('crew', ['First', 'Second']);
  await screen.findByText('First');
  fireEvent.click(screen.getAllByRole('button', { name: 'More' })[0]!);
  await press('Edit');
  await screen.findByDisplayValue('First');
  await write('First of all');
  fireEvent.click(screen.getAllByRole('button', { name: 'More' })[1]!);
  await press('Delete');
  await screen.findByText('Are you sure you want to delete the comment?');
  fireEvent.click(document.querySelector('dialog .destructive')!);
  await waitFor(() => expect(getStored()).toEqual(['First']));
  await click('Save');
  await waitFor(() => expect(getStored()).toEqual(['First of all']));
  await screen.findByText('First of all');
});

test('a comment that was deleted on another device leaves the thread once its edit is refused', async () => {
  const { store, write, click } = await openThread('crew', ['First', 'Second']);
  await screen.findByText('First');
  fireEvent.click(screen.getAllByRole('button', { name: 'More' })[0]!);
  await press('Edit');
  await screen.findByDisplayValue('First');
  await write('First of all');
  store.remove(JOB_COMMENTS, store.first(JOB_COMMENTS, { note: 'First' })!.id);
  await click('Save');
  await screen.findByText(/^Somebody has deleted this/);
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'More' })).toHaveLength(1));
  expect(screen.getByRole<HTMLTextAreaElement>('textbox').value).toBe('First of all'); // still there to be copied
});

test('comments of others have no menu', async () => {
  const { store } = await openThread('farmer', ['Mine']);
  const mine = store.first(JOB_COMMENTS, { note: 'Mine' })!;
  const { id: crew } = findAccountByEmail(store, 'crew@tillora.example')!;
  store.add(JOB_COMMENTS, { jobId: mine.jobId, accountId: crew, note: 'His' });
  await screen.findByText('His');
  expect(screen.getAllByRole('button', { name: 'More' })).toHaveLength(1);
});
