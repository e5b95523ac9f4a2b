import type { ApolloCache, ObservableQuery } from '@apollo/client';
import { noop } from '@/lib/values';

/**
 * Options of a mutation after which paged lists and totals, named by their root fields, are read again:
 * `useMutation(DELETE_HARVEST, readAgain('getHarvest'))`.
 */
export const readAgain = (...fieldNames: string[]) => ({
  update(cache: ApolloCache) {
    for (const fieldName of fieldNames) cache.evict({ id: 'ROOT_QUERY', fieldName });
    cache.gc();
  },
  // Apollo Client 4.3 ignores an eviction after a failed answer, and while another is on its way.
  onQueryUpdated(query: ObservableQuery<any, any>) {
    query.refetch().catch(noop); // the list tells that it could not be read
  },
});
