import { useMutation, useQuery } from '@apollo/client/react';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { emptyArr } from '@/lib/values';
import {
  DEACTIVATE_LOCATION_MEMBER,
  GET_LOCATION_MEMBERS,
  INVITE_ADVISOR,
  INVITE_DRIVER,
  INVITE_MANAGER,
  UPDATE_ADVISOR_FIELD_CATEGORY,
} from './documents';
import { getValidMembers, type LocationMember } from './logic';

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
export const useHasMembers = (skip = false): boolean | undefined =>
  useLocationMembers(skip).data?.members.some(({ accountRole }) => accountRole !== 'FARMER');

/** Those by whom notes and hours can be filtered. */
export function useRegisteredMembers(): readonly LocationMember[] {
  const { isDriver } = useUserData();
  const { data } = useLocationMembersQuery({ variables: { locationId: useLocation()?.id }, skip: isDriver });
  return data ? getValidMembers(data.members) : emptyArr;
}

/** Afterwards the caller reads the members again. */
export const useDeactivateLocationMemberMutation = () =>
  useMutation(DEACTIVATE_LOCATION_MEMBER, {
    update(cache) {
      cache.evict({ id: 'ROOT_QUERY', fieldName: 'locationCompanyMembers' }); // companies list the farm's people too
      cache.gc();
    },
  })[0];

export const useInviteDriver = () => useMutation(INVITE_DRIVER)[0];
export const useInviteManager = () => useMutation(INVITE_MANAGER)[0];
export const useInviteAdvisor = () => useMutation(INVITE_ADVISOR)[0];
export const useUpdateAdvisorFieldCategories = () => useMutation(UPDATE_ADVISOR_FIELD_CATEGORY)[0];
