import type { StoreObject, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { change } from './change';
import { useLocation } from './currentFarm';
import type { RecordKey } from './graphql/recordKeys';

type OfFarm = { locationId: string };
type Row = { id: string };

/**
 * The same as `change`, for a new record of a short list. Where the list is held, it has the record at once; else the next
 * screen reads it whole.
 */
export const createInList = <Data extends object, Variables extends OfFarm, List extends object>(
  mutation: TypedDocumentNode<Data, Variables>,
  list: TypedDocumentNode<List, OfFarm>,
) => {
  const useCreate = change(mutation);
  return function useCreateInList() {
    const { cache } = useApolloClient();
    const locationId = useLocation().id;
    const create = useCreate();
    return async (variables: Omit<Variables, 'locationId'>, key: RecordKey) => {
      const created = await create(variables, key);
      const { id } = created as Row;
      const query = list as TypedDocumentNode<Record<string, Row[]>, OfFarm>;
      cache.updateQuery({ query, variables: { locationId } }, (held) => {
        if (!held) return undefined;
        const [[name, rows]] = Object.entries(held);
        return { [name]: [...rows.filter((row) => row.id !== id), created as Row] }; // its first answer may have been lost
      });
      return created;
    };
  };
};

/** The same as `change`, for a record that is deleted: all lists leave it out. */
export const deleteFromLists = <Data extends object, Variables extends OfFarm>(
  mutation: TypedDocumentNode<Data, Variables>,
) => {
  const useDelete = change(mutation);
  return function useDeleteFromLists() {
    const { cache } = useApolloClient();
    const remove = useDelete();
    return async (variables: Omit<Variables, 'locationId'>): Promise<void> => {
      const deleted = await remove(variables);
      cache.evict({ id: cache.identify(deleted as StoreObject) });
    };
  };
};
