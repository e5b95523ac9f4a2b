import type { Context } from '../context';
import { findAccountByEmail } from '../features/accounts';
import { makeSchema } from '../makeSchema';
import { seed } from '../seed';
import { Store } from '../store/store';

/** The backend without a server: the demo farm in memory, asked by one of its people. */
export function openBackend(email = 'farmer@tillora.example') {
  const store = new Store();
  seed(store);
  const context: Context = { store, callerId: findAccountByEmail(store, email)!.id, origin: 'http://backend.test' };
  return { schema: makeSchema(), store, context };
}
