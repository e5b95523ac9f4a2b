import type { Store } from './store/store';

/** What every resolver gets, beside its arguments. */
export interface Context {
  store: Store;
  /** The account that asks. */
  callerId: string;
  /** The address under which the caller reached this server, for links to files and pages. */
  origin: string;
  /** The key that a device has given to what the request makes, and the number of this try. See `once`. */
  recordKey?: string;
  recordTry?: number;
}

/** What a request says in its `extensions`. */
export function readRecordKey(extensions: Record<string, unknown> | undefined): Partial<Context> {
  const { recordKey, recordTry } = extensions ?? {};
  if (typeof recordKey !== 'string') return {};
  return { recordKey, recordTry: typeof recordTry === 'number' ? recordTry : undefined };
}
