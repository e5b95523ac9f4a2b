import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { expectFresh } from '@/core/testing/expectFresh';
import { openScreen } from '@/core/testing/openScreen';
import { useCreateFieldNote, useDeleteFieldNote, usePublishFieldNote, useUpdateFieldNote } from '@/farm/notes/changes';
import { press } from '@/lib/testing/press';
import type { ScreenProps } from '@/ui/navigation';
import { FIELDS } from '../../../../backend/features/fields/fields';
import { FIELD_NOTES } from '../../../../backend/features/notes/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { NotesScreen } from './NotesScreen';

const NotesTab = NotesScreen as unknown as React.ComponentType<ScreenProps<'Notes'>>;

function openTab(person?: string) {
  const changes = {} as { publish: (text: string) => Promise<string>; rename: (id: string) => Promise<unknown>; remove: (id: string) => Promise<unknown> }; // prettier-ignore
  function Tab(props: ScreenProps<'Notes'>) {
    const [create, publish] = [useCreateFieldNote(), usePublishFieldNote()];
    const update = useUpdateFieldNote();
    changes.remove = useDeleteFieldNote();
    changes.publish = async (description) => {
      const id = await create({});
      await publish({ id, input: { description } });
      return id;
    };
    changes.rename = (fieldNoteId) => update({ fieldNoteId, input: { description: 'Renamed' } });
    return <NotesTab {...props} />;
  }
  return { ...openScreen(Tab, undefined, { person }), changes };
}

test('what is written, changed or deleted shows at once, with the figures above it', async () => {
  const { client, changes } = openTab();
  await screen.findByText(/Deer have come in/);
  let id = '';
  await act(async () => void (id = await changes.publish('Hail\ntonight')));
  await screen.findByText('Hail tonight');
  await expectFresh(client);
  await act(async () => void (await changes.rename(id)));
  await screen.findByText('Renamed');
  await expectFresh(client);
  await act(async () => void (await changes.remove(id)));
  await waitFor(() => expect(screen.queryByText('Renamed')).toBeNull());
  await expectFresh(client);
});

test('a filter that matches nothing can be taken back; only a farm without notes is invited to write one', async () => {
  const { store, went } = openTab();
  await screen.findByText(/Deer have come in/);
  fireEvent.click(screen.getByRole('button', { name: /search/i }));
  fireEvent.change(await screen.findByPlaceholderText(/search/i), { target: { value: 'Locusts' } });
  await screen.findByText('No results');
  expect(screen.queryByText('Add your first note')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await screen.findByText(/Deer have come in/);
  await press(/Deer have come in/);
  expect(went).toMatchObject([['FieldNoteDetails', { field: { name: 'Eplehagen vest' } }]]);
  expect(store.find(FIELD_NOTES).length).toBeGreaterThan(0);
});

test('a list that could not be read is no farm without notes', async () => {
  const { line, store } = openTab();
  line.meanwhile.FieldNotesPaginated = () => (line.isCut = true);
  await screen.findByText('Could not load data');
  expect(screen.queryByText('Add your first note')).toBeNull();
  for (const { id } of store.find(FIELD_NOTES)) store.remove(FIELD_NOTES, id);
  line.isCut = false;
  await press('Retry');
  await screen.findByText('Add your first note');
});

test('a note says what was counted, of what and where', async () => {
  const { amount } = openBackend().store.first(FIELD_NOTES, { category: 'TRAPPING' })!;
  openTab('crew');
  expect((await screen.findByText(`${amount} Codling moth counted`)).parentElement!.textContent).toMatch(
    /^\w{3} \d+( \d{4})? · Eplehagen øst/,
  );
});

test('a note names its field also where a colleague has drawn or renamed that since the app was opened', async () => {
  const { store } = openTab();
  await screen.findByText(/Deer have come in/);
  const [{ id, farmId }] = store.find(FIELD_NOTES).filter(({ description }) => description?.startsWith('Deer'));
  const { id: _, ...field } = store.first(FIELDS, { farmId })!;
  const drawn = store.add(FIELDS, { ...field, name: 'Nyjordet' });
  store.change(FIELD_NOTES, id, { fieldId: drawn.id });
  act(readAgainInFront);
  await screen.findByText(/Nyjordet/);
  store.change(FIELDS, drawn.id, { name: 'Gamlejordet' });
  act(readAgainInFront);
  await screen.findByText(/Gamlejordet/);
});
