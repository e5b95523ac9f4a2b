import type { Context } from './context';
import type { NotificationTypeEnum } from './schema/types';
import { kind, type Store, type Stored } from './store/store';

interface NotificationRecord {
  farmId: string;
  /** Who gets it. */
  accountId: string;
  type: NotificationTypeEnum;
  entityId: string;
  /** What was commented on. */
  parentId?: string;
  /** Who caused it. */
  createdById: string;
  seen: boolean;
}

export const NOTIFICATIONS = kind<NotificationRecord>('notification');

/** Tells these accounts what somebody did, but never himself. */
export function notify(
  store: Store,
  accountIds: string[],
  event: Omit<NotificationRecord, 'accountId' | 'seen'> & { createdAt?: string; seen?: boolean },
): void {
  for (const accountId of new Set(accountIds))
    if (accountId !== event.createdById) store.add(NOTIFICATIONS, { seen: false, ...event, accountId });
}

/** Tells people about a record that the caller has done something with. */
export function tell(
  { store, callerId }: Context,
  accountIds: (string | null | undefined)[],
  type: NotificationTypeEnum,
  { id, farmId }: Stored<{ farmId: string }>,
): void {
  const people = accountIds.filter((accountId) => accountId != null);
  notify(store, people, { farmId, type, entityId: id, createdById: callerId });
}
