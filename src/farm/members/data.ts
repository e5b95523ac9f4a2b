import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { AccountRoleEnum } from '@/core/schema/enums';
import { emptyArr } from '@/lib/values';
import {
  DEACTIVATE_LOCATION_MEMBER,
  GET_LOCATION_MEMBERS,
  INVITE_ADVISOR,
  INVITE_DRIVER,
  INVITE_MANAGER,
  UPDATE_ADVISOR_FIELD_CATEGORY,
} from './documents';
import { type FarmPerson, getValidMembers, listPeople, type LocationMember } from './logic';

type Options = useQuery.Options<Api.GetLocationMembersQuery, Api.GetLocationMembersQueryVariables>;

export const useLocationMembersQuery = (options: Options & { variables: Api.GetLocationMembersQueryVariables }) =>
  useQuery(GET_LOCATION_MEMBERS, options);

/** Everybody on the farm, for those who manage it. Held members show at once; the server is asked every time. */
export function useLocationMembers(skip = false) {
  const { isManager } = useUserData();
  return useLocationMembersQuery({
    variables: { locationId: useLocation()?.id },
    fetchPolicy: 'cache-and-network',
    skip: skip || !isManager,
  });
}

/** Whether anybody but the owner is there; undefined until it is known. */
export function useHasMembers(skip = false): boolean | undefined {
  const { data } = useLocationMembers(skip);
  return data && listPeople(data.members).some(({ roles }) => !roles.includes(AccountRoleEnum.Farmer));
}

/** Those by whom notes and hours can be filtered. */
export function useRegisteredMembers(): readonly FarmPerson[] {
  const { isDriver } = useUserData();
  const { data } = useLocationMembersQuery({ variables: { locationId: useLocation()?.id }, skip: isDriver });
  return data ? listPeople(getValidMembers(data.members)) : emptyArr;
}

/** Asks the server who is on the farm now. */
export function useReadMembers() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  return async (): Promise<readonly LocationMember[]> => {
    const { data } = await client.query({ query: GET_LOCATION_MEMBERS, variables: { locationId }, ...AS_IT_IS_NOW });
    return data!.members;
  };
}

/** The same for one of them; nothing for who has left the farm. */
export function useReadPerson() {
  const readMembers = useReadMembers();
  return async (accountId: string): Promise<FarmPerson | undefined> =>
    listPeople(await readMembers()).find(({ account }) => account.id === accountId);
}

const useInviteDriver = change(INVITE_DRIVER, 'members');
const useInviteManager = change(INVITE_MANAGER, 'members');
const useInviteAdvisor = change(INVITE_ADVISOR, 'members');

/** Invites somebody for one of the roles that can be given. Only an advisor's crops are asked for. */
export function useInviteMember() {
  const inviteDriver = useInviteDriver();
  const inviteManager = useInviteManager();
  const inviteAdvisor = useInviteAdvisor();
  return (role: AccountRoleEnum, input: Api.AccountInput, fieldCategoryIds: string[], key?: RecordKey) => {
    if (role === AccountRoleEnum.Manager) return inviteManager({ input }, key);
    if (role === AccountRoleEnum.Advisor) return inviteAdvisor({ input, fieldCategoryIds }, key);
    return inviteDriver({ input }, key);
  };
}

/** Takes somebody from the farm. What he was to do there is anybody's then. */
export const useDeactivateMember = change(DEACTIVATE_LOCATION_MEMBER, 'members', 'jobs');
export const useUpdateAdvisorFieldCategories = change(UPDATE_ADVISOR_FIELD_CATEGORY, 'members');
