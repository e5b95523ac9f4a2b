import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { readAgain } from '@/core/graphql/readAgain';
import { type RecordKey, withRecordKey } from '@/core/graphql/recordKeys';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { GET_ADVISOR_FIELDS, GET_FIELDS } from '../fields/documents';
import {
  ACCEPT_JOB,
  APPROVE_JOB_REVIEW,
  ATTACH_RECOMMENDED_JOB,
  CANCEL_NOT_STARTED_JOB,
  CREATE_IRRIGATION_JOB,
  CREATE_JOB,
  CREATE_JOB_RUN_WITHOUT_REFILL,
  DELETE_JOB,
  DELETE_JOB_PRODUCT_IMAGE,
  EDIT_COMPLETED_DATE,
  FINISH_IRRIGATION_JOB,
  FINISH_JOB_RUN_WITHOUT_REFILL,
  RECOMMEND_IRRIGATION_JOB,
  RECOMMEND_JOB,
  REJECT_JOB_REVIEW,
  REQUEST_JOB_REVIEW,
  SAVE_DRAFT,
  START_IRRIGATION_JOB,
  UPDATE_IRRIGATION_JOB,
  UPDATE_JOB,
  UPDATE_JOB_RUN,
  UPDATE_JOB_SAFETY_CHECKLIST,
  UPLOAD_JOB_PRODUCT_IMAGE,
} from './changeDocuments';
import { ADD_JOB_NOTE, DELETE_JOB_NOTE, UPDATE_JOB_NOTE } from './comments/documents';
import { GET_JOB_STATS } from './documents';
import {
  CREATE_JOB_POINT,
  DELETE_JOB_POINT,
  DELETE_JOB_POINT_IMAGE,
  EDIT_JOB_POINT,
  UPLOAD_JOB_POINT_IMAGE,
} from './points/documents';

/** What a change makes untrue: the lists of jobs with their figures, the jobs on screen, the fields, the stock. */
type Stale = 'lists' | 'job' | 'fields' | 'stock';

/** Root fields that are dropped. Whatever shows one reads it anew. */
const DROPPED: Partial<Record<Stale, string[]>> = {
  lists: ['getJobs'],
  fields: ['getProductFieldAlerts', 'getMaxVolumePerSeasonAlert'],
  stock: [
    'getProductInventoryMovements',
    'getStockProductInventories',
    'getProductInventoryCostStats',
    'getStockProductInventoryByProductId',
  ],
};

const JOB_QUERIES = ['GetJob', 'GetIrrigationJob', 'GetAdvisorJob', 'GetAdvisorIrrigationJob'];
const getJobsOnScreen = (client: ApolloClient) =>
  [...client.getObservableQueries('active')].filter(({ queryName }) => JOB_QUERIES.includes(queryName ?? ''));

type HeldJob = Api.JobFragment;

/** Jobs have no identity in the cache: what is known anew of one is laid over it wherever it is on screen. */
export function changeHeldJob(client: ApolloClient, jobId: string, change: (job: HeldJob) => HeldJob): void {
  for (const query of getJobsOnScreen(client))
    query.updateQuery(({ job }) => (job?.id === jobId ? { job: change(job as HeldJob) } : undefined));
}

type Answer = ({ __typename: 'Job' } & HeldJob) | ({ __typename: 'JobReview' } & Api.JobReviewFragment) | null;

/** What a change has answered of a job on screen */
function holdAnswer(client: ApolloClient, answer: Answer): void {
  if (answer?.__typename === 'Job') changeHeldJob(client, answer.id, (job) => ({ ...job, ...answer }));
  if (answer?.__typename === 'JobReview') changeHeldJob(client, answer.jobId!, (job) => ({ ...job, review: answer }));
}

/** What is read again at once, and stays as it was until the answer is there */
const READ: Partial<Record<Stale, (client: ApolloClient, locationId: string, isAdvisor: boolean) => void>> = {
  lists: (client, locationId) =>
    void client.query({ query: GET_JOB_STATS, variables: { locationId }, fetchPolicy: 'network-only' }).catch(noop),
  fields: (client, locationId, isAdvisor) =>
    void client
      .query({
        query: (isAdvisor ? GET_ADVISOR_FIELDS : GET_FIELDS) as typeof GET_FIELDS,
        variables: { locationId },
        fetchPolicy: 'network-only',
      })
      .catch(noop),
  job: (client) => getJobsOnScreen(client).forEach((query) => void query.refetch().catch(noop)),
};

/**
 * A hook that gives the function for one change. It takes what the mutation wants beside farm and language, and the key
 * of a record that is being made; it answers what the server made of the record. After a refusal the job on screen is read
 * again, too: somebody else has changed it meanwhile.
 */
const change = <Data extends object, Variables extends { locationId: string }>(
  mutation: TypedDocumentNode<Data, Variables>,
  ...stale: Stale[]
) =>
  function useChange() {
    const client = useApolloClient();
    const locationId = useLocation().id;
    const { isAdvisor } = useUserData();
    const { currentLocale: locale } = useIntl();
    return async (
      variables: Omit<Variables, 'locationId' | 'locale'>,
      recordKey?: RecordKey,
    ): Promise<Data[keyof Data]> => {
      const read = (subject: Stale) => READ[subject]?.(client, locationId, isAdvisor);
      const request = client.mutate<Data>({
        mutation,
        variables: { locationId, locale, ...variables },
        ...withRecordKey(recordKey),
        ...readAgain(...stale.flatMap((subject) => DROPPED[subject] ?? [])),
      });
      const { data } = await request.catch((error: unknown) => {
        if (CombinedGraphQLErrors.is(error) && stale.length > 0) read('job'); // points have readers of their own
        throw error;
      });
      const answer = Object.values(data as Data)[0] as Data[keyof Data];
      holdAnswer(client, answer as Answer);
      stale.forEach(read);
      return answer;
    };
  };

// Planning
export const useCreateJob = change(CREATE_JOB, 'lists', 'fields', 'stock');
export const useCreateIrrigationJob = change(CREATE_IRRIGATION_JOB, 'lists', 'fields', 'stock');
export const useSaveDraft = change(SAVE_DRAFT, 'lists');
export const useRecommendJob = change(RECOMMEND_JOB, 'lists');
export const useRecommendIrrigationJob = change(RECOMMEND_IRRIGATION_JOB, 'lists');
export const useAcceptJob = change(ACCEPT_JOB, 'lists', 'job', 'stock');
export const useCancelNotStartedJob = change(CANCEL_NOT_STARTED_JOB, 'lists', 'job', 'stock');
export const useAttachRecommendedJob = change(ATTACH_RECOMMENDED_JOB, 'lists', 'job');

// Changing
export const useUpdateJob = change(UPDATE_JOB, 'lists', 'job', 'fields', 'stock');
export const useUpdateIrrigationJob = change(UPDATE_IRRIGATION_JOB, 'lists', 'job', 'fields', 'stock');
export const useEditCompletedDate = change(EDIT_COMPLETED_DATE, 'lists', 'job', 'fields');
export const useDeleteJob = change(DELETE_JOB, 'lists', 'fields', 'stock');

// Carrying out
export const useCreateJobRunWithoutRefill = change(CREATE_JOB_RUN_WITHOUT_REFILL, 'lists', 'job');
export const useUpdateJobRun = change(UPDATE_JOB_RUN, 'lists', 'job');
export const useFinishJobRunWithoutRefill = change(FINISH_JOB_RUN_WITHOUT_REFILL, 'lists', 'job', 'fields', 'stock');
export const useStartIrrigationJob = change(START_IRRIGATION_JOB, 'lists', 'job');
export const useFinishIrrigationJob = change(FINISH_IRRIGATION_JOB, 'lists', 'job', 'fields', 'stock');
export const useUpdateJobSafetyChecklistMutation = change(UPDATE_JOB_SAFETY_CHECKLIST, 'job');
export const useUploadJobProductImage = change(UPLOAD_JOB_PRODUCT_IMAGE, 'job');
export const useDeleteJobProductImage = change(DELETE_JOB_PRODUCT_IMAGE, 'job');

// Reviews: the lists show how they stand.
export const useRequestJobReview = change(REQUEST_JOB_REVIEW, 'lists', 'job');
export const useApproveJobReview = change(APPROVE_JOB_REVIEW, 'lists', 'job');
export const useRejectJobReview = change(REJECT_JOB_REVIEW, 'lists', 'job');

// Comments: see `comments/data.ts`.
export const useAddNote = change(ADD_JOB_NOTE, 'job');
export const useUpdateJobNote = change(UPDATE_JOB_NOTE, 'job');
export const useDeleteNote = change(DELETE_JOB_NOTE, 'job');

// Points: see `points/data.ts`.
export const useCreateJobPoint = change(CREATE_JOB_POINT);
export const useEditJobPoint = change(EDIT_JOB_POINT);
export const useRemovePoint = change(DELETE_JOB_POINT);
export const useUploadJobPointImage = change(UPLOAD_JOB_POINT_IMAGE);
export const useDeleteJobPointImage = change(DELETE_JOB_POINT_IMAGE);
