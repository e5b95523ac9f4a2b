import type * as Api from '@/core/graphql/api';
import { emptyArr } from '@/lib/values';

export type UnseenGroup = Api.GetUnseenNotificationsQuery['getUnseenNotifications'][number];
export type UnseenNotification = UnseenGroup['notifications'][number];
export type EntityName = UnseenNotification['entity']['__typename'];

/** What is new on one farm: the records that lists and tabs mark. */
export type UnseenItems = {
  hasUpdates: boolean;
  totalCount: number;
  jobIds: string[];
  /** Comments on jobs */
  jobNoteIds: string[];
  /** Fields with a new note, or a new comment on one */
  fieldIds: string[];
  fieldNoteIds: string[];
  fieldNoteCommentIds: string[];
  harvestIds: string[];
  timesheetIds: string[];
};

function addOnce(ids: string[], id: string | undefined): void {
  if (id !== undefined && !ids.includes(id)) ids.push(id);
}

export function prepareUnseenItems(notifications: readonly UnseenNotification[]): UnseenItems {
  const items: UnseenItems = {
    hasUpdates: notifications.length > 0,
    totalCount: notifications.length,
    jobIds: [],
    jobNoteIds: [],
    fieldIds: [],
    fieldNoteIds: [],
    fieldNoteCommentIds: [],
    harvestIds: [],
    timesheetIds: [],
  };
  for (const { entity, parentEntity: parent } of notifications)
    switch (entity?.__typename) {
      case 'Job':
        items.jobIds.push(entity.id);
        break;
      case 'Note':
        items.jobNoteIds.push(entity.id);
        if (parent?.__typename === 'Job') addOnce(items.jobIds, parent.id);
        break;
      case 'FieldNote':
        items.fieldNoteIds.push(entity.id);
        addOnce(items.fieldIds, entity.field?.id);
        break;
      case 'FieldNoteComment':
        items.fieldNoteCommentIds.push(entity.id);
        if (parent?.__typename === 'FieldNote') addOnce(items.fieldIds, parent.field?.id);
        break;
      case 'Harvest':
        items.harvestIds.push(entity.id);
        break;
      case 'Timesheet':
        items.timesheetIds.push(entity.id);
    }
  return items;
}

/** A notification that was marked on this device stays in the answer until the next one comes: it no longer counts. */
export const getLocationNotifications = (groups: readonly UnseenGroup[], farmId: string): UnseenNotification[] =>
  groups.find(({ locationId }) => locationId === farmId)?.notifications.filter(({ seen }) => !seen) ?? emptyArr;

export const prepareUnseenMap = (groups: readonly UnseenGroup[]): Record<string, UnseenItems> =>
  Object.fromEntries(
    groups.map(({ locationId }) => [locationId, prepareUnseenItems(getLocationNotifications(groups, locationId))]),
  );

/** The notifications that are about these records. An invitation has no id, so it is never among them. */
export const findNotificationIds = (
  notifications: readonly UnseenNotification[],
  entityName: EntityName,
  entityIds: readonly string[],
): string[] =>
  notifications
    .filter(({ entity }) => entity.__typename === entityName && 'id' in entity && entityIds.includes(entity.id))
    .map(({ id }) => id);
