import { membershipsOf } from '../access';
import type { Context } from '../context';
import { NOTIFICATIONS } from '../notices';
import type { NotificationSettingsInput, NotificationTypeEnum, Resolvers } from '../schema/types';
import { page } from '../store/page';
import type { Condition } from '../store/search';
import { kind, type Kind } from '../store/store';
import { visibleHarvests } from './harvests/harvests';
import { HARVESTS } from './harvests/records';
import { TIMESHEETS } from './hours/records';
import { visibleTimesheets } from './hours/timesheets';
import { isManagedBy, visibleJobs } from './jobs/access';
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

/** A type of the schema, where its records are stored, and which of a farm's the caller may see, if not all of them. */
type Subject = [typeName: string, kind: Kind<object>, canSee?: (context: Context, farmId: string) => Sight];
type Sight = (record: any) => boolean;

/** Asks once for all that he may see: a farm has thousands of notifications. */
const findVisible =
  (kind: Kind<object>, isVisible: (context: Context, farmId: string) => Condition) =>
  (context: Context, farmId: string): Sight => {
    const ids = new Set(context.store.search(kind, isVisible(context, farmId)));
    return ({ id }) => ids.has(id);
  };

const JOB: Subject = ['Job', JOBS, findVisible(JOBS, visibleJobs)];
const FIELD_NOTE: Subject = ['FieldNote', FIELD_NOTES, canSeeNote];
const HARVEST: Subject = ['Harvest', HARVESTS, findVisible(HARVESTS, visibleHarvests)];
const TIMESHEET: Subject = ['Timesheet', TIMESHEETS, findVisible(TIMESHEETS, visibleTimesheets)];
const INVITATION: Subject = [
  'CompanyLocationInviteNotification',
  COMPANY_ACCESSES,
  (context, farmId) => () => isManagedBy(context, farmId),
];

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
  COMPANY_LOCATION_INVITE: { entity: INVITATION },
  TIMESHEET_CLOCKED_OUT: { entity: TIMESHEET },
};

/**
 * The caller's notifications of a farm with what they are about. Those whose record is gone are left out, and so is what he
 * may no longer read: he advises on other crops now, or has another role.
 */
function readOwn(context: Context, farmId: string, match: { seen?: boolean } = {}) {
  const { store, callerId } = context;
  const sights = new Map<Subject, Sight>();
  const find = (subject: Subject | undefined, id: string | undefined) => {
    if (!subject) return null;
    const [__typename, kind, canSee = () => () => true] = subject;
    if (!sights.has(subject)) sights.set(subject, canSee(context, farmId));
    const record = store.get(kind, id);
    return record && sights.get(subject)!(record) ? { __typename, ...record } : null;
  };
  return store.find(NOTIFICATIONS, { accountId: callerId, farmId, ...match }).flatMap((notification) => {
    const { type, entityId, parentId } = notification;
    const subject = SUBJECTS[type]!;
    const [entity, parentEntity] = [find(subject.entity, entityId), find(subject.parent, parentId)];
    return entity && (parentEntity || !subject.parent) ? { ...notification, entity, parentEntity } : [];
  });
}

const ownSettings = ({ store, callerId }: Context) => store.first(SETTINGS, { accountId: callerId });

export const notifications: Resolvers = {
  Query: {
    getUnseenNotifications(_, _args, context) {
      const farmIds = new Set(membershipsOf(context).map(({ farmId }) => farmId));
      return [...farmIds]
        .map((locationId) => ({ locationId, notifications: readOwn(context, locationId, { seen: false }) }))
        .filter(({ notifications }) => notifications.length > 0);
    },
    getNotifications: (_, { locationId, pageInput }, context) =>
      page(readOwn(context, locationId), pageInput, ['createdAt']),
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
