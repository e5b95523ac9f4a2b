import { useApolloClient } from '@apollo/client/react';
import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import type { DoneAt } from '@/lib/steadyClock';
import { changeHeldJob, useAddNote, useDeleteNote } from '../changes';

export type JobNote = Api.JobNoteFragment;

/**
 * The comment joins the held job at once, before the job is read again: somebody who doesn't see his comment writes it
 * a second time.
 */
export function useAddJobNote() {
  const client = useApolloClient();
  const addNote = useAddNote();
  return async (variables: Parameters<typeof addNote>[0], key?: RecordKey, doneAt?: DoneAt): Promise<JobNote> => {
    const note = await addNote(variables, key, doneAt);
    changeHeldJob(client, variables.jobId, ({ notes, ...job }) => ({
      ...job,
      notes: [...(notes ?? []).filter(({ id }) => id !== note.id), note],
    }));
    return note;
  };
}

export function useDeleteJobNote() {
  const { cache } = useApolloClient();
  const deleteNote = useDeleteNote();
  return async (variables: Parameters<typeof deleteNote>[0]) => {
    const note = await deleteNote(variables);
    cache.evict({ id: cache.identify(note) }); // lists leave out what is gone
    return note;
  };
}
