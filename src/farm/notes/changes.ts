import { useApolloClient } from '@apollo/client/react';
import { change } from '@/core/change';
import { TYPENAME_FIELD_NOTE } from '@/core/schema/typenames';
import {
  ADD_FIELD_NOTE_COMMENT,
  CREATE_FIELD_NOTE,
  DELETE_FIELD_NOTE,
  DELETE_FIELD_NOTE_IMAGE,
  PUBLISH_FIELD_NOTE,
  SUBMIT_IMAGE_TO_PROCESS,
  SUBMIT_STATISTICS_FOR_FIELD_NOTE,
  UPDATE_FIELD_NOTE,
  UPLOAD_FIELD_NOTE_IMAGE,
} from './documents';

/** Makes an empty note, which nobody sees before it is published, and gives its id. */
export const useCreateFieldNote = change(CREATE_FIELD_NOTE);
export const usePublishFieldNote = change(PUBLISH_FIELD_NOTE, 'notes');
export const useUpdateFieldNote = change(UPDATE_FIELD_NOTE, 'notes');
export const useAddFieldNoteComment = change(ADD_FIELD_NOTE_COMMENT);
export const useUploadFieldNoteImage = change(UPLOAD_FIELD_NOTE_IMAGE);
export const useDeleteFieldNoteImage = change(DELETE_FIELD_NOTE_IMAGE);

/** The answer comes through `useAdvice`. */
export const useSubmitFieldNoteImageToProcess = change(SUBMIT_IMAGE_TO_PROCESS);
export const useSubmitStatisticsForFieldNote = change(SUBMIT_STATISTICS_FOR_FIELD_NOTE);

const useRemoveNote = change(DELETE_FIELD_NOTE, 'notes');
export function useDeleteFieldNote() {
  const { cache } = useApolloClient();
  const removeNote = useRemoveNote();
  return async (id: string): Promise<void> => {
    await removeNote({ id });
    cache.evict({ id: `${TYPENAME_FIELD_NOTE}:${id}` }); // lists leave out what is gone
  };
}
