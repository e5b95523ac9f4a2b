import type { ApolloCache, ApolloClient } from '@apollo/client';
import { noop, wait } from '@/lib/values';
import { GET_UNSEEN_NOTIFICATIONS, MARK_NOTIFICATIONS_AS_SEEN, NotificationFragment } from './documents';
import { findNotificationIds, getLocationNotifications, type EntityName } from './unseen';

/** Screens report what the user has looked at. Nobody waits for the answer: what fails is reported the next time. */
export type NotificationControls = {
  markFieldNoteAsSeen: (farmId: string, fieldNoteId: string) => void;
  markFieldNoteCommentsAsSeen: (farmId: string, commentIds: readonly string[]) => void;
  /** Leaves the comments on the job as they are: see `markJobNotesAsSeen`. */
  markJobAsSeen: (farmId: string, jobId: string) => void;
  markJobNotesAsSeen: (farmId: string, jobNoteIds: readonly string[]) => void;
  markHarvestAsSeen: (farmId: string, harvestId: string) => void;
  markTimesheetAsSeen: (farmId: string, timesheetId: string) => void;
  markEverythingAsSeen: (farmId: string) => void;
  /** Asks the server what is new. */
  fetchUpdates: () => void;
};

export const noControls: NotificationControls = {
  markFieldNoteAsSeen: noop,
  markFieldNoteCommentsAsSeen: noop,
  markJobAsSeen: noop,
  markJobNotesAsSeen: noop,
  markHarvestAsSeen: noop,
  markTimesheetAsSeen: noop,
  markEverythingAsSeen: noop,
  fetchUpdates: noop,
};

/** Each mark draws badges and rows anew. Many in one go would hold the screen up that is just opening. */
const MS_BETWEEN_MARKS = 20;

function markNotificationAsSeenInCache(cache: ApolloCache, notificationId: string): void {
  cache.updateFragment(
    { id: `Notification:${notificationId}`, fragment: NotificationFragment },
    (held) => held && { ...held, seen: true },
  );
}

export function makeNotificationControls(client: ApolloClient): NotificationControls {
  const getUnseen = (farmId: string) => {
    const held = client.readQuery({ query: GET_UNSEEN_NOTIFICATIONS });
    return getLocationNotifications(held?.getUnseenNotifications ?? [], farmId);
  };

  const mark = async (locationId: string, notificationIds: string[]) => {
    if (notificationIds.length === 0) return;
    const variables = { locationId, notificationIds };
    const { data } = await client.mutate({ mutation: MARK_NOTIFICATIONS_AS_SEEN, variables });
    if (!data?.markNotificationsAsSeen) return;
    for (const id of notificationIds) {
      markNotificationAsSeenInCache(client.cache, id);
      await wait(MS_BETWEEN_MARKS);
    }
  };

  const markEach = (entityName: EntityName) => (farmId: string, ids: readonly string[]) =>
    void mark(farmId, findNotificationIds(getUnseen(farmId), entityName, ids)).catch(noop);
  const markOne = (entityName: EntityName) => (farmId: string, id: string) => markEach(entityName)(farmId, [id]);

  return {
    markFieldNoteAsSeen: markOne('FieldNote'),
    markFieldNoteCommentsAsSeen: markEach('FieldNoteComment'),
    markJobAsSeen: markOne('Job'),
    markJobNotesAsSeen: markEach('Note'),
    markHarvestAsSeen: markOne('Harvest'),
    markTimesheetAsSeen: markOne('Timesheet'),
    markEverythingAsSeen: (farmId) => {
      const ids = getUnseen(farmId).map(({ id }) => id);
      void mark(farmId, ids).catch(noop);
    },
    fetchUpdates: () => void client.query({ query: GET_UNSEEN_NOTIFICATIONS, fetchPolicy: 'network-only' }).catch(noop),
  };
}
