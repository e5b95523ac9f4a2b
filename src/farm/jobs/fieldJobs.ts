import { useQuery } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { JobStatusEnum, JobTypeEnum, SortDirectionEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { compareDates, dateFromApiFormat } from '@/lib/dates';
import { emptyArr } from '@/lib/values';
import { hasValidGeometry } from '../fields/geometry';
import { GET_ACTIVE_FIELD_JOBS, GET_ACTIVE_SOW_PLANT_JOBS, GET_JOBS_PAGINATED } from './graphql/documents';

type JobField = NonNullable<Api.JobFragment['fields']>[number];

/** The fields of a job that can be drawn on a map */
export const useJobFields = (job: Pick<Api.JobFragment, 'fields'> | null | undefined) =>
  (job?.fields ?? (emptyArr as JobField[])).filter(hasValidGeometry);

/** The open jobs of a field. They are asked for anew each time: something is about to depend on them. */
export function useActiveFieldJobs(fieldId: string | null | undefined, skip = false) {
  const { data, loading, refetch } = useQuery(GET_ACTIVE_FIELD_JOBS, {
    variables: { locationId: useLocation().id, fieldId: fieldId ?? '' },
    fetchPolicy: 'network-only',
    skip: skip || !fieldId,
  });
  const activeJobs = data?.activeFieldJobs ?? emptyArr;
  return { activeJobs, hasActiveJobs: activeJobs.length > 0, loading, refetch };
}

/** The fields that are to be sown or planted: of the whole farm, or among the given ones */
export function useActiveSowPlantJobs({ skip = false, fieldIds }: { skip?: boolean; fieldIds?: string[] } = {}) {
  const filterBy: Api.JobFilterInput = {
    jobTypes: [JobTypeEnum.SowPlant],
    jobStatuses: [JobStatusEnum.NotStarted, JobStatusEnum.InProgress, JobStatusEnum.Paused, JobStatusEnum.Draft],
    ...(fieldIds?.length && { fieldIds }),
  };
  const { data, loading, refetch, error } = useQuery(GET_ACTIVE_SOW_PLANT_JOBS, {
    variables: { locationId: useLocation().id, pageInput: { limit: 0, offset: 0 }, filterBy },
    fetchPolicy: 'network-only',
    skip,
  });
  const jobs = data?.getJobs.content ?? emptyArr;
  return {
    fieldsWithActiveSowPlantJobs: new Set(jobs.flatMap((job) => job.fields?.map(({ id }) => id) ?? [])),
    hasActiveSowPlantJobs: jobs.length > 0,
    loading: loading && !data,
    refetch,
    error,
  };
}

/** A cached list has new jobs at its end. */
export const sortNewestFirst = <Job extends { completedDate?: string | null }>(jobs: readonly Job[]): Job[] =>
  [...jobs].sort((a, b) => compareDates(getCompletedAt(a), getCompletedAt(b)));

const getCompletedAt = ({ completedDate }: { completedDate?: string | null }) =>
  completedDate ? dateFromApiFormat(completedDate) : new Date(0);

/** What was done last on a field, newest first. A sowing can't be dated before it. */
export function useFieldJobsForSowPlant(fieldId: string | null | undefined) {
  const { currentLocale: locale } = useIntl();
  const { data, loading, error } = useQuery(GET_JOBS_PAGINATED, {
    variables: {
      locationId: useLocation().id,
      pageInput: {
        offset: 0,
        limit: 2,
        sortBy: [{ field: 'completedDate', direction: SortDirectionEnum.Desc }],
      },
      filterBy: { fieldIds: [fieldId ?? ''], jobStatuses: [JobStatusEnum.Completed] },
      locale,
    },
    fetchPolicy: 'cache-and-network',
    skip: !fieldId,
  });
  const jobs = sortNewestFirst(data?.getJobs.content ?? emptyArr).map(
    ({ id, completedDate, dueDate, jobStatus, jobType }) => ({ id, completedDate, dueDate, jobStatus, jobType }),
  );
  return { jobs, loading, error };
}
