import { MEMBERS } from '../../access';
import type { Context } from '../../context';
import type { NotificationTypeEnum } from '../../schema/types';
import type { Store, Stored } from '../../store/store';
import type { JobRecord } from './records';
import { notify } from '../notifications';

/** Tells people about a job that the caller has done something with. */
export function tell(
  { store, callerId }: Context,
  accountIds: (string | null | undefined)[],
  type: NotificationTypeEnum,
  { id, farmId }: Stored<JobRecord>,
): void {
  const people = accountIds.filter((accountId) => accountId != null);
  notify(store, people, { farmId, type, entityId: id, createdById: callerId });
}

/** Who runs the farm. */
export const officeOf = (store: Store, farmId: string) =>
  store
    .find(MEMBERS, { farmId })
    .flatMap(({ role, accountId }) => (role === 'FARMER' || role === 'MANAGER' ? accountId : []));
