import type { TypedDocumentNode } from '@apollo/client';
import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { keepPrevious } from '@/core/graphql/keepPrevious';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { usePagedList } from '@/core/graphql/usePagedList';
import { SortDirectionEnum } from '@/core/schema/enums';
import { withoutEmpty } from '@/lib/records';
import {
  CREATE_DISPOSE,
  CREATE_PURCHASE,
  CREATE_RECOUNT,
  DELETE_PRODUCT_INVENTORY_LOG,
  GET_PRODUCT_INVENTORY_CONSUMPTION,
  GET_PRODUCT_INVENTORY_COST_STATS,
  GET_PRODUCT_INVENTORY_DISPOSE,
  GET_PRODUCT_INVENTORY_MOVEMENTS,
  GET_PRODUCT_INVENTORY_PURCHASE,
  GET_PRODUCT_INVENTORY_RECOUNT,
  GET_STOCK_PRODUCT_INVENTORIES,
  GET_STOCK_PRODUCT_INVENTORY_BY_PRODUCT_ID,
  UPDATE_PURCHASE_PRICE,
} from './documents';

export type StockRecord = Api.StockProductInventoryFragment;
export type StockMovement = Api.ProductInventoryMovementFragment;
export type StockFigures = Api.ProductInventoryCostStatsFragment;

// ---------------------------------------------------------------- lists and figures

const PAGE_SIZE = 20;

/** What came in and went out, newest first */
export const useProductInventoryMovementsPaginated = ({
  filterBy,
  skip,
}: {
  filterBy: Api.ProductInventoryMovementFilterInput;
  skip?: boolean;
}) =>
  usePagedList(
    useQuery(GET_PRODUCT_INVENTORY_MOVEMENTS, {
      variables: {
        locationId: useLocation().id,
        filterBy: withoutEmpty(filterBy),
        pageInput: { limit: PAGE_SIZE, offset: 0, sortBy: [{ field: 'date', direction: SortDirectionEnum.Desc }] },
      },
      fetchPolicy: 'cache-and-network', // the inventory has several lists, and opens one of them again
      skip,
    }),
    (data) => data.getProductInventoryMovements,
    'errors.somethingWrong.message',
  );

/** What there is of each product, by its name */
export const useStockProductInventoryPaginated = ({
  filterBy = {},
  skip,
}: {
  filterBy?: Api.StockProductInventoryFilterInput;
  skip?: boolean;
} = {}) =>
  usePagedList(
    useQuery(GET_STOCK_PRODUCT_INVENTORIES, {
      variables: {
        locationId: useLocation().id,
        filterBy: withoutEmpty(filterBy),
        pageInput: {
          limit: PAGE_SIZE,
          offset: 0,
          sortBy: [{ field: 'productName', direction: SortDirectionEnum.Asc }],
        },
      },
      fetchPolicy: 'cache-and-network',
      skip,
    }),
    (data) => data.getStockProductInventories,
    'errors.somethingWrong.message',
  );

/** `figures` are null on a farm that has never kept stock. */
export function useProductInventoryStats(filter: Api.ProductInventoryCostStatsFilterInput) {
  const variables = { locationId: useLocation().id, filter: withoutEmpty(filter) };
  const query = useQuery(GET_PRODUCT_INVENTORY_COST_STATS, { variables });
  const { loading, error, refetch } = query;
  useKeepFresh(refetch);
  return { figures: keepPrevious(query)?.getProductInventoryCostStats, loading, error, refetch };
}

// ---------------------------------------------------------------- single records

/** `stock` is null for a product that was never purchased, and undefined while nobody knows. */
export function useStockProductInventoryByProductId(productId: string | undefined) {
  const { data, error, refetch } = useQuery(GET_STOCK_PRODUCT_INVENTORY_BY_PRODUCT_ID, {
    variables: { locationId: useLocation().id, productId: productId ?? '' },
    skip: !productId,
  });
  useKeepFresh(refetch, { atOnce: true });
  return { stock: data?.getStockProductInventoryByProductId, error, refetch };
}

/** A hook for one movement of a type. `movement` is null for one that somebody has deleted. */
const movementReader = <Data extends object>(
  document: TypedDocumentNode<Data, { locationId: string; productInventoryMovementId: string }>,
) =>
  function useMovement(productInventoryMovementId: string) {
    const variables = { locationId: useLocation().id, productInventoryMovementId };
    const client = useApolloClient();
    const { data, error, refetch } = useQuery(document, { variables, fetchPolicy: 'cache-and-network' });
    useKeepFresh(refetch);
    const getMovement = (answer: object | undefined) => answer && (Object.values(answer)[0] as Data[keyof Data]);
    const readLatest = async () =>
      getMovement((await client.query<object>({ query: document, variables, ...AS_IT_IS_NOW })).data);
    return { movement: getMovement(data), error, refetch, readLatest };
  };

export const useProductInventoryPurchase = movementReader(GET_PRODUCT_INVENTORY_PURCHASE);
export const useProductInventoryRecount = movementReader(GET_PRODUCT_INVENTORY_RECOUNT);
export const useProductInventoryDispose = movementReader(GET_PRODUCT_INVENTORY_DISPOSE);
export const useProductInventoryConsumption = movementReader(GET_PRODUCT_INVENTORY_CONSUMPTION);

// ---------------------------------------------------------------- changes

export const useCreatePurchaseMutation = change(CREATE_PURCHASE, 'stock', 'products', 'economics');
export const useCreateDisposeMutation = change(CREATE_DISPOSE, 'stock', 'products', 'economics');
export const useCreateRecountMutation = change(CREATE_RECOUNT, 'stock', 'products', 'economics');
export const useDeleteProductInventoryLog = change(DELETE_PRODUCT_INVENTORY_LOG, 'stock', 'products', 'economics');
export const useUpdatePurchaseMutation = change(UPDATE_PURCHASE_PRICE, 'stock', 'economics');
