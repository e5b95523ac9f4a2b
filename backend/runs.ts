import type { Context } from './context';
import { toMoment } from './days';
import type { Journal } from './store/journal';
import { isAtMost } from './store/search';
import { kind, type Kind, type Store } from './store/store';

/** What came of a key from a device. A request that names it again means the same record. */
export interface RunRecord extends Journal {
  /** Whose key it is, and of which mutation on which farm and job */
  name: string;
  recordKey: string;
  /** The latest try that has arrived */
  recordTry: number;
  input: string;
  answer: string;
}

export const RUNS = kind<RunRecord>('run');

/** For as long as anybody may press again: an app that was closed over a request keeps it for a while. */
const KEPT_MS = 30 * 86_400_000;

export function forgetOldRuns(store: Store): void {
  const isOld = isAtMost('createdAt', toMoment(Date.now() - KEPT_MS));
  for (const id of store.search(RUNS, isOld, ['id'], ['createdAt'])) store.remove(RUNS, id);
}

/**
 * The id of a record that the app may name by the key under which it has sent it: whoever lost the answer has no other
 * name for what he takes back.
 */
export function toId({ store }: Context, { name }: Kind<any>, idOrKey: string): string {
  const writes = store.find(RUNS, { recordKey: idOrKey }).flatMap((run) => run.writes);
  return writes.find((write) => write.kind.name === name && !write.before)?.id ?? idOrKey;
}
