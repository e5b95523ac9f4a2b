import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openScreen } from '@/core/testing/openScreen';
import type { FieldNote } from '@/farm/notes/data';
import { press } from '@/lib/testing/press';
import { FIELD_NOTE_COMMENTS, FIELD_NOTES } from '../../../../backend/features/notes/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { FieldNoteDetailsScreen } from './FieldNoteDetailsScreen';

vi.mock('@/farm/fieldMap', () => ({ LocationPoint: () => null })); // needs a real browser

const demo = openBackend().store;
/** The advisor's note about grey mould */
const { id, createdAt, authorId, farmId } = demo.find(FIELD_NOTES).find(({ category }) => category === 'PESTS_AND_DISEASES')!; // prettier-ignore
const note = { id, createdAt, author: { id: authorId }, description: 'As it was held' } as FieldNote;
const openNote = (person?: string) => openScreen(FieldNoteDetailsScreen, { note }, { person });

test('a comment is there once, though its answer was lost, and an answer comes when the app is in front again', async () => {
  const { store, line } = openNote();
  await screen.findByText('I will go there tomorrow morning.');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: ' Thank you ' } });
  line.losesAnswers = true;
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  await screen.findByText('Unable to add a comment to the note.');
  await press('OK');
  line.losesAnswers = false;
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  await screen.findByText('Thank you');
  expect(store.find(FIELD_NOTE_COMMENTS, { fieldNoteId: id })).toHaveLength(2);

  store.add(FIELD_NOTE_COMMENTS, { farmId, fieldNoteId: id, authorId, text: 'You are welcome' });
  act(readAgainInFront);
  await screen.findByText('You are welcome');
});

test.each([
  ['crew', false],
  ['advisor', true], // who has written it
  ['manager', true],
])('%s can change the note: %s', async (person, canChange) => {
  openNote(person);
  await screen.findByText('I will go there tomorrow morning.');
  expect(screen.queryByRole('button', { name: 'More' }) !== null).toBe(canChange);
});

test('a note that somebody has deleted meanwhile takes no more comments', async () => {
  const { store } = openNote();
  await screen.findByText('I will go there tomorrow morning.');
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Thank you' } });
  store.remove(FIELD_NOTES, id);
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  await screen.findByText(/^Somebody has deleted this/);
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
});

test('a note is deleted once that was confirmed, and what was held of it stays where that fails', async () => {
  const { store, line, went } = openNote();
  const remove = async () => {
    fireEvent.click(await screen.findByRole('button', { name: 'More' }));
    await press('Delete');
    await screen.findByText('The note will be removed from the field');
    fireEvent.click(document.querySelector('dialog .destructive')!);
  };
  line.meanwhile.DeleteFieldNote = () => (line.isCut = true);
  await remove();
  await screen.findByText('Unable to delete note.');
  await press('OK');
  line.isCut = false;
  expect(went).toEqual([]);
  await remove();
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(FIELD_NOTES, id)).toBeUndefined();
});
