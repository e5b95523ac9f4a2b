import type { TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useLocation } from './currentFarm';
import { AS_IT_IS_NOW } from './graphql/useEditedRecord';

/**
 * A hook that gives the function to ask the server for a record of the farm: as it is now, or nothing where it is gone.
 * Whatever shows it follows. `const useReadSale = readNow(GET_SALE, (data) => data.getSaleById)`
 */
export const readNow = <Data, Item extends { id: string }>(
  query: TypedDocumentNode<Data, { locationId: string; id: string }>,
  getItem: (data: Data) => Item | null | undefined,
) =>
  function useRead() {
    const client = useApolloClient();
    const locationId = useLocation().id;
    return async (id: string): Promise<Item | null | undefined> => {
      const { data } = await client.query({ query, variables: { locationId, id }, ...AS_IT_IS_NOW });
      return data && getItem(data);
    };
  };

/** The same for a record that comes with its whole list only */
export const readFromList = <Data, Item extends { id: string }>(
  query: TypedDocumentNode<Data, { locationId: string }>,
  getList: (data: Data) => readonly Item[],
) =>
  function useRead() {
    const client = useApolloClient();
    const locationId = useLocation().id;
    return async (id: string): Promise<Item | undefined> => {
      const { data } = await client.query({ query, variables: { locationId }, ...AS_IT_IS_NOW });
      return data && getList(data as Data).find((item) => item.id === id);
    };
  };
