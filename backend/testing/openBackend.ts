import { parse, validate } from 'graphql';
import { readExtensions, type Context } from '../context';
import { execute } from '../execute';
import { findAccountByEmail } from '../features/people/accounts';
import { makeSchema } from '../makeSchema';
import { openDemo } from '../seed/demo';

const schema = makeSchema();

/**
 * The backend without a server, asked by one person of the demo farm. For what a second person sees of it, open it
 * again with the same store.
 */
export function openBackend(person = 'farmer', store = openDemo()) {
  const { id: callerId } = findAccountByEmail(store, `${person}@tillora.example`)!;
  const contextValue: Context = { store, callerId, origin: 'http://backend.test' };

  /** Answers the data, or fails with the first error. `extensions` are those of a request: the key of what it makes. */
  async function ask(
    source: string,
    variableValues?: Record<string, unknown>,
    extensions?: Record<string, unknown>,
  ): Promise<any> {
    const document = parse(source);
    const context = { ...contextValue, ...readExtensions(extensions) };
    const [mistake] = validate(schema, document);
    const answer = mistake
      ? { errors: [mistake] }
      : await execute({ schema, document, contextValue: context, variableValues });
    if (answer.errors) throw answer.errors[0];
    return answer.data;
  }
  return { schema, context: contextValue, store, ask };
}
