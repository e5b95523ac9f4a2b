import type * as Api from '@/core/graphql/api';
import { EnterpriseLocationStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import type { Field } from '@/farm/fields';
import { isAssignedTo, type useJobNavigator } from '@/farm/jobs';
import type { Translate } from '@/i18n';
import type { AppNavigation } from '@/ui/navigation';
import { formatUserName } from '@/ui/people/UserPic';

export type Notification = Api.GetNotificationsQuery['getNotifications']['content'][number];
type Entity = Notification['entity'];
type Of<Name extends Entity['__typename']> = Extract<Entity, { __typename: Name }>;

/** The field of the note that somebody has written or commented on */
export const getField = ({ entity, parentEntity }: Notification): Of<'FieldNote'>['field'] | undefined =>
  [entity, parentEntity].flatMap((record) => (record?.__typename === 'FieldNote' ? (record.field ?? []) : []))[0];

/** Who reads the row, and what it can lead to. */
export type Reader = {
  t: Translate;
  userId: string;
  fieldMap: Record<string, Field | undefined>;
  navigation: Pick<AppNavigation, 'navigate'>;
  openJob: ReturnType<typeof useJobNavigator>;
};

export type Row = {
  /** What somebody did; his name stands before it. */
  message: string;
  open?: () => void;
  buttonLabel?: string;
  isDisabled?: boolean;
};

type Describe = (notification: Notification, reader: Reader) => Row | null;

/** A row about a record of this type, or about what the record belongs to. Without it there is nothing to tell. */
const about =
  <Name extends Entity['__typename']>(
    part: 'entity' | 'parentEntity',
    name: Name,
    describe: (record: Of<Name>, reader: Reader) => Row,
  ): Describe =>
  ({ [part]: record }, reader) =>
    record?.__typename === name ? describe(record as Of<Name>, reader) : null;

const aboutJob = (part: 'entity' | 'parentEntity', getMessage: (reader: Reader, job: Of<'Job'>) => string) =>
  about(part, 'Job', (job, reader) => ({
    message: getMessage(reader, job),
    open: () => reader.openJob({ ...job, author: job.jobAuthor }),
  }));

const aboutFieldNote = (part: 'entity' | 'parentEntity', getMessage: (reader: Reader) => string) =>
  about(part, 'FieldNote', (note, reader) => {
    const field = reader.fieldMap[note.field?.id ?? ''];
    const params = {
      note: { ...note, category: note.fieldNoteCategory, field: field ?? null },
      field,
      scrollToBottom: part === 'parentEntity', // to the new comment
    };
    return {
      message: getMessage(reader),
      open: field && (() => reader.navigation.navigate('FieldNoteDetails', params)),
    };
  });

function getJobTypeName({ jobType, customJobType }: Of<'Job'>, t: Translate): string {
  const name = jobType === JobTypeEnum.Custom ? customJobType?.name : t(`jobs.types.${jobType}`);
  return name ? `"${name}"` : '';
}

const rows: Record<Notification['type'], Describe> = {
  JOB_RECOMMENDED: aboutJob('entity', ({ t }) => t('notificationCenter.message.jobRecommended')),
  JOB_ASSIGNED: aboutJob('entity', ({ t, userId }, job) => {
    if (isAssignedTo(job, userId)) return t('notificationCenter.message.jobAssigned');
    const { firstName, lastName, email } = job.assignedAccount ?? {};
    return t('notificationCenter.message.jobAssignedCrew', { userName: formatUserName(firstName, lastName, email) });
  }),
  JOB_COMPLETED: aboutJob('entity', ({ t }, job) =>
    t('notificationCenter.message.jobCompleted', { type: getJobTypeName(job, t) }),
  ),
  JOB_NOTE_CREATED: aboutJob('parentEntity', ({ t }) => t('notificationCenter.message.jobCommentLeft')),
  JOB_REVIEW_REQUESTED: aboutJob('entity', ({ t }) => t('notificationCenter.message.jobReviewRequested')),
  JOB_REVIEW_APPROVED: aboutJob('entity', ({ t }) => t('notificationCenter.message.jobReviewApproved')),
  JOB_REVIEW_DECLINED: aboutJob('entity', ({ t }) => t('notificationCenter.message.jobReviewDeclined')),
  FIELD_NOTE_CREATED: aboutFieldNote('entity', ({ t }) => t('notificationCenter.message.fieldNoteShared')),
  FIELD_NOTE_COMMENT_CREATED: aboutFieldNote('parentEntity', ({ t }) =>
    t('notificationCenter.message.fieldNoteCommentLeft'),
  ),
  HARVEST_CREATED: about('entity', 'Harvest', (harvest, { t, navigation }) => ({
    message: t('notificationCenter.message.harvestCreated'),
    open: () =>
      navigation.navigate('HarvestSummary', {
        harvest: { ...harvest, author: harvest.harvestAuthor, fields: harvest.harvestFields },
      }),
  })),
  TIMESHEET_CLOCKED_OUT: about('entity', 'Timesheet', (timesheet, { t, navigation }) => ({
    message: t('notificationCenter.message.timesheetSubmitted'),
    open: () =>
      navigation.navigate('TimesheetSummary', { timesheet: { ...timesheet, fields: timesheet.timesheetFields } }),
  })),
  COMPANY_LOCATION_INVITE: about('entity', 'CompanyLocationInviteNotification', (invitation, { t, navigation }) => {
    const message = t('notificationCenter.message.companyLocationInvite');
    const { companyId, status } = invitation;
    if (status !== EnterpriseLocationStatusEnum.Pending)
      return { message, isDisabled: status !== EnterpriseLocationStatusEnum.Active };
    return {
      message,
      buttonLabel: t('notificationCenter.button.review'),
      open: () => navigation.navigate('EnterpriseHubInvitation', { companyId }),
    };
  }),
};

/** What to show of a notification; null when this version doesn't know its kind, or its record is missing. */
export const describeNotification: Describe = (notification, reader) =>
  rows[notification.type]?.(notification, reader) ?? null;
