import { AccountRoleEnum, JobTypeEnum } from '@/core/schema/enums';
import { compareNames } from '@/i18n';
import { formatUserName } from '@/ui/people/UserPic';
import type { LocationMember } from './logic';
import type { SelectableAccount } from './SelectableDriver';

const { Farmer, Driver, Manager, Admin, Advisor } = AccountRoleEnum;

/** Advisors carry out nothing but the farm's own kinds of work. */
export const getRolesForJob = (jobType: JobTypeEnum): AccountRoleEnum[] =>
  jobType === JobTypeEnum.Custom ? [Farmer, Driver, Advisor, Manager, Admin] : [Farmer, Driver, Manager, Admin];

const getName = ({ firstName, lastName, email }: SelectableAccount) => formatUserName(firstName, lastName, email);

/** The user himself first, those who have not joined yet last. */
function compare(a: SelectableAccount, b: SelectableAccount, ownId: string): number {
  const rank = ({ id, isPending }: SelectableAccount) => (id === ownId ? 0 : isPending ? 2 : 1);
  const isByEmail = a.isPending && b.isPending && a.email && b.email;
  return rank(a) - rank(b) || (isByEmail ? compareNames(a.email, b.email) : compareNames(getName(a), getName(b)));
}

/** Who can be given a job of this type, everybody once. Who doesn't know the farm's people can take it himself. */
export function listAssignees(
  members: readonly LocationMember[] | undefined,
  jobType: JobTypeEnum,
  user: SelectableAccount,
): SelectableAccount[] {
  if (!members) return [{ ...user, isPending: false }];
  const roles = getRolesForJob(jobType);
  const accounts = members.filter(({ accountRole }) => roles.includes(accountRole)).map(({ account }) => account);
  return accounts
    .filter(({ id }, index) => accounts.findIndex((other) => other.id === id) === index)
    .sort((a, b) => compare(a, b, user.id));
}
