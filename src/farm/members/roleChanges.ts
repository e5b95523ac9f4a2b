import { useApolloClient } from '@apollo/client/react';
import { useRef } from 'react';
import { useLocation } from '@/core/currentFarm';
import { keyOfPart, newRecordKey, withRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { OvertakenError, useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { AccountRoleEnum } from '@/core/schema/enums';
import { noop } from '@/lib/values';
import { getUniqueLocationCategories } from '../fields/crops';
import { GET_FIELDS } from '../fields/documents';
import { hasValidGeometry } from '../fields/geometry';
import { useInviteMember } from './data';
import { DEACTIVATE_LOCATION_MEMBER, GET_LOCATION_MEMBERS } from './documents';
import type { LocationMember } from './logic';

/** A change that is pressed again after a lost answer goes on where it stopped; any other one begins anew. */
function useKeyOfIntent() {
  const last = useRef<{ intent: string; key: RecordKey }>(undefined);
  return {
    getKey(intent: string) {
      if (last.current?.intent !== intent) last.current = { intent, key: newRecordKey() };
      return last.current.key;
    },
    forget: () => void (last.current = undefined),
  };
}

/**
 * Gives somebody another role in place of all that he has: the server takes these away and invites him anew. An advisor
 * starts with all crops of the farm. True when he holds the new role; failures are told here.
 */
export function useChangeRole() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  const handleError = useApiErrorHandler();
  const invite = useInviteMember();
  const { getKey, forget } = useKeyOfIntent();
  const members = { query: GET_LOCATION_MEMBERS, variables: { locationId } };

  /** Before anything is taken from him: without the fields he would be an advisor who sees nothing. */
  const readCrops = async () => {
    const { data } = await client.query({ query: GET_FIELDS, variables: { locationId } });
    return getUniqueLocationCategories(data!.getFields.content.filter(hasValidGeometry)).map(({ id }) => id);
  };

  return async ({ account }: Pick<LocationMember, 'account'>, role: AccountRoleEnum): Promise<boolean> => {
    const key = getKey(`${account.id} ${role}`);
    let cropIds: string[] = [];
    try {
      if (role === AccountRoleEnum.Advisor) cropIds = await readCrops();
      const { data } = await client.mutate({
        mutation: DEACTIVATE_LOCATION_MEMBER,
        variables: { locationId, accountId: account.id },
        ...withRecordKey(keyOfPart(key, 'former role')),
      });
      if (!data?.deactivateUserOnLocation) throw new OvertakenError('errors.recordIsGone.message');
    } catch (error) {
      handleError(error, 'errors.deactivateAccount.message');
      void client.query({ ...members, fetchPolicy: 'network-only' }).catch(noop);
      return false;
    }
    try {
      await invite(role, { email: account.email?.trim() }, cropIds, key);
      forget();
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
