import { useApolloClient } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { AccountRoleEnum } from '@/core/schema/enums';
import { noop } from '@/lib/values';
import { getUniqueLocationCategories } from '../fields/crops';
import { GET_FIELDS } from '../fields/documents';
import { hasValidGeometry } from '../fields/geometry';
import { useReadMembers } from './data';
import { CHANGE_TO_ADVISOR, CHANGE_TO_DRIVER, CHANGE_TO_MANAGER } from './documents';
import { type FarmPerson, listPeople } from './logic';
import type { InvitedRole } from './RoleChoice';

const useChangeToDriver = change(CHANGE_TO_DRIVER, 'members');
const useChangeToManager = change(CHANGE_TO_MANAGER, 'members');
const useChangeToAdvisor = change(CHANGE_TO_ADVISOR, 'members');

/** What grows on the farm, for an advisor who is to see all of it */
function useReadCropIds() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  return async (): Promise<string[]> => {
    const { data } = await client.query({ query: GET_FIELDS, variables: { locationId } });
    return getUniqueLocationCategories(data!.getFields.content.filter(hasValidGeometry)).map(({ id }) => id);
  };
}

/** Gives somebody another role in place of all that he has. An advisor starts with all crops of the farm. */
export function useChangeRole() {
  const readMembers = useReadMembers();
  const readCropIds = useReadCropIds();
  const changeToDriver = useChangeToDriver();
  const changeToManager = useChangeToManager();
  const changeToAdvisor = useChangeToAdvisor();

  return async (
    { account: { id: accountId, email }, roles }: Pick<FarmPerson, 'account' | 'roles'>,
    role: InvitedRole,
  ) => {
    // The request invites him anew: whom a colleague has taken from the farm it would bring back.
    const person = listPeople(await readMembers()).find(({ account }) => account.id === accountId);
    if (!person) throw new OvertakenError('errors.recordIsGone.message');
    if (person.roles.join() === role) return; // the answer to an earlier try was lost, or a colleague did the same
    if (person.roles.join() !== roles.join()) throw new OvertakenError();
    const invited = { accountId, input: { email: email?.trim() } };
    try {
      if (role === AccountRoleEnum.Driver) await changeToDriver(invited);
      else if (role === AccountRoleEnum.Manager) await changeToManager(invited);
      else await changeToAdvisor({ ...invited, fieldCategoryIds: await readCropIds() });
    } catch (error) {
      void readMembers().catch(noop); // only the answer may have been lost
      throw error;
    }
  };
}
