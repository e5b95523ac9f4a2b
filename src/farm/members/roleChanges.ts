import type { ApolloCache } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { AccountRoleEnum } from '@/core/schema/enums';
import { noop } from '@/lib/values';
import { useUniqueFieldCategories } from '../fields/data';
import { useDeactivateLocationMemberMutation, useInviteAdvisor, useInviteDriver, useInviteManager } from './data';
import { GET_LOCATION_MEMBERS } from './documents';
import type { LocationMember } from './logic';

type Invitation = {
  variables: { locationId: string; input: { email: string } };
  update: (cache: ApolloCache) => void;
};

/**
 * The server changes a role by taking the old one away and inviting the person anew. True when he now holds the new
 * role; failures are told here.
 */
function useRoleChange(role: AccountRoleEnum, invite: (invitation: Invitation, accountId: string) => Promise<unknown>) {
  const client = useApolloClient();
  const locationId = useLocation()?.id;
  const handleError = useApiErrorHandler();
  const deactivate = useDeactivateLocationMemberMutation();
  const members = { query: GET_LOCATION_MEMBERS, variables: { locationId } };

  return async ({ account }: Pick<LocationMember, 'account'>): Promise<boolean> => {
    const changeRole = (member: LocationMember) =>
      member.account.id === account.id ? { ...member, accountRole: role } : member;
    const update = (cache: ApolloCache) =>
      void cache.updateQuery(members, (held) => held && { members: held.members.map(changeRole) });
    try {
      const { data } = await deactivate({ variables: { locationId, accountId: account.id } });
      if (!data?.deactivateUserOnLocation) return false;
    } catch (error) {
      handleError(error, 'errors.deactivateAccount.message');
      return false;
    }
    try {
      await invite({ variables: { locationId, input: { email: account.email?.trim() ?? '' } }, update }, account.id);
      return true;
    } catch (error) {
      handleError(error, 'errors.invitePeople.message');
      // The old role is gone all the same, and the list shows it without a signal, too.
      const isOther = (member: LocationMember) => member.account.id !== account.id;
      client.cache.updateQuery(members, (held) => held && { members: held.members.filter(isOther) });
      void client.query({ ...members, fetchPolicy: 'network-only' }).catch(noop);
      return false;
    }
  };
}

export function useChangeRoleToCrew() {
  const invite = useInviteDriver();
  return useRoleChange(AccountRoleEnum.Driver, (invitation, id) =>
    invite({ ...invitation, optimisticResponse: { inviteDriver: { id } } }),
  );
}

export function useChangeRoleToManager() {
  const invite = useInviteManager();
  return useRoleChange(AccountRoleEnum.Manager, (invitation, id) =>
    invite({ ...invitation, optimisticResponse: { inviteManager: { id } } }),
  );
}

/** He starts with all crops of the farm. */
export function useChangeRoleToAdvisor() {
  const invite = useInviteAdvisor();
  const { categories } = useUniqueFieldCategories();
  return useRoleChange(AccountRoleEnum.Advisor, ({ variables, update }, id) =>
    invite({
      variables: { ...variables, fieldCategoryIds: categories.map((category) => category.id) },
      update,
      optimisticResponse: { inviteAdvisor: { id } },
    }),
  );
}
