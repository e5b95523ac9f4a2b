import { buildSchema, parse, type GraphQLObjectType } from 'graphql';
import { expect, test } from 'vitest';
import type { Context } from './context';
import { execute } from './execute';
import { kind, Store } from './store/store';

const THINGS = kind<{ size: number }>('thing');
const add = (size: number) => (store: Store) => store.add(THINGS, { size });

test.each([
  ['what can be answered', add(3), { data: { add: { size: 3 } } }, 1],
  ['not what makes the answer fail', add(1.5), { data: null, errors: [expect.anything()] }, 0],
  [
    'nothing of a resolver that waits',
    async (store: Store) => add(3)(store),
    { data: null, errors: [expect.anything()] },
    0,
  ],
  [
    'nothing on a full disk, and says that it may come again',
    () => {
      throw Object.assign(new Error('disk is full'), { code: 'SQLITE_FULL' });
    },
    { data: null, errors: [{ extensions: { code: 'UNAVAILABLE' } }] },
    0,
  ],
])('a mutation writes %s', async (_, resolve, expected, count) => {
  const schema = buildSchema('type Thing { size: Int } type Query { things: Int } type Mutation { add: Thing }');
  const mutation = schema.getType('Mutation') as GraphQLObjectType<unknown, Context>;
  mutation.getFields().add.resolve = (_source, _args, { store }) => resolve(store);
  const store = new Store();
  const contextValue: Context = { store, callerId: '1', origin: '' };
  expect(await execute({ schema, document: parse('mutation { add { size } }'), contextValue })).toMatchObject(expected);
  expect(store.find(THINGS)).toHaveLength(count);
});
