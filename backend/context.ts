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
  /** When the caller did what he now sends, in milliseconds since 1970: without a signal it waits. */
  doneAt?: number;
}

/** Nothing waits for longer, not even in a tablet that nobody opens: all beyond comes of a clock that was set. */
const LONGEST_WAIT_MS = 30 * 86_400_000;

/** Whether to believe what a device says of a moment: its clock may have been wrong, or set since. */
export const canHaveBeen = (moment: unknown): moment is number =>
  typeof moment === 'number' && moment <= Date.now() && moment >= Date.now() - LONGEST_WAIT_MS;

/**
 * What a request says in its `extensions`. `doneAt` is there where the device has known how wrong its clock was; else it only
 * knows for how long the request has waited.
 */
export function readExtensions(extensions: Record<string, unknown> | undefined): Partial<Context> {
  const { recordKey, recordTry, madeFrom, doneAt, agoMs } = extensions ?? {};
  return {
    recordKey: typeof recordKey === 'string' ? recordKey : undefined,
    recordTry: typeof recordTry === 'number' ? recordTry : undefined,
    madeFrom: typeof madeFrom === 'object' ? ((madeFrom ?? undefined) as Context['madeFrom']) : undefined,
    doneAt: [doneAt, Date.now() - Number(agoMs)].find(canHaveBeen),
  };
}
