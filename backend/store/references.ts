import type { Context } from '../context';
import type { Kind, Stored } from './store';

/** Resolves a member to the record whose id is held: `author: one(ACCOUNTS, 'authorId')`. Null when it is gone. */
export const one =
  <Data, Member extends string>(kind: Kind<Data>, member: Member) =>
  (record: { [Name in Member]?: string | null }, _: unknown, { store }: Context): Stored<Data> =>
    store.get(kind, record[member])!;

/** The same for a list of ids; records that are gone are left out. */
export const many =
  <Data, Member extends string>(kind: Kind<Data>, member: Member) =>
  (record: { [Name in Member]?: string[] | null }, _: unknown, { store }: Context): Stored<Data>[] =>
    (record[member] ?? []).flatMap((id) => store.get(kind, id) ?? []);
