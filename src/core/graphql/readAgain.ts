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
  // Nor does it tell what a list behind another screen had before: the list itself does.
  onQueryUpdated(query: ObservableQuery<any, any>) {
    readHeldPages(query, query.getCurrentResult().data).catch(noop); // the list tells that it could not be read
  },
});
