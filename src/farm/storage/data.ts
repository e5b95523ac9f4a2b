import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { keepPrevious } from '@/core/graphql/keepPrevious';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { usePagedList } from '@/core/graphql/usePagedList';
import { SortDirectionEnum } from '@/core/schema/enums';
import { GET_AGGREGATED_HARVEST_BATCHES, GET_HARVEST_BATCHES, REGISTER_WASTED_HARVEST } from './documents';

/** What one harvest brought from one field, and what has become of it: weights in kilograms */
export type HarvestBatch = Api.HarvestBatchFragment;
export type StorageTotals = Api.GetAggregatedHarvestBatchesQuery['getAggregatedHarvestBatches'][number];

const HARVEST_BATCHES_PAGE_SIZE = 10;
const HARVEST_BATCHES_DEFAULT_SORT = { field: 'date', direction: SortDirectionEnum.Desc };
const OLDEST_FIRST = { field: 'date', direction: SortDirectionEnum.Asc };

type BatchListOptions = { filterBy?: Api.HarvestBatchFilterInput; sortBy?: Api.SortByInput[]; skip?: boolean };

/** The batches, newest first unless asked for otherwise */
export const useHarvestBatchesPaginated = ({
  filterBy,
  sortBy = [HARVEST_BATCHES_DEFAULT_SORT],
  skip,
}: BatchListOptions = {}) =>
  usePagedList(
    useQuery(GET_HARVEST_BATCHES, {
      variables: {
        locationId: useLocation().id,
        pageInput: { limit: HARVEST_BATCHES_PAGE_SIZE, offset: 0, sortBy },
        ...(filterBy && { filterBy }),
      },
      skip,
    }),
    (data) => data.getHarvestBatches,
    'errors.getHarvestBatches.message',
  );

/**
 * `totals` has one record, or none where no batch matches, and may still be those of the filter before; `current` are
 * those of this filter and no other.
 */
export function useAggregatedHarvestBatchesQuery(filterBy: Api.AggregatedHarvestBatchFilterInput, skip = false) {
  const query = useQuery(GET_AGGREGATED_HARVEST_BATCHES, {
    variables: { locationId: useLocation().id, filterBy },
    skip,
  });
  const { data, loading, refetch } = query;
  return {
    totals: keepPrevious(query)?.getAggregatedHarvestBatches,
    current: data?.getAggregatedHarvestBatches,
    loading,
    refetch,
  };
}

/** Null where there is none, undefined while nobody knows */
function useOneHarvestBatch(order: Api.SortByInput) {
  const { data, error, refetch } = useQuery(GET_HARVEST_BATCHES, {
    variables: { locationId: useLocation().id, pageInput: { limit: 1, offset: 0, sortBy: [order] } },
  });
  return { batch: data && (data.getHarvestBatches.content[0] ?? null), error, refetch };
}
export const useFirstHarvestBatch = () => useOneHarvestBatch(OLDEST_FIRST);
export const useLatestHarvestBatch = () => useOneHarvestBatch(HARVEST_BATCHES_DEFAULT_SORT);

/** Gives a batch as the server has it now, or nothing for one that is gone. */
export function useReadBatch() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  return async ({ id, variety }: HarvestBatch): Promise<HarvestBatch | undefined> => {
    const variables = { locationId, filterBy: { varieties: [variety] }, pageInput: { limit: 0, offset: 0 } };
    const { data } = await client.query({ query: GET_HARVEST_BATCHES, variables, ...AS_IT_IS_NOW });
    return data?.getHarvestBatches.content.find((batch) => batch.id === id);
  };
}

export const useRegisterWastedHarvest = change(REGISTER_WASTED_HARVEST, 'storage');
