import type { Context } from './context';
import { forbidden, notFound } from './errors';
import type { AccountRoleEnum } from './schema/types';
import { kind, type Kind, type Store, type Stored } from './store/store';

/** One role of one account on one farm. */
export interface MemberRecord {
  farmId: string;
  accountId: string;
  role: AccountRoleEnum;
  /** The crop categories that an advisor may see. */
  categoryIds?: string[];
  /** Invited by an address that he has not proved to be his: until then the farm is closed to him. */
  isWaiting?: boolean;
  externalSource?: 'REA';
}

export const MEMBERS = kind<MemberRecord>('member');

/** Where an account has several roles on a farm, the first of these counts. */
const STRONGEST_FIRST: AccountRoleEnum[] = ['FARMER', 'MANAGER', 'ADVISOR', 'DRIVER', 'ADMIN'];

/** What the caller is, on which farms */
export const membershipsOf = ({ store, callerId }: Context): Stored<MemberRecord>[] =>
  store.find(MEMBERS, { accountId: callerId }).filter(({ isWaiting }) => !isWaiting);

/** The caller's role on a farm, which must be one of `allowed` when these are given. */
export function requireRole(context: Context, farmId: string, allowed?: AccountRoleEnum[]): Stored<MemberRecord> {
  const memberships = membershipsOf(context).filter((membership) => membership.farmId === farmId);
  const [membership] = memberships.toSorted(
    (a, b) => STRONGEST_FIRST.indexOf(a.role) - STRONGEST_FIRST.indexOf(b.role),
  );
  if (!membership) throw forbidden('You are not a member of this farm', 'NO_MEMBER_OF_FARM');
  if (allowed && !allowed.includes(membership.role))
    throw forbidden('Your role on this farm does not allow this', 'ROLE_DOES_NOT_ALLOW_THIS');
  return membership;
}

/** Who runs the farm. */
export const officeOf = (store: Store, farmId: string) =>
  store
    .find(MEMBERS, { farmId })
    .flatMap(({ role, accountId }) => (role === 'FARMER' || role === 'MANAGER' ? accountId : []));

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
