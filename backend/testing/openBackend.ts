import { graphql } from 'graphql';
import type { Context } from '../context';
import { findAccountByEmail } from '../features/accounts';
import { makeSchema } from '../makeSchema';
import { seed } from '../seed';
import { Store } from '../store/store';

const schema = makeSchema();

/**
 * The backend without a server, asked by one person of the demo farm. For what a second person sees of it, open it
 * again with the same store.
 */
export function openBackend(person = 'farmer', store = new Store()) {
  seed(store);
  const { id: callerId } = findAccountByEmail(store, `${person}@tillora.example`)!;
  const contextValue: Context = { store, callerId, origin: 'http://backend.test' };

  /** Answers the data, or fails with the first error. */
  async function ask(source: string, variableValues?: Record<string, unknown>): Promise<any> {
    const { data, errors } = await graphql({ schema, source, contextValue, variableValues });
    if (errors) throw errors[0];
    return data;
  }
  return { schema, context: contextValue, store, ask };
}
