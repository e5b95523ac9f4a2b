import type { Context } from './context';
import { forbidden, notFound } from './errors';
import type { AccountRoleEnum } from './schema/types';
import { kind, type Kind, type Stored } from './store/store';

/** One role of one account on one farm. */
export interface MemberRecord {
  farmId: string;
  accountId: string;
  role: AccountRoleEnum;
  /** The crop categories that an advisor may see. */
  categoryIds?: string[];
  externalSource?: 'REA';
}

export const MEMBERS = kind<MemberRecord>('member');

/** Where an account has several roles on a farm, the first of these counts. */
const STRONGEST_FIRST: AccountRoleEnum[] = ['FARMER', 'MANAGER', 'ADVISOR', 'DRIVER', 'ADMIN'];

/** The caller's role on a farm, which must be one of `allowed` when these are given. */
export function requireRole(
  { store, callerId }: Context,
  farmId: string,
  allowed?: AccountRoleEnum[],
): Stored<MemberRecord> {
  const memberships = store.find(MEMBERS, { farmId, accountId: callerId });
  const [membership] = memberships.toSorted(
    (a, b) => STRONGEST_FIRST.indexOf(a.role) - STRONGEST_FIRST.indexOf(b.role),
  );
  if (!membership) throw forbidden('You are not a member of this farm');
  if (allowed && !allowed.includes(membership.role)) throw forbidden('Your role on this farm does not allow this');
  return membership;
}

/** A record of this farm. One of another farm is not there, whoever knows its id. */
export function recordOf<Data extends { farmId: string }>(
  { store }: Context,
  kind: Kind<Data>,
  farmId: string,
  id: string,
): Stored<Data> {
  const record = store.get(kind, id);
  if (record?.farmId !== farmId) throw notFound(kind.name);
  return record;
}
