import type { TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useApolloClient, useQuery } from '@apollo/client/react';
import { useEffect } from 'react';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { useProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { emptyArr } from '@/lib/values';
import { useLocationMembers } from '../members/data';
import type { LocationMember } from '../members/logic';
import { getJobDriverInfo, type WithDriver } from './assignee';
import {
  COMPUTE_JOB_CONSUMPTION,
  GET_ADVISOR_IRRIGATION_JOB,
  GET_ADVISOR_JOB,
  GET_CURRENT_JOB_RUN,
  GET_IRRIGATION_JOB,
  GET_JOB,
  GET_JOB_TRACKS,
  GET_JUSTIFICATIONS,
} from './graphql/documents';
import { getAvailableJobStatuses } from './status';

/** The zones come with irrigation jobs only. */
export type Job = Api.JobFragment & Partial<Api.JobIrrigationZonesFragment>;

/** What asks for one job */
export const getJobDocument = (isAdvisor: boolean, isIrrigationJob: boolean) => {
  const [plain, irrigation] = isAdvisor ? [GET_ADVISOR_JOB, GET_ADVISOR_IRRIGATION_JOB] : [GET_JOB, GET_IRRIGATION_JOB];
  return (isIrrigationJob ? irrigation : plain) as TypedDocumentNode<{ job: Job | null }, Api.GetJobQueryVariables>;
};

type JobOptions = {
  fetchPolicy?: WatchQueryFetchPolicy;
  isIrrigationJob?: boolean;
  skip?: boolean;
  /** Is given the job once it is there, and again whenever it has changed. */
  onComplete?: (job: Job) => void;
};

/**
 * One job of the farm; an advisor sees it if he was granted its crops. A failure is told here, unless there is an earlier
 * answer to show.
 */
export function useJobBasedOnRole(
  jobId: string | null | undefined,
  { fetchPolicy = 'cache-and-network', isIrrigationJob = false, skip = false, onComplete }: JobOptions = {},
) {
  const { isAdvisor } = useUserData();
  const { currentLocale: locale } = useIntl();
  const handleError = useApiErrorHandler();
  const { data, error, loading, refetch } = useQuery(getJobDocument(isAdvisor, isIrrigationJob), {
    variables: { locationId: useLocation().id, jobId: jobId ?? '', locale },
    fetchPolicy,
    context: { queryDeduplication: false }, // once somebody has changed it, the question from before would give the old job
    skip: skip || !jobId,
  });
  const job = data?.job;
  useEffect(() => {
    if (error && !data) handleError(error, 'errors.getJob.message');
  }, [error]);
  useEffect(() => {
    if (job) onComplete?.(job);
  }, [job]);
  return {
    job: job ?? null,
    loading,
    error,
    /** Gives the job as it is now. */
    refetch: async () => (await refetch()).data?.job ?? null,
  };
}

/** Gives a job as the server has it now, or nothing for one that is gone. What is on screen follows. */
export function useReadJob() {
  const client = useApolloClient();
  const { isAdvisor } = useUserData();
  const { currentLocale: locale } = useIntl();
  const locationId = useLocation().id;
  return async (jobId: string): Promise<Job | null> => {
    const query = getJobDocument(isAdvisor, false);
    const { data } = await client.query({ query, variables: { locationId, jobId, locale }, ...AS_IT_IS_NOW });
    return data?.job ?? null;
  };
}

export const useIrrigationJobBasedOnRole = (
  jobId: string | null | undefined,
  options?: Omit<JobOptions, 'isIrrigationJob'>,
) => useJobBasedOnRole(jobId, { ...options, isIrrigationJob: true });

/** The user's own run of the job that has not ended; null when there is none. */
export const useCurrentJobRun = (jobId: string, { skip = false } = {}) =>
  useQuery(GET_CURRENT_JOB_RUN, {
    variables: { locationId: useLocation().id, jobId },
    fetchPolicy: 'cache-and-network',
    skip: skip || !jobId,
  });

/** Where the job has been driven. It is long, and never kept. */
export function useOptimizedJobTrack(jobId: string, { skip = false } = {}) {
  const { data, loading, refetch } = useQuery(GET_JOB_TRACKS, {
    variables: { locationId: useLocation().id, jobId },
    fetchPolicy: 'no-cache',
    context: { queryDeduplication: false }, // once somebody has begun, the question from before would know of no run
    skip: skip || !jobId,
  });
  return { trackRaw: data?.job?.trackRaw, runStatusHistory: data?.job?.runStatusHistory, loading, refetch };
}

/** The tank mix of a job that is being written. It is always asked for again: the plants of a field may be counted anew. */
export const useComputeJobConsumption = (jobInput: Api.JobInput, { skip = false } = {}) =>
  useQuery(COMPUTE_JOB_CONSUMPTION, {
    variables: { locationId: useLocation().id, jobInput },
    fetchPolicy: 'cache-and-network',
    skip,
  });

/** The reasons for a treatment that the Spanish registry knows */
export function useJustifications() {
  const { data, loading, error, refetch } = useQuery(GET_JUSTIFICATIONS);
  const justifications = data?.getJustifications ?? emptyArr;
  return { justifications, loading, error, refetch };
}

/** Known to those who manage the farm: only they see its members. */
export function useJobAuthor(job: { author?: { id: string } | null } | null | undefined): LocationMember | null {
  const { data } = useLocationMembers();
  return data?.members.find(({ account }) => account.id === job?.author?.id) ?? null;
}

export const useJobDriver = <Job extends WithDriver>(job: Job | null | undefined) =>
  getJobDriverInfo(job, useProfile().id);

/** Offered to filters: the states of the jobs that one sees. */
export const useAvailableJobStatuses = () => getAvailableJobStatuses(useUserData().isAdvisor);
