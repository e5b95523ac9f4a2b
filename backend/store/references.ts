import type { Context } from '../context';
import type { Kind } from './store';

type Reference<Answer> = (record: any, args: unknown, context: Context) => Answer;

/** Resolves a member to the record whose id is held: `author: one(ACCOUNTS, 'authorId')`. */
export const one =
  <Data>(kind: Kind<Data>, member: string): Reference<unknown> =>
  (record, _, { store }) =>
    store.get(kind, record[member]) ?? null;

/** The same for a list of ids; records that are gone are left out. */
export const many =
  <Data>(kind: Kind<Data>, member: string): Reference<unknown[]> =>
  (record, _, { store }) =>
    (record[member] ?? []).flatMap((id: string) => store.get(kind, id) ?? []);
