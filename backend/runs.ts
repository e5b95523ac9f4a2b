import type { Context } from './context';
import { toMoment } from './days';
import type { Journal } from './store/journal';
import { isAtMost } from './store/search';
import { kind, type Kind, type Store } from './store/store';

/** What came of a key from a device. A request that names it again means the same record. */
export interface RunRecord extends Journal {
  /** See `nameRun` */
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

/** The same key from somebody else, for another farm or of another mutation means something else. */
export const nameRun = (callerId: string, mutation: string, ownerId: unknown, recordKey: string, jobId: unknown) =>
  JSON.stringify([callerId, mutation, ownerId, recordKey, jobId]);

/** Ids are digits, and keys never are: neither can be taken for the other. */
export const isId = (idOrKey: string): boolean => /^\d+$/.test(idOrKey);

/**
 * The id of a record that the app may name by the key under which it has sent it: whoever lost the answer has no other
 * name for what he takes back. A key names only what the caller himself has made, and where a farm is named, made there.
 */
export function toId({ store, callerId }: Context, { name }: Kind<any>, idOrKey: string, farmId?: string): string {
  if (isId(idOrKey)) return idOrKey;
  const isOwn = (run: RunRecord) => {
    const [sender, , ownerId] = JSON.parse(run.name);
    return sender === callerId && (!farmId || ownerId === farmId);
  };
  const writes = store.find(RUNS, { recordKey: idOrKey }).flatMap((run) => (isOwn(run) ? run.writes : []));
  return writes.find((write) => write.kind.name === name && !write.before)?.id ?? idOrKey;
}
