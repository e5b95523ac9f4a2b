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

/** Those who can be chosen for work: everybody but the advisors, each once, in a fixed order. */
export const getPickableMembers = (members: readonly LocationMember[]): LocationMember[] =>
  members
    .filter(({ accountRole }) => accountRole !== AccountRoleEnum.Advisor)
    .filter(({ account }, index, others) => others.findIndex((other) => other.account.id === account.id) === index)
    .sort((a, b) => (a.account.id < b.account.id ? -1 : 1));
