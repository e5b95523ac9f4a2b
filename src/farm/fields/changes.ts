import { useApolloClient } from '@apollo/client/react';
import { makesStale } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { changeLatest } from '@/core/graphql/changeLatest';
import { inTurn } from '@/core/graphql/inTurn';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { noop } from '@/lib/values';
import { changeInLists, removeFromLists, useEditField } from './data';
import { DELETE_FIELD, GET_FIELDS, GET_WHOLE_FIELD, HAS_FIELD_HISTORY } from './documents';
import { hasValidGeometry } from './geometry';
import type { Field } from './types';

/**
 * Gives a field as the server has it now, or nothing when somebody has deleted it. What is on screen follows in both
 * cases.
 */
export function useReadField() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  return async (id: string): Promise<Field | undefined> => {
    const { data } = await client.query({ query: GET_WHOLE_FIELD, variables: { locationId, id }, ...AS_IT_IS_NOW });
    const field = data?.getField;
    if (field) changeInLists(client.cache, id, field);
    else client.query({ query: GET_FIELDS, variables: { locationId }, fetchPolicy: 'network-only' }).catch(noop);
    return hasValidGeometry(field) ? field : undefined;
  };
}

/** Tells whether anything was done on a field before today. As long as nobody knows, something was. */
export function useHasHistory() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  return async (fieldId: string): Promise<boolean> => {
    const question = { query: HAS_FIELD_HISTORY, variables: { locationId, fieldId }, ...AS_IT_IS_NOW };
    const answer = await client.query(question).catch(noop);
    return answer?.data?.hasFieldHistory ?? true;
  };
}

/** What no map can show counts as not saved. */
export function checkSaved(field: Api.FieldListFragment | null | undefined): Field {
  if (!hasValidGeometry(field)) throw new Error('No data or wrong field geometry');
  return field;
}

/**
 * Changes a field. The server takes whole fields only, so the input is made from the field as it is now:
 * `changeField(id, (field) => ({ ...makeUpdateFieldInput(field), numberOfPlants: 800 }))`
 */
export function useChangeField() {
  const locationId = useLocation().id;
  const readField = useReadField();
  const [editField] = useEditField();
  return (id: string, makeInput: (field: Field) => Api.FieldUpdateInput): Promise<Field> =>
    inTurn(`field ${id}`, () =>
      changeLatest(
        () => readField(id),
        async (field) => {
          const { data } = await editField({ variables: { locationId, id, input: makeInput(field) } });
          return checkSaved(data?.editField);
        },
      ),
    );
}

/** Deletes a field. One that somebody else has deleted already is gone all the same. */
export function useDeleteField() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  const readField = useReadField();
  return (id: string): Promise<void> =>
    changeLatest(
      () => readField(id),
      async () => {
        const variables = { locationId, id };
        await client.mutate({ mutation: DELETE_FIELD, variables, ...makesStale('notes', 'zones', 'jobs', 'stock') });
        removeFromLists(client.cache, id);
      },
      noop,
    );
}
