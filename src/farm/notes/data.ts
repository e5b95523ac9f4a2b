import { useQuery, useSubscription } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { usePagedList } from '@/core/graphql/usePagedList';
import { readNow } from '@/core/readNow';
import {
  GET_FIELD_NOTE,
  GET_FIELD_NOTE_STATS,
  GET_FIELD_NOTES_PAGINATED,
  NOTIFICATION_SUBSCRIPTION,
} from './documents';
import { makeNotesPaginatedQueryVariables } from './logic';

export type FieldNote = Api.FieldNoteFragment;

export const useFieldNotesPaginatedQuery = (
  options: useQuery.Options<Api.FieldNotesPaginatedQuery, Api.FieldNotesPaginatedQueryVariables>,
) => useQuery(GET_FIELD_NOTES_PAGINATED, options);

export type NotesFilterValues = {
  fieldId?: string;
  label?: string;
  query?: string;
  authorIds?: string[];
  causeIds?: string[];
};

/** The farm's notes, the newest first */
export function useFieldNotesPaginated({ fieldId, label, query, authorIds, causeIds }: NotesFilterValues = {}) {
  const variables = makeNotesPaginatedQueryVariables(
    useLocation().id,
    fieldId,
    label,
    query,
    undefined,
    authorIds,
    causeIds,
  );
  const notes = useFieldNotesPaginatedQuery({ variables });
  return usePagedList(notes, (data) => data.fieldNotes, 'errors.fieldNotes.message');
}

export const useNoteStatsQuery = () => useQuery(GET_FIELD_NOTE_STATS, { variables: { locationId: useLocation().id } });

/** A note as far as it is known: what its opener held, until the server has answered; null when it is gone */
export function useFieldNoteQuery(held: FieldNote) {
  const { data, refetch } = useQuery(GET_FIELD_NOTE, { variables: { locationId: useLocation().id, id: held.id } });
  return { note: data ? data.getFieldNote : held, refetch };
}

export const useReadFieldNote = readNow(GET_FIELD_NOTE, (data) => data.getFieldNote);

/** Hears what was found on the user's photos. Answers name no note: listen only once the server has the question. */
export function useAdvice(isAwaited: boolean, onAnswer: (text: string) => void): void {
  useSubscription(NOTIFICATION_SUBSCRIPTION, {
    skip: !isAwaited,
    onData: ({ data }) => onAnswer(data.data?.notificationX.messages[0]?.content ?? ''),
  });
}
