import { startOfWeek } from 'date-fns/startOfWeek';
import type * as Api from '@/core/graphql/api';
import type { SeasonBoundaries } from '@/core/currentFarm/seasons';
import {
  AccountRoleEnum,
  type JobReviewStatusEnum,
  JobStatusEnum,
  JobTypeEnum,
  type StatsCardPeriodEnum,
} from '@/core/schema/enums';
import { dayToApiFormat, endOfDayHelper, isSameDay, startOfDayHelper } from '@/lib/dates';
import { getRenderedJobStatus, type JudgedJob, RenderJobStatusEnum, TODO_AND_OVERDUE } from './status';

const { Completed, InProgress, Draft, Recommended, Declined, Accepted, Overdue, Todo } = RenderJobStatusEnum;

/** What the list of jobs is narrowed down to. A member that is missing leaves all. */
export type JobsFilterValues = {
  /** None: all */
  jobStatuses: readonly RenderJobStatusEnum[];
  /** A type after "predefined-" or, for all but that one, after "exclude-"; an own type's id after "custom-" */
  jobType?: `${'predefined' | 'exclude'}-${JobTypeEnum}` | `custom-${string}`;
  /** Moments, with the device's zone */
  completedDateFrom?: string;
  completedDateTo?: string;
  /** Days on which the job is due */
  dateFrom?: string;
  dateTo?: string;
  /** One category, one variety and so on: by its id, or by its name where it has none of its own */
  categoryIds?: string;
  variety?: string;
  cause?: string;
  product?: string;
  assignedAccount?: string;
  field?: string;
  review?: JobReviewStatusEnum;
};

/** Offered to lists of jobs that begin without a filter. */
export const getEmptyJobsFilterValues = (): JobsFilterValues => ({ jobStatuses: [] });

/** What is to be done, with the given values in its place */
export const getDefaultJobsFilterValues = (overrides?: Partial<JobsFilterValues>): JobsFilterValues => ({
  jobStatuses: [Todo, InProgress, Overdue],
  ...overrides,
});

// ---------------------------------------------------------------- comparing

const DATES = ['completedDateFrom', 'completedDateTo', 'dateFrom', 'dateTo'];

function isSameValue(name: string, a: unknown, b: unknown): boolean {
  if (Array.isArray(a) && Array.isArray(b)) return a.length === b.length && b.every((value) => a.includes(value));
  // The time of the day doesn't count: "until today" is written anew each minute.
  if (DATES.includes(name) && typeof a === 'string' && typeof b === 'string') return isSameDay(a, b);
  return a === b;
}

/** Whether both leave the same jobs */
export const isFilterValuesEqual = (first: JobsFilterValues, second: JobsFilterValues): boolean =>
  [...new Set([...Object.keys(first), ...Object.keys(second)])].every((name) =>
    isSameValue(name, first[name as keyof JobsFilterValues], second[name as keyof JobsFilterValues]),
  );

// ---------------------------------------------------------------- the figures above the list

/** What is planned for today */
export function getTodaysFilterValues(currentDate: Date): JobsFilterValues {
  const today = dayToApiFormat(currentDate);
  return { jobStatuses: [Todo, Overdue, InProgress], dateFrom: today, dateTo: today };
}

/** The jobs that each figure counts, by its period */
export function getStatsFilterValues(
  currentDate: Date,
  season: SeasonBoundaries,
): Partial<Record<StatsCardPeriodEnum, JobsFilterValues>> {
  return {
    TODAY: getTodaysFilterValues(currentDate),
    CURRENT_WEEK: {
      jobStatuses: [Completed],
      completedDateFrom: startOfDayHelper(startOfWeek(currentDate, { weekStartsOn: 1 })),
      completedDateTo: endOfDayHelper(currentDate),
    },
    CURRENT_SEASON: {
      jobStatuses: [Completed],
      completedDateFrom: startOfDayHelper(season.dateFrom),
      completedDateTo: endOfDayHelper(season.dateTo),
    },
  };
}

// ---------------------------------------------------------------- choosing statuses

type JobStatusOption = RenderJobStatusEnum | typeof TODO_AND_OVERDUE;

export const jobStatusesOptionsToState = (ids: readonly string[]): RenderJobStatusEnum[] =>
  ids.flatMap((id) => (id === TODO_AND_OVERDUE ? [Overdue, Todo] : isValidRenderJobStatus(id) ? [id] : []));

/** What is to be done makes one option, late or not. */
export function jobStatusesStateToOptions(statuses: readonly RenderJobStatusEnum[]): JobStatusOption[] {
  const others = statuses.filter((status) => status !== Todo && status !== Overdue);
  return others.length === statuses.length - 2 ? [...others, TODO_AND_OVERDUE] : others;
}

const isValidRenderJobStatus = (text: string): text is RenderJobStatusEnum =>
  Object.values<string>(RenderJobStatusEnum).includes(text);

const advisorOnlyRenderedJobs: readonly JobStatusOption[] = [Declined, Accepted];

export const getJobStatusOptions = (isAdvisor: boolean): JobStatusOption[] =>
  jobStatusesStateToOptions(Object.values(RenderJobStatusEnum)).filter(
    (option) => isAdvisor || !advisorOnlyRenderedJobs.includes(option),
  );

// ---------------------------------------------------------------- what the server is asked for, and what is left to the device

/** The server's states are coarser than those that people are told. */
const SERVER_STATUSES: readonly [JobStatusEnum, shownAs: readonly RenderJobStatusEnum[]][] = [
  [JobStatusEnum.Completed, [Completed]],
  [JobStatusEnum.InProgress, [InProgress]],
  [JobStatusEnum.Canceled, [Declined]],
  [JobStatusEnum.Draft, [Recommended, Draft]],
  [JobStatusEnum.NotStarted, [Accepted, Overdue, Todo]],
];

const normalizeJobStatuses = (statuses: readonly RenderJobStatusEnum[]): JobStatusEnum[] =>
  statuses.length === 0
    ? Object.values(JobStatusEnum)
    : SERVER_STATUSES.filter(([, shownAs]) => shownAs.some((status) => statuses.includes(status))).map(
        ([status]) => status,
      );

/** Irrigating with fertilizer once was a type of its own: who looks for one finds both. */
const withOldTypes = (types: readonly JobTypeEnum[]): JobTypeEnum[] => [
  ...new Set([...types, ...(types.includes(JobTypeEnum.IrrigateFertigate) ? [JobTypeEnum.Fertigate] : [])]),
];

function getJobTypeFilter(jobType = ''): Pick<Api.JobFilterInput, 'jobTypes' | 'customJobTypeIds'> {
  const end = jobType.indexOf('-'); // ids hold hyphens, too
  const [kind, value] = [jobType.slice(0, end), jobType.slice(end + 1)];
  if (!value) return {};
  if (kind === 'custom') return { customJobTypeIds: [value] };
  if (kind === 'predefined') return { jobTypes: withOldTypes([value as JobTypeEnum]) };
  if (kind === 'exclude')
    return { jobTypes: withOldTypes(Object.values(JobTypeEnum).filter((type) => type !== value)) };
  return {};
}

type Reader = { relation: AccountRoleEnum; currentUserId: string; currentDate: Date };

/** The server's filter, and which of the jobs that pass it are shown to this reader on this day */
export function getJobFilterBy({
  filterValues,
  relation,
  currentUserId,
  currentDate,
}: Reader & { filterValues: JobsFilterValues }) {
  const { jobStatuses, jobType, categoryIds, variety, cause, product, assignedAccount, field, review } = filterValues;
  const { completedDateFrom, completedDateTo, dateFrom, dateTo } = filterValues;
  const isAdvisor = relation === AccountRoleEnum.Advisor;
  // A member that is unset is left out: `{}` and `{ causes: null }` would be two lists in the cache.
  const filterBy: Api.JobFilterInput = {
    ...(categoryIds && { fieldCategoryIds: [categoryIds] }),
    ...(variety && { fieldVarieties: [variety] }),
    ...(cause && { causes: [cause] }),
    ...getJobTypeFilter(jobType),
    ...(product && { productIds: [product] }),
    ...(assignedAccount && { assignedAccountIds: [assignedAccount] }),
    ...(field && { fieldIds: [field] }),
    ...(review && { review: { reviewerId: isAdvisor ? currentUserId : null, statuses: [review] } }),
    jobStatuses: normalizeJobStatuses(jobStatuses),
    ...(dateFrom && { dueDateFrom: dateFrom.slice(0, 10) }),
    ...(completedDateFrom && { completedDateFrom }),
    ...(dateTo && { dueDateTo: dateTo.slice(0, 10) }),
    ...(completedDateTo && { completedDateTo }),
  };

  const renderFilterFunction = (job: JudgedJob): boolean => {
    // What the farm declined interests nobody but the advisor who had proposed it.
    if (job.jobStatus === JobStatusEnum.Canceled && !(isAdvisor && job.author?.id === currentUserId)) return false;
    const status = getRenderedJobStatus(job, currentUserId, relation, currentDate);
    return jobStatuses.length === 0 || jobStatuses.includes(status);
  };
  return { filterBy, renderFilterFunction };
}
