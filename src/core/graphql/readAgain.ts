import type { ApolloCache, ObservableQuery } from '@apollo/client';
import { noop, wait } from '@/lib/values';
import { readHeldPages } from './pageReader';
import type { WholeValuesCache } from './wholeValues';

/** Forgets what is held under these names of the root. Apollo Client reads by itself what of it is on screen. */
export function forget(cache: ApolloCache, fieldNames: readonly string[]): void {
  for (const fieldName of fieldNames) cache.evict({ id: 'ROOT_QUERY', fieldName });
  cache.gc();
}

const readings = new Set<Promise<unknown>>();

/**
 * Options of a mutation after which paged lists and totals, named by their root fields, are read again. `core/change.ts`
 * knows these names by subject.
 */
export function readAgain(...fieldNames: string[]) {
  let held: ApolloCache | undefined;
  return {
    update(cache: ApolloCache) {
      held = cache;
      (cache as WholeValuesCache).makeStale(fieldNames);
      cache.gc();
    },
    // Apollo Client 4.3 reads nothing by itself after a failed answer, and while another is on its way.
    onQueryUpdated(query: ObservableQuery<any, any>) {
      // Whoever has left it meanwhile reads it anew when he comes back. Else the list tells that it could not be read.
      const reading = readHeldPages(query).catch(() => held && forget(held, fieldNames));
      readings.add(reading);
      void reading.finally(() => readings.delete(reading));
    },
  };
}

/** As long as people wait to see what they have saved where it belongs. Without it they would take it for lost. */
const LONGEST_WAIT_MS = 3_000;

/** Waits until what has changed was read again; on a weak signal not for long. */
export const untilReadAgain = (): Promise<unknown> =>
  readings.size > 0 ? Promise.race([Promise.all(readings), wait(LONGEST_WAIT_MS).then(noop)]) : Promise.resolve();
