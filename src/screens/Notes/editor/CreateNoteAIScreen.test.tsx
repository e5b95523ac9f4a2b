import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import type { Field } from '@/farm/fields';
import { useReadFieldNote } from '@/farm/notes/data';
import { press } from '@/lib/testing/press';
import { keptFiles } from '@/platform/files';
import { pickPhotos } from '@/platform/photos';
import type { ScreenProps } from '@/ui/navigation';
import { useEffect, useState } from 'react';
import { FIELDS } from '../../../../backend/features/fields/fields';
import { FILES } from '../../../../backend/features/files';
import { FIELD_NOTES } from '../../../../backend/features/notes/records';
import { NOTIFICATIONS } from '../../../../backend/notices';
import { openBackend } from '../../../../backend/testing/openBackend';
import { PNG } from '../../../../backend/testing/png';
import type { CreateNoteParams } from '../params';
import { CreateNoteAIScreen } from './CreateNoteAIScreen';

vi.mock('@/platform/photos', () => ({ pickPhotos: vi.fn() }));
vi.mock('@/farm/fieldMap', () => ({ GeolocationPickerModal: () => null, LocationPoint: () => null })); // needs a real browser

const uri = `data:image/png;base64,${btoa(String.fromCharCode(...PNG))}`;
const photo = (name: string) => ({ uri, name, type: 'image/png', width: 8, height: 8 });
vi.spyOn(keptFiles, 'find').mockResolvedValue(uri); // a `blob:` address can't be read here
beforeEach(() => void vi.mocked(pickPhotos).mockResolvedValue(['a.png', 'b.png', 'c.png'].map(photo)));

const demo = openBackend().store;
const { id: fieldId, geometry } = demo.first(FIELDS, { name: 'Eplehagen vest' })!;
const field = { id: fieldId, name: 'Eplehagen vest', geometry, varieties: [] as unknown } as Field;
const { id: heldId } = demo.find(FIELD_NOTES).find(({ imageIds }) => imageIds)!;

const openEditor = (params: CreateNoteParams = { field }) => {
  const known = demo.find(FIELD_NOTES).map(({ id }) => id);
  const opened = openScreen(CreateNoteAIScreen, params, { person: 'crew' });
  const getNotes = () => opened.store.find(FIELD_NOTES).filter(({ id, isDraft }) => !isDraft && !known.includes(id));
  return { ...opened, getNotes };
};

/** Opens a stored note, as its details do. */
function openStored(params?: CreateNoteParams, person = 'crew') {
  function Opener(props: ScreenProps<'CreateNoteAI'>) {
    const readNote = useReadFieldNote();
    const [note, setNote] = useState<Awaited<ReturnType<typeof readNote>>>();
    useEffect(() => void readNote(heldId).then(setNote), []);
    return note ? <CreateNoteAIScreen {...props} route={{ ...props.route, params: { ...params, note } }} /> : null;
  }
  return openScreen(Opener, undefined, { person });
}

const write = async (text: string) =>
  fireEvent.change(await screen.findByPlaceholderText('Start typing...'), { target: { value: text } });
const addPhotos = async () => {
  fireEvent.click((await screen.findAllByRole('button', { name: 'Add' })).at(-1)!);
  await press('Images');
  await press('Open library');
};
const canSave = () => screen.getByText('Save').closest('[aria-disabled="true"], :disabled') === null;

test('a photo that fails holds the note back until it is sent again or removed, and is part of it then', async () => {
  const { line, getNotes, store, went } = openEditor();
  await write('Aphids');
  expect(canSave()).toBe(true);
  let uploads = 0;
  const watch = () => {
    uploads += 1;
    line.isCut = uploads === 2 || uploads === 3; // the second photo, and its second try
    line.meanwhile.UploadFieldNoteImage = watch;
  };
  watch();
  uploads = 0;
  line.isCut = false;
  await addPhotos();
  await waitFor(() => expect(canSave()).toBe(false));
  await screen.findByText('Unfortunately, some images failed to upload.');
  await press('OK');
  expect(canSave()).toBe(false);
  await press('Retry');
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  const notes = getNotes();
  expect(notes).toMatchObject([{ description: 'Aphids', fieldId, imageIds: [expect.any(String), expect.any(String), expect.any(String)] }]); // prettier-ignore
  expect(notes[0].imageIds!.map((id) => store.get(FILES, id)?.filename).sort()).toEqual(['a.png', 'b.png', 'c.png']);
});

test('pressed again after a lost answer, it is the same note, as it is by then, and nobody is told twice', async () => {
  const onDone = vi.fn();
  const { line, getNotes, store } = openEditor({ field, onDone });
  await write('Aphids');
  line.meanwhile.PublishFieldNote = () => (line.losesAnswers = true);
  await press('Save');
  await screen.findByText('Unable to create the field note.');
  await press('OK');
  line.losesAnswers = false;
  await write('Aphids, many');
  await press('Save');
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  const [note, ...others] = getNotes();
  expect([note.description, others]).toEqual(['Aphids, many', []]);
  expect(store.find(NOTIFICATIONS, { entityId: note.id })).toHaveLength(3); // farmer, manager and advisor
});

test('whoever has no signal goes back at once, unless he has begun to write: his note is made when he saves it, for the day on which he wrote it', async () => {
  const start = async (text?: string) => {
    const opened = openEditor();
    const { line } = opened;
    line.meanwhile.CreateFieldNote = () => (line.isCut = true);
    if (text) line.delay = 200;
    if (text) await write(text);
    await screen.findByText(/not possible to create field note/);
    screen.getByText('Network Error');
    await press('Ok');
    return opened;
  };
  const { went, unmount } = await start();
  await waitFor(() => expect(went).toEqual(['back']));
  unmount();

  const { line, getNotes, ...second } = await start('Aphids');
  expect(second.went).toEqual([]);
  line.isCut = false;
  const begunOn = new Date().toISOString().slice(0, 10);
  vi.setSystemTime(Date.now() + 86_400_000);
  await press('Save');
  await waitFor(() => expect(second.went).toEqual(['back']));
  vi.useRealTimers();
  expect(getNotes()).toMatchObject([{ description: 'Aphids', createdAt: expect.stringContaining(begunOn) }]);
});

test('who has left the editor by then is not told that no note could be made, nor led back from where he is', async () => {
  const { line, unmount } = openEditor();
  await new Promise((resolve) => {
    line.meanwhile.CreateFieldNote = () => {
      unmount();
      line.isCut = true;
      setTimeout(resolve);
    };
  });
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test('an edited note keeps what somebody else has changed meanwhile, and the field that its author no longer sees', async () => {
  const { store, went } = openStored();
  await write('Repaired');
  store.change(FIELD_NOTES, heldId, { labels: ['Fence'] });
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(FIELD_NOTES, heldId)).toMatchObject({ description: 'Repaired', labels: ['Fence'], fieldId });
});

test('a stored note stays a note, and its other tab says so', async () => {
  openStored();
  fireEvent.click(await screen.findByRole('tab', { name: 'Monitoring' }));
  await screen.findByRole('alertdialog', { name: /^The type of a note can't be changed/ });
  await press('OK');
  screen.getByPlaceholderText('Start typing...');
});

const removePhoto = async () => {
  fireEvent.click((await screen.findAllByRole('button', { name: 'Delete' }))[0]!);
  fireEvent.click((await screen.findByText('Do you want to remove this photo?')).parentElement!.querySelector('.destructive')!); // prettier-ignore
};

test('photos that are removed are gone, also where the note is shown and whoever closes the editor', async () => {
  const { store, client } = openStored({ field });
  await removePhoto();
  await waitFor(() => expect(store.get(FIELD_NOTES, heldId)!.imageIds).toHaveLength(1));
  const getHeld = () =>
    (client.cache.extract() as Record<string, { images?: unknown[] }>)[`FieldNote:${heldId}`]?.images;
  await waitFor(() => expect(getHeld()).toHaveLength(1));
});

test('what was found on photos goes with the last of them, and does not come back under others', async () => {
  const { store, went } = openStored({ field });
  store.change(FIELD_NOTES, heldId, { aiComment: 'Scab on two leaves' });
  await screen.findByText('Scab on two leaves');
  for (const left of [1, 0]) {
    await removePhoto();
    await waitFor(() => expect(store.get(FIELD_NOTES, heldId)!.imageIds).toHaveLength(left));
    await waitFor(() => expect(screen.queryAllByRole('button', { name: 'Delete' })).toHaveLength(left));
  }
  await addPhotos();
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(FIELD_NOTES, heldId)).toMatchObject({ aiComment: null, imageIds: { length: 3 } });
});

test('what is found on the photos goes into the note; a question that could not be sent can be asked again', async () => {
  const { line, store, went } = openStored({ field });
  await press('AI healthcheck');
  line.meanwhile.SubmitFieldNoteImageToProcess = () => (line.isCut = true);
  await press('Check crop health');
  await press('OK');
  line.isCut = false;
  await press('Check crop health');
  await screen.findByText(/No disease can be seen on the 2 photos/, undefined, { timeout: 20_000 });
  await press('Add to note');
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(FIELD_NOTES, heldId)!.aiComment).toMatch(/^No disease/);
});
