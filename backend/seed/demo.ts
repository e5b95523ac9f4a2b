import { Store } from '../store/store';
import { seed } from './index';

let made: Store | undefined;

/** The demo farm in memory, in a store of its own. It is made once in each process: a copy takes a tenth of the time. */
export function openDemo(): Store {
  if (!made) seed((made = new Store()));
  return made.copy();
}
