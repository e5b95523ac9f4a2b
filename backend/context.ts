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
  /** The records that a change was made from: by their ids, the number of the latest write when each was read */
  madeFrom?: Record<string, number>;
  /** Milliseconds since the caller did what he now sends: without a signal it waits. No time of day, for clocks are wrong. */
  agoMs?: number;
}

/** What a request says in its `extensions`. */
export function readExtensions(extensions: Record<string, unknown> | undefined): Partial<Context> {
  const { recordKey, recordTry, madeFrom, agoMs } = extensions ?? {};
  return {
    recordKey: typeof recordKey === 'string' ? recordKey : undefined,
    recordTry: typeof recordTry === 'number' ? recordTry : undefined,
    madeFrom: typeof madeFrom === 'object' ? ((madeFrom ?? undefined) as Context['madeFrom']) : undefined,
    agoMs: typeof agoMs === 'number' && agoMs > 0 ? agoMs : undefined,
  };
}
