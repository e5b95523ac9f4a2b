import type * as Api from '@/core/graphql/api';
import { AccountRoleEnum } from '@/core/schema/enums';

export type LocationMember = Api.GetLocationMembersQuery['members'][number];

/** Those who work on the farm now: without people who have not joined yet, and the owner once, not also as his own crew. */
export function getValidMembers(members: readonly LocationMember[]): LocationMember[] {
  const owners = new Set(
    members.filter(({ accountRole }) => accountRole === AccountRoleEnum.Farmer).map(({ account }) => account.id),
  );
  return members.filter(
    ({ account, accountRole }) =>
      !account.isPending && !(accountRole === AccountRoleEnum.Driver && owners.has(account.id)),
  );
}

/** The strongest first. Administrators don't work on a farm. */
const ROLES: AccountRoleEnum[] = [
  AccountRoleEnum.Farmer,
  AccountRoleEnum.Manager,
  AccountRoleEnum.Advisor,
  AccountRoleEnum.Driver,
  AccountRoleEnum.Admin,
];

/** Somebody on the farm, with all that he is there */
export type FarmPerson = Omit<LocationMember, 'accountRole'> & { roles: AccountRoleEnum[] };

/** Everybody once, in a fixed order. The server lists an account again for each of its roles. */
export function listPeople(members: readonly LocationMember[]): FarmPerson[] {
  const people = new Map<string, FarmPerson>();
  for (const { accountRole, ...member } of members) {
    const held = people.get(member.account.id);
    people.set(member.account.id, {
      ...member,
      categories: held?.categories ?? member.categories, // only the advisor among his roles has some
      externalSource: held?.externalSource ?? member.externalSource,
      roles: ROLES.filter((role) => role === accountRole || held?.roles.includes(role)),
    });
  }
  return [...people.values()].sort((a, b) => (a.account.id < b.account.id ? -1 : 1));
}

/** Those who are there by now, each once */
export const countMembers = (members: readonly LocationMember[]): number =>
  listPeople(members).filter(({ account, roles }) => !account.isPending && roles[0] !== AccountRoleEnum.Admin).length;

/** A name as it is typed, in the two parts that the server keeps: the last of its words is the last name. */
export function splitName(name: string): { firstName: string; lastName?: string } {
  const words = name.trim().split(/\s+/);
  const lastName = words.length > 1 ? words.pop() : undefined;
  return { firstName: words.join(' '), lastName };
}

/** Those who can be chosen for work: everybody but the advisors, each once, in a fixed order. */
export const getPickableMembers = (members: readonly LocationMember[]): LocationMember[] =>
  members
    .filter(({ accountRole }) => accountRole !== AccountRoleEnum.Advisor)
    .filter(({ account }, index, others) => others.findIndex((other) => other.account.id === account.id) === index)
    .sort((a, b) => (a.account.id < b.account.id ? -1 : 1));
