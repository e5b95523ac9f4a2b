import { useQuery, useSubscription } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { usePagedList } from '@/core/graphql/usePagedList';
import { readNow } from '@/core/readNow';
import { emptyArr } from '@/lib/values';
import {
  GET_FIELD_NOTE,
  GET_FIELD_NOTE_STATS,
  GET_FIELD_NOTES_PAGINATED,
  NOTIFICATION_SUBSCRIPTION,
} from './documents';
import { makeNotesPaginatedQueryVariables, NOTES_MONITORING_CATEGORIES } from './logic';

export type FieldNote = Api.FieldNoteFragment;

export type NotesFilterValues = {
  fieldId?: string;
  label?: string;
  query?: string;
  authorIds?: string[];
  causeIds?: string[];
};

/** The farm's notes, the newest first */
export function useFieldNotesPaginated(filter: NotesFilterValues = {}) {
  const variables = makeNotesPaginatedQueryVariables(useLocation().id, filter);
  const query = useQuery(GET_FIELD_NOTES_PAGINATED, { variables });
  return usePagedList(query, (data) => data.fieldNotes, 'errors.fieldNotes.message');
}

/** All counts and traps of the farm, the newest first; none as long as they are not known. Maps need no farm. */
export function useMonitoringNotes(skip: boolean): readonly FieldNote[] {
  const variables = makeNotesPaginatedQueryVariables(useLocation()?.id, { categories: NOTES_MONITORING_CATEGORIES });
  const { data } = useQuery(GET_FIELD_NOTES_PAGINATED, {
    variables,
    skip: skip || !variables.locationId,
    fetchPolicy: 'cache-and-network',
  });
  return data?.fieldNotes.content ?? emptyArr;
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
