import { endOfDay } from 'date-fns/endOfDay';
import type * as Api from '@/core/graphql/api';
import { AccountRoleEnum, JobStatusEnum, JobTypeEnum, SortDirectionEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';
import { dateFromApiFormat, dayFromApiFormat } from '@/lib/dates';
import { JOB_TYPES } from './jobTypes';

/** A job's state as people are told it. It depends on who looks, and on the day. */
export const RenderJobStatusEnum = {
  Completed: 'COMPLETED',
  InProgress: 'IN_PROGRESS',
  Draft: 'DRAFT',
  Recommended: 'RECOMMENDED',
  Declined: 'DECLINED',
  Accepted: 'ACCEPTED',
  Overdue: 'OVERDUE',
  Todo: 'TODO',
} as const;
export type RenderJobStatusEnum = (typeof RenderJobStatusEnum)[keyof typeof RenderJobStatusEnum];

/** One choice of the filter for what is to be done, late or not */
export const TODO_AND_OVERDUE = 'TODO_AND_OVERDUE';

export const jobStatusTranslates: Record<RenderJobStatusEnum | typeof TODO_AND_OVERDUE, TextKey> = {
  COMPLETED: 'jobs.jobSummary.completed',
  DRAFT: 'jobs.jobSummary.draft',
  IN_PROGRESS: 'jobs.jobSummary.inProgress',
  TODO: 'jobs.jobSummary.todo',
  ACCEPTED: 'jobs.jobSummary.accepted',
  DECLINED: 'jobs.jobSummary.declined',
  OVERDUE: 'jobs.jobSummary.overdue',
  RECOMMENDED: 'jobs.jobSummary.recommended',
  TODO_AND_OVERDUE: 'jobs.jobSummary.todoAndOverdue',
};

export const JOBS_PAGE_SIZE = 10;

const newestFirst = (field: string): Api.SortByInput => ({ field, direction: SortDirectionEnum.Desc });
export const DEFAULT_JOBS_SORT = ['completedDate', 'dueDate', 'createdAt'].map(newestFirst);

/** How long a job is on screen before it counts as seen */
export const MARK_JOB_AS_READ_DELAY = 1000;

type Dated = Pick<Api.JobListFragment, 'completedDate' | 'dueDate' | 'createdAt'>;

/** The day by which a job is judged and shown */
export function getJobDueDate({ completedDate, dueDate, createdAt }: Dated): Date {
  if (completedDate) return dateFromApiFormat(completedDate);
  return dueDate ? dayFromApiFormat(dueDate) : dateFromApiFormat(createdAt);
}

/** From the midnight after its day on, by the device's clock */
export const getIsJobOverdue = (job: Dated & Pick<Api.JobListFragment, 'jobStatus'>, currentDate: Date): boolean =>
  job.jobStatus !== JobStatusEnum.Completed && endOfDay(currentDate) > endOfDay(getJobDueDate(job));

export type JudgedJob = Dated & Pick<Api.JobListFragment, 'jobStatus' | 'jobType'> & { author?: { id: string } | null };

export function getRenderedJobStatus(
  job: JudgedJob,
  currentUserId: string,
  role: AccountRoleEnum,
  currentDate: Date,
): RenderJobStatusEnum {
  switch (job.jobStatus) {
    case JobStatusEnum.Completed:
      return RenderJobStatusEnum.Completed;
    case JobStatusEnum.InProgress:
      return RenderJobStatusEnum.InProgress;
    case JobStatusEnum.Canceled:
      return RenderJobStatusEnum.Declined;
    case JobStatusEnum.Draft:
      return job.jobType === JobTypeEnum.MultiLocation ? RenderJobStatusEnum.Draft : RenderJobStatusEnum.Recommended;
  }
  // What became of his recommendation matters to an advisor, and not when the farm gets round to it.
  const isAcceptedAdvice =
    role === AccountRoleEnum.Advisor && job.author?.id === currentUserId && JOB_TYPES[job.jobType].isRecommended;
  if (isAcceptedAdvice) return RenderJobStatusEnum.Accepted;
  return getIsJobOverdue(job, currentDate) ? RenderJobStatusEnum.Overdue : RenderJobStatusEnum.Todo;
}

/** Those of the server's states that people with this role get to see */
export const getAvailableJobStatuses = (isAdvisor: boolean): JobStatusEnum[] => [
  JobStatusEnum.Draft,
  ...(isAdvisor ? [JobStatusEnum.Canceled] : []),
  JobStatusEnum.Paused,
  JobStatusEnum.NotStarted,
  JobStatusEnum.InProgress,
  JobStatusEnum.Completed,
];
