import type { Reference } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useAddNote, useDeleteNote } from '../changes';

export type JobNote = Api.JobNoteFragment;
type HeldJob = { id: string; notes?: readonly Reference[] | null } | null;

/**
 * The comment joins the held job at once, before the job is read again: somebody who doesn't see his comment writes it
 * a second time.
 */
export function useAddJobNote() {
  const { cache } = useApolloClient();
  const addNote = useAddNote();
  return async (variables: Parameters<typeof addNote>[0], key?: RecordKey): Promise<JobNote> => {
    const note = await addNote(variables, key);
    const __ref = cache.identify(note)!;
    const join = (job: HeldJob) =>
      job?.id === variables.jobId && !job.notes?.some((held) => held.__ref === __ref)
        ? { ...job, notes: [...(job.notes ?? []), { __ref }] }
        : job;
    cache.modify<Record<string, any>>({ fields: { job: join, getJobByUsersFieldCategories: join } });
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
