import type { AccountRoleEnum } from '@/core/schema/enums';
import type { FarmPerson } from '@/farm/members/logic';
import { matchesQuery } from '@/lib/matchesQuery';
import { formatUserName } from '@/ui/people/UserPic';

type PeopleFilter = { role?: AccountRoleEnum; text: string };

/** Somebody is looked for by what he is called, or by his address if he has no name. */
export const filterPeople = (people: readonly FarmPerson[], { role, text }: PeopleFilter): FarmPerson[] =>
  people.filter(
    ({ account, roles }) =>
      (!role || roles.includes(role)) &&
      matchesQuery(formatUserName(account.firstName, account.lastName, account.email), text),
  );

/** The roles that somebody on the farm has */
export const listRoles = (people: readonly FarmPerson[]): AccountRoleEnum[] => [
  ...new Set(people.flatMap(({ roles }) => roles)),
];
