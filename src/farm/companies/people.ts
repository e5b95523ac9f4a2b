import type * as Api from '@/core/graphql/api';
import { compareNames } from '@/i18n';

export type CompanyPerson = Api.LocationCompanyMembersQuery['locationCompanyMembers'][number];

const RANKS: (CompanyPerson['companyRole'] | null)[] = ['OWNER', 'ADMIN', 'MEMBER', null];

/** The owners first, then by first names. The user himself is left out. */
export const sortPeople = (people: readonly CompanyPerson[], userId: string): CompanyPerson[] =>
  people
    .filter(({ accountId }) => accountId !== userId)
    .sort(
      (a, b) =>
        RANKS.indexOf(a.companyRole) - RANKS.indexOf(b.companyRole) ||
        compareNames(a.firstName?.toLowerCase() ?? '', b.firstName?.toLowerCase() ?? ''),
    );
