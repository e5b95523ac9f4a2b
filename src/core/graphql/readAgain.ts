import type { ApolloCache, ObservableQuery } from '@apollo/client';
import { noop } from '@/lib/values';
import { readHeldPages } from './pageReader';

/**
 * Options of a mutation after which paged lists and totals, named by their root fields, are read again. `core/change.ts`
 * knows these names by subject.
 */
export const readAgain = (...fieldNames: string[]) => ({
  update(cache: ApolloCache) {
    for (const fieldName of fieldNames) cache.evict({ id: 'ROOT_QUERY', fieldName });
    cache.gc();
  },
  // Apollo Client 4.3 ignores an eviction after a failed answer, and while another is on its way.
  onQueryUpdated(query: ObservableQuery<any, any>, _: unknown, before?: { result: object | null }) {
    readHeldPages(query, before?.result).catch(noop); // the list tells that it could not be read
  },
});
