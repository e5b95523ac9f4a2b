import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation, useSalesActivationSeason } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { keepPrevious } from '@/core/graphql/keepPrevious';
import { usePagedList } from '@/core/graphql/usePagedList';
import { readNow } from '@/core/readNow';
import { SortDirectionEnum } from '@/core/schema/enums';
import { usePhotoList } from '@/ui/photos/usePhotoList';
import { useRouteKey } from '@/ui/savingScreen';
import {
  CANCEL_SALE,
  CREATE_SALE,
  DELETE_SALE,
  DELETE_SALE_IMAGE,
  EDIT_SALE,
  GET_AGGREGATED_SALES,
  GET_SALE,
  GET_SALES_PAGINATED,
  RETURN_SALE,
  UPLOAD_SALE_IMAGE,
} from './documents';

/** As lists have it */
export type Sale = Api.SaleListFragment;
export type FullSale = Api.SaleFragment;
/** What was sold in one currency */
export type SalesTotals = Api.GetAggregatedSalesQuery['getAggregatedSales'][number];

const SALES_PAGE_SIZE = 10;
const { Asc, Desc } = SortDirectionEnum;
/** The newest first, and of one day the one that was entered last */
const SALES_DEFAULT_SORT = [
  { field: 'date', direction: Desc },
  { field: 'id', direction: Desc },
];
const OLDEST_FIRST = [{ field: 'date', direction: Asc }];

// ---------------------------------------------------------------- reading

export const useSalesPaginated = (filterBy?: Api.SaleFilterInput, sortBy: Api.SortByInput[] = SALES_DEFAULT_SORT) =>
  usePagedList(
    useQuery(GET_SALES_PAGINATED, {
      variables: {
        locationId: useLocation().id,
        pageInput: { sortBy, offset: 0, limit: SALES_PAGE_SIZE },
        ...(filterBy && { filterBy }),
      },
    }),
    (data) => data.getSales,
    'errors.getSales.message',
  );

/** The farm's oldest sale: null where there is none, undefined while nobody knows */
export function useFirstSale() {
  const { data, error, refetch } = useQuery(GET_SALES_PAGINATED, {
    variables: { locationId: useLocation().id, pageInput: { limit: 1, offset: 0, sortBy: OLDEST_FIRST } },
    fetchPolicy: 'cache-and-network',
  });
  return { sale: data && (data.getSales.content[0] ?? null), error, refetch };
}

export const useSaleById = (id: string) =>
  useQuery(GET_SALE, { variables: { locationId: useLocation().id, id }, fetchPolicy: 'cache-and-network' });

export const useReadSale = readNow(GET_SALE, (data) => data.getSaleById);

/** One record for each currency */
export function useAggregatedSalesQuery(filterBy: Api.AggregatedSalesFilterInput) {
  const query = useQuery(GET_AGGREGATED_SALES, { variables: { locationId: useLocation().id, filterBy } });
  return { totals: keepPrevious(query)?.getAggregatedSales, loading: query.loading, refetch: query.refetch };
}

/** What can be sold of a variety: since the farm keeps its sales, and only what is not sold out */
export function useHarvestBatchesFilterForSale(variety: string) {
  const { dateFrom } = useSalesActivationSeason();
  return { dateFrom, onlySoldBatches: false, varieties: variety ? [variety] : null };
}

// ---------------------------------------------------------------- changing

/** What is sold leaves the storage, and whoever has bought something can't be deleted any more. */
const WITH_STORAGE = ['sales', 'customers', 'storage'] as const;

export const useCreateSale = change(CREATE_SALE, ...WITH_STORAGE);
export const useEditSale = change(EDIT_SALE, 'sales', 'customers');
export const useDeleteSale = change(DELETE_SALE, ...WITH_STORAGE);
/** Offered for goods that are spoilt: they become waste. */
export const useCancelSale = change(CANCEL_SALE, ...WITH_STORAGE);
/** Offered for goods that came back: they are in storage again. */
export const useReturnSale = change(RETURN_SALE, ...WITH_STORAGE);

const useUploadSaleImage = change(UPLOAD_SALE_IMAGE);
const useDeleteSaleImage = change(DELETE_SALE_IMAGE);

/**
 * The photos of a sale, or of one that is being registered. They go up at once; the sale has them when it is saved. One
 * that it has already leaves it at once.
 */
export function useSalePhotos(sale?: Pick<FullSale, 'id' | 'images'>) {
  const { cache } = useApolloClient();
  const locationId = useLocation().id;
  const form = useRouteKey();
  const uploadImage = useUploadSaleImage();
  const deleteImage = useDeleteSaleImage();
  return usePhotoList(sale ? `sale ${sale.id}` : `new sale of ${locationId} in ${form}`, sale?.images, {
    upload: ({ uri, name, type }, key) => uploadImage({ file: { uri, name, type } }, key),
    async remove({ id: fileId }) {
      const isGone = await deleteImage({ fileId });
      if (isGone) cache.evict({ id: cache.identify({ __typename: 'File', id: fileId }) }); // the sale leaves it out
      return isGone;
    },
  });
}
