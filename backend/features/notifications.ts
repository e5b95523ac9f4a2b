import { membershipsOf } from '../access';
import type { Context } from '../context';
import { NOTIFICATIONS } from '../notices';
import type { NotificationSettingsInput, NotificationTypeEnum, Resolvers } from '../schema/types';
import { page } from '../store/page';
import { kind, type Kind } from '../store/store';
import { findHarvest } from './harvests/harvests';
import { HARVESTS } from './harvests/records';
import { TIMESHEETS } from './hours/records';
import { findJob } from './jobs/access';
import { JOB_COMMENTS, JOBS } from './jobs/records';
import { canSeeNote } from './notes/notes';
import { FIELD_NOTE_COMMENTS, FIELD_NOTES } from './notes/records';
import { worker } from './people/accounts';
import { COMPANY_ACCESSES } from './registries/records';

const SETTINGS = kind<NotificationSettingsInput & { accountId: string }>('notificationSettings');

const ALL_ON: NotificationSettingsInput = {
  marketingEmails: true,
  jobsPushNotifications: true,
  fieldNotesPushNotifications: true,
  timesheetsPushNotifications: true,
  harvestPushNotifications: true,
};

/** A type of the schema, where its records are stored, and who may see one, if not everybody on the farm. */
type Subject = [typeName: string, kind: Kind<object>, canSee?: (context: Context, record: any) => boolean];

const JOB: Subject = ['Job', JOBS, (context, { farmId, id }) => findJob(context, farmId, id) !== undefined];
const HARVEST: Subject = [
  'Harvest',
  HARVESTS,
  (context, { farmId, id }) => findHarvest(context, farmId, id) !== undefined,
];
const FIELD_NOTE: Subject = ['FieldNote', FIELD_NOTES, canSeeNote];

/** What each type of notification is about, and to what that belongs. */
const SUBJECTS: Partial<Record<NotificationTypeEnum, { entity: Subject; parent?: Subject }>> = {
  JOB_RECOMMENDED: { entity: JOB },
  JOB_ASSIGNED: { entity: JOB },
  JOB_COMPLETED: { entity: JOB },
  JOB_REVIEW_REQUESTED: { entity: JOB },
  JOB_REVIEW_APPROVED: { entity: JOB },
  JOB_REVIEW_DECLINED: { entity: JOB },
  JOB_NOTE_CREATED: { entity: ['Note', JOB_COMMENTS], parent: JOB },
  FIELD_NOTE_CREATED: { entity: FIELD_NOTE },
  FIELD_NOTE_COMMENT_CREATED: { entity: ['FieldNoteComment', FIELD_NOTE_COMMENTS], parent: FIELD_NOTE },
  HARVEST_CREATED: { entity: HARVEST },
  COMPANY_LOCATION_INVITE: { entity: ['CompanyLocationInviteNotification', COMPANY_ACCESSES] },
  TIMESHEET_CLOCKED_OUT: { entity: ['Timesheet', TIMESHEETS] },
};

/**
 * The caller's notifications with what they are about. Those whose record is gone are left out, and so is what he may no
 * longer read: he left the farm, or advises on other crops now.
 */
function readOwn(context: Context, match: { farmId?: string; seen?: boolean }) {
  const { store, callerId } = context;
  const farmIds = new Set(membershipsOf(context).map(({ farmId }) => farmId));
  const find = (subject: Subject | undefined, id: string | undefined) => {
    if (!subject) return null;
    const [__typename, kind, canSee = () => true] = subject;
    const record = store.get(kind, id);
    return record && canSee(context, record) ? { __typename, ...record } : null;
  };
  return store.find(NOTIFICATIONS, { accountId: callerId, ...match }).flatMap((notification) => {
    const { type, farmId, entityId, parentId } = notification;
    const subject = SUBJECTS[type]!;
    if (!farmIds.has(farmId)) return [];
    const [entity, parentEntity] = [find(subject.entity, entityId), find(subject.parent, parentId)];
    return entity && (parentEntity || !subject.parent) ? { ...notification, entity, parentEntity } : [];
  });
}

const ownSettings = ({ store, callerId }: Context) => store.first(SETTINGS, { accountId: callerId });

export const notifications: Resolvers = {
  Query: {
    getUnseenNotifications(_, _args, context) {
      const unseen = readOwn(context, { seen: false });
      const farmIds = new Set(unseen.map(({ farmId }) => farmId));
      return [...farmIds].map((locationId) => ({
        locationId,
        notifications: unseen.filter(({ farmId }) => farmId === locationId),
      }));
    },
    getNotifications: (_, { locationId, pageInput }, context) =>
      page(readOwn(context, { farmId: locationId }), pageInput, ['createdAt']),
    notificationSettings: (_, _args, context) => ownSettings(context) ?? ALL_ON,
  },
  Mutation: {
    markNotificationsAsSeen(_, { locationId, notificationIds }, { store, callerId }) {
      const own = store.find(NOTIFICATIONS, { accountId: callerId, farmId: locationId });
      for (const { id } of own) if (notificationIds.includes(id)) store.change(NOTIFICATIONS, id, { seen: true });
      return true;
    },
    updateNotificationSettings(_, { settings }, context) {
      const { store, callerId } = context;
      const held = ownSettings(context);
      return held
        ? store.change(SETTINGS, held.id, settings)
        : store.add(SETTINGS, { ...settings, accountId: callerId });
    },
  },
  Notification: {
    createdBy: worker('createdById'),
  },
};
