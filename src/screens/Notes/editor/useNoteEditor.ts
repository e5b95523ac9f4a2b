import { useState } from 'react';
import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { usePublishFieldNote, useUpdateFieldNote } from '@/farm/notes/changes';
import { useReadFieldNote } from '@/farm/notes/data';
import { useNotePhotos } from '@/farm/notes/photos';
import { useRouteKey } from '@/ui/savingScreen';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import type { CreateNoteParams } from '../params';
import { type EditedNote, makeNewNote, makeNoteInput, type NoteDraft, toNoteDraft } from './logic';
import { useNoteId } from './useNoteId';

/** A note that is being written: what its editor holds, its photos, and its save, as soon as that is possible */
export function useNoteEditor(params: CreateNoteParams, isMonitoring: boolean, onNoNote: (error: unknown) => void) {
  const { note, field } = params;
  const [start] = useState<EditedNote>(() => note ?? makeNewNote(params));
  const getNoteId = useNoteId(note?.id, onNoNote);
  const readNote = useReadFieldNote();
  const publishNote = usePublishFieldNote();
  const updateNote = useUpdateFieldNote();

  const edited = useEditedRecord(start, async () => note && readNote(note.id), toNoteDraft);
  const form = useRouteKey();
  const photos = useNotePhotos(
    note ? `note ${note.id}` : `new note on ${field?.id} in ${form}`,
    note && edited.item.images,
    getNoteId,
  );
  useTouchedGuard(!note && photos.images.length > 0);

  // What was found on photos goes with the last of them, whatever others show.
  const hasPhotos = photos.images.length > 0;
  const [hadPhotos, setHadPhotos] = useState(hasPhotos);
  if (hadPhotos !== hasPhotos) {
    setHadPhotos(hasPhotos);
    if (!hasPhotos && edited.values.aiComment) edited.change({ aiComment: null });
  }

  const toInput = (draft: NoteDraft) => makeNoteInput(draft, isMonitoring, field?.id);

  const input = photos.loading ? null : toInput(edited.values);
  const save = async (newInput: Api.FieldNoteInput, key: RecordKey): Promise<unknown> => {
    if (!note) return publishNote({ id: await getNoteId(), input: newInput }, key);
    return edited.saveLatest((values) => updateNote({ fieldNoteId: note.id, input: toInput(values)! }));
  };
  return {
    draft: edited.values,
    change: edited.change,
    photos,
    getNoteId,
    /** Undefined while something is missing, or a photo is not on the server yet */
    save: input ? (key: RecordKey) => save(input, key) : undefined,
  };
}
