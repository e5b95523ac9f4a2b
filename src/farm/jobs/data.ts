import type { TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useApolloClient, useQuery } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { useProfile } from '@/core/profile';
import { JobStatusEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { emptyArr, noop } from '@/lib/values';
import { quietMoment } from '@/platform/quietMoment';
import { useLocationMembers } from '../members/data';
import type { LocationMember } from '../members/logic';
import { getJobDriverInfo, isAssignedTo, type WithDriver } from './assignee';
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
import { JOB_TYPES } from './jobTypes';
import type { ListedJob } from './lists';
import { getAvailableJobStatuses } from './status';

/** The zones come with irrigation jobs only. */
export type Job = Api.JobFragment & Partial<Api.JobIrrigationZonesFragment>;

const getDocument = (isAdvisor: boolean, isIrrigationJob: boolean) => {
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
  const { data, error, loading, refetch } = useQuery(getDocument(isAdvisor, isIrrigationJob), {
    variables: { locationId: useLocation().id, jobId: jobId ?? '', locale },
    fetchPolicy,
    skip: skip || !jobId,
  });
  const job = data?.job as Job | null | undefined;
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
    const query = getDocument(isAdvisor, false);
    const { data } = await client.query({ query, variables: { locationId, jobId, locale }, ...AS_IT_IS_NOW });
    return data?.job ?? null;
  };
}

/** The most that are read ahead: more than anybody does before he has a signal again */
const NEXT_JOBS = 10;

/**
 * Whoever opens his next job in a dead spot finds it: his own that are due first are read ahead, one after the other. When
 * the list says that somebody has changed one, it is read again: he must not spray the dose of this morning.
 */
export function useReadAhead(listed: readonly ListedJob[]): void {
  const client = useApolloClient();
  const userId = useProfile().id;
  const { isAdvisor } = useUserData();
  const { currentLocale: locale } = useIntl();
  const locationId = useLocation().id;
  const readAs = useRef<Record<string, string>>({}); // what the list said of each when it was read
  const own = listed.filter((job) => isAssignedTo(job, userId) && OPEN.includes(job.jobStatus));
  const byId = new Map(own.map((job) => [job.id, job])); // the last list is the newest
  const withoutAddresses = (member: string, value: unknown) => (member === 'path' ? undefined : value); // some are always new
  const next = JSON.stringify([...byId.values()].slice(-NEXT_JOBS), withoutAddresses); // lists end with them
  useEffect(() => {
    let isLeft = false;
    const read = async () => {
      for (const job of JSON.parse(next) as ListedJob[]) {
        const [jobId, said] = [job.id, JSON.stringify(job)];
        if (readAs.current[jobId] === said) continue;
        await quietMoment();
        if (isLeft) return;
        const query = getDocument(isAdvisor, JOB_TYPES[job.jobType].hasZones);
        await client.query({ query, variables: { locationId, jobId, locale }, fetchPolicy: 'network-only' });
        readAs.current[jobId] = said;
      }
    };
    read().catch(noop);
    return () => {
      isLeft = true;
    };
  }, [client, next, isAdvisor, locationId, locale]);
}
const OPEN: JobStatusEnum[] = [JobStatusEnum.NotStarted, JobStatusEnum.Paused, JobStatusEnum.InProgress];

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
  const justifications = data?.getJustifications ?? (emptyArr as Api.GetJustificationsQuery['getJustifications']);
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
