import { useQuery } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { usePagedList } from '@/core/graphql/usePagedList';
import { useProfile } from '@/core/profile';
import { JobStatusEnum, SortDirectionEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { dateFromApiFormat, endOfDayHelper, startOfDayHelper } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { isAppInFront } from '@/platform/appState';
import { getJobFilterBy, type JobsFilterValues } from './filters';
import { GET_JOB_STATS, GET_JOBS_PAGINATED, GET_JOBS_TAB_DATA, GET_ONE_JOB } from './graphql/documents';
import { DEFAULT_JOBS_SORT, JOBS_PAGE_SIZE } from './status';

export type ListedJob = Api.JobListFragment;

/** The server's filter, and which of its jobs the user is shown today */
export const useFilterJobsBy = (filterValues: JobsFilterValues) =>
  getJobFilterBy({
    filterValues,
    relation: useLocation().relation,
    currentUserId: useProfile().id,
    currentDate: useCurrentDate(),
  });

/** The farm's jobs, page by page */
export function useJobsList(filterBy: Api.JobFilterInput, { pollInterval = 0 } = {}) {
  const { currentLocale: locale } = useIntl();
  const query = useQuery(GET_JOBS_TAB_DATA, {
    variables: {
      locationId: useLocation().id,
      filterBy,
      pageInput: { offset: 0, limit: JOBS_PAGE_SIZE, sortBy: DEFAULT_JOBS_SORT },
      locale,
    },
    fetchPolicy: 'cache-and-network',
    pollInterval,
    skipPollAttempt: () => !isAppInFront(),
  });
  return usePagedList(query, (data) => data.jobList, 'errors.getJobs.message');
}

/** How many jobs are due and done */
export const useJobStats = () => useQuery(GET_JOB_STATS, { variables: { locationId: useLocation().id } });

/** Whether there is any such job; undefined until the server has said so. */
export function useIsJobExist({ filterBy, skip = false }: { filterBy?: Api.JobFilterInput; skip?: boolean } = {}) {
  const { data, loading, refetch } = useQuery(GET_ONE_JOB, {
    variables: { locationId: useLocation().id, ...(filterBy && { filterBy }) },
    skip,
  });
  return { isJobExist: data && data.getJobs.content.length > 0, loading, refetch };
}

/** The job that was completed first, or last; undefined until it is known, null when there is none. */
function useOutermostJob(
  filterBy: Api.JobFilterInput,
  direction: SortDirectionEnum,
  skip = false,
): ListedJob | null | undefined {
  const { currentLocale: locale } = useIntl();
  const pageInput = { limit: 1, offset: 0, sortBy: [{ field: 'completedDate', direction }] };
  const { data } = useQuery(GET_JOBS_PAGINATED, {
    variables: { locationId: useLocation().id, filterBy, pageInput, locale },
    fetchPolicy: 'cache-and-network',
    skip,
  });
  return data && (data.getJobs.content[0] ?? null);
}
const useFirstJob = (filterBy: Api.JobFilterInput, skip?: boolean) =>
  useOutermostJob(filterBy, SortDirectionEnum.Asc, skip);
const useLastJob = (filterBy: Api.JobFilterInput, skip?: boolean) =>
  useOutermostJob(filterBy, SortDirectionEnum.Desc, skip);

const COMPLETED = { jobStatuses: [JobStatusEnum.Completed] };
const getCompletedAt = (job: ListedJob | null | undefined) =>
  job?.completedDate && dateFromApiFormat(job.completedDate);

/** When the farm's first job was completed */
export const useFirstCompletion = () => getCompletedAt(useFirstJob(COMPLETED));

/** The days between which all completed jobs lie */
export const useExtremeJobDates = ({ skip = false } = {}) => [
  startOfDayHelper(getCompletedAt(useFirstJob(COMPLETED, skip))),
  endOfDayHelper(getCompletedAt(useLastJob(COMPLETED, skip))),
];
