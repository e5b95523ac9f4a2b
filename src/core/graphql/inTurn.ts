import type { ApolloCache, ApolloClient, OperationVariables, TypedDocumentNode, Unmasked } from '@apollo/client';
import { makeQueue } from '@/lib/queue';
import { atSignOut } from '../auth/atSignOut';
import { newRecordKey } from './recordKeys';

const queues = new Map<string, ReturnType<typeof makeQueue>>();
atSignOut(() => queues.clear());

/**
 * One write at a time for one record: requests overtake one another, and the first of two would win. Build the input
 * inside of `write`, from what is held by then: the answer to the write before. What still waits when somebody signs out
 * is never sent: the next user's token would go with it.
 */
export function inTurn<Result>(record: string, write: () => Promise<Result>): Promise<Result> {
  const queue = queues.get(record) ?? makeQueue();
  queues.set(record, queue);
  return queue(() => {
    if (queues.get(record) !== queue) throw Object.assign(new Error('The user has signed out'), { name: 'AbortError' });
    return write();
  });
}

/**
 * Changes settings of which the cache holds the answer to a query: they show at once, and change back when the server
 * can't be reached. `write` gets them as they were answered last, with this change; without an answer there is none.
 */
export async function changeAtOnce<Data, Variables extends OperationVariables>(
  { cache }: ApolloClient,
  held: { query: TypedDocumentNode<Data, Variables>; variables: Variables },
  change: (data: Unmasked<Data> | null) => Unmasked<Data> | null,
  write: (data: Unmasked<Data>) => Promise<unknown>,
): Promise<void> {
  await showMeanwhile(
    cache,
    (shown) => void shown.updateQuery(held, change),
    () =>
      inTurn(JSON.stringify(held), async () => {
        const data = change(cache.readQuery(held));
        if (data) await write(data);
      }),
  );
}

/** While the steps run, everybody sees the cache as `change` leaves it; then what they have brought. */
export async function showMeanwhile<Result>(
  cache: ApolloCache,
  change: (shown: ApolloCache) => void,
  steps: () => Promise<Result>,
): Promise<Result> {
  const layer = newRecordKey();
  cache.recordOptimisticTransaction(change, layer);
  try {
    return await steps();
  } finally {
    cache.removeOptimistic(layer);
  }
}
