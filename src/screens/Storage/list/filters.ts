import type { SeasonBoundaries } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';

export const FILTER_SOLD_BATCHES = 'FILTER_SOLD_BATCHES';
export const FILTER_NOT_SOLD_BATCHES = 'FILTER_NOT_SOLD_BATCHES';

export type StorageFilterValues = { variety?: string; status?: string };

type Filters = { filterBy?: Api.HarvestBatchFilterInput; totalsBy: Api.AggregatedHarvestBatchFilterInput };

/** What the server filters the batches by, and their totals: these count whatever was sold, too. */
export function makeStorageFilters(
  { variety, status }: StorageFilterValues,
  season: SeasonBoundaries | undefined,
): Filters {
  const filterBy = {
    ...(variety && { varieties: [variety] }),
    ...(status && { onlySoldBatches: status === FILTER_SOLD_BATCHES }),
    ...season,
  };
  return {
    filterBy: Object.keys(filterBy).length ? filterBy : undefined,
    totalsBy: { varieties: variety ? [variety] : null, ...season },
  };
}
