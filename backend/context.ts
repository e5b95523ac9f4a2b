import type { Store } from './store/store';

/** What every resolver gets, beside its arguments. */
export interface Context {
  store: Store;
  /** The account that asks. */
  callerId: string;
  /** The address under which the caller reached this server, for links to files and pages. */
  origin: string;
}
