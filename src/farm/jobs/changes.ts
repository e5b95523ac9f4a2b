import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { change as changeFarm, ROOT_FIELDS, type Subject } from '@/core/change';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { getJobsOnScreen, readJobsOnScreen } from '@/core/graphql/jobsOnScreen';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useIntl } from '@/i18n';
import type { DoneAt } from '@/lib/steadyClock';
import { readFieldsAgain } from '../fields/readAgain';
import { readZonesAgain } from '../irrigation/readAgain';
import { ADD_JOB_NOTE, DELETE_JOB_NOTE, UPDATE_JOB_NOTE } from './comments/documents';
import {
  ACCEPT_JOB,
  APPROVE_JOB_REVIEW,
  CANCEL_NOT_STARTED_JOB,
  CREATE_IRRIGATION_JOB,
  CREATE_JOB,
  CREATE_JOB_RUN_WITHOUT_REFILL,
  DELETE_JOB,
  DELETE_JOB_PRODUCT_IMAGE,
  EDIT_COMPLETED_DATE,
  FINISH_JOB_RUN_WITHOUT_REFILL,
  RECOMMEND_JOB,
  REJECT_JOB_REVIEW,
  REQUEST_JOB_REVIEW,
  SAVE_DRAFT,
  UPDATE_IRRIGATION_JOB,
  UPDATE_JOB,
  UPDATE_JOB_RUN,
  UPDATE_JOB_SAFETY_CHECKLIST,
  UPLOAD_JOB_PRODUCT_IMAGE,
} from './graphql/changeDocuments';
import {
  CREATE_JOB_POINT,
  DELETE_JOB_POINT,
  DELETE_JOB_POINT_IMAGE,
  EDIT_JOB_POINT,
  UPLOAD_JOB_POINT_IMAGE,
} from './points/documents';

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

/** What is read again at once, and stays as it was until the answer is there: jobs on screen, and fields, also those of zones */
const READ = {
  job: readJobsOnScreen,
  fields: readFieldsAgain,
  wateredFields: readZonesAgain,
};
type Stale = Subject | keyof typeof READ;
const isSubject = (name: Stale): name is Subject => name in ROOT_FIELDS;

/**
 * `change` of `core`, for jobs: it also sends the language, and holds the answer wherever the job is on screen. After a
 * refusal that job is read again, too: somebody else has changed it meanwhile.
 */
const change = <Data extends object, Variables extends { locationId: string }>(
  mutation: TypedDocumentNode<Data, Variables>,
  ...stale: Stale[]
) => {
  const useRequest = changeFarm(mutation, ...stale.filter(isSubject));
  return function useChange() {
    const client = useApolloClient();
    const locationId = useLocation().id;
    const { isAdvisor } = useUserData();
    const { currentLocale: locale } = useIntl();
    const request = useRequest();
    return async (
      variables: Omit<Variables, 'locationId' | 'locale'>,
      recordKey?: RecordKey,
      doneAt?: DoneAt,
    ): Promise<Data[keyof Data]> => {
      const localized = { locale, ...variables } as unknown as Omit<Variables, 'locationId'>;
      const answer = await request(localized, recordKey, doneAt).catch((error: unknown) => {
        if (CombinedGraphQLErrors.is(error) && stale.length > 0) READ.job(client); // points have readers of their own
        throw error;
      });
      holdAnswer(client, answer as Answer);
      for (const name of stale) if (!isSubject(name)) READ[name](client, locationId, isAdvisor);
      return answer;
    };
  };
};

/** What work on a field changes, be it planned, done, corrected or deleted */
const WORK = ['jobs', 'fields', 'wateredFields', 'labels', 'stock', 'economics'] as const;

// Planning
export const useCreateJob = change(CREATE_JOB, ...WORK);
export const useCreateIrrigationJob = change(CREATE_IRRIGATION_JOB, ...WORK);
export const useSaveDraft = change(SAVE_DRAFT, 'jobs');
export const useRecommendJob = change(RECOMMEND_JOB, 'jobs');
export const useAcceptJob = change(ACCEPT_JOB, 'jobs', 'job', 'stock');
export const useCancelNotStartedJob = change(CANCEL_NOT_STARTED_JOB, 'jobs', 'job', 'stock');

// Changing
export const useUpdateJob = change(UPDATE_JOB, 'job', ...WORK);
export const useUpdateIrrigationJob = change(UPDATE_IRRIGATION_JOB, 'job', ...WORK);
export const useEditCompletedDate = change(EDIT_COMPLETED_DATE, 'job', ...WORK);
export const useDeleteJob = change(DELETE_JOB, ...WORK);

// Carrying out
export const useCreateJobRunWithoutRefill = change(CREATE_JOB_RUN_WITHOUT_REFILL, 'jobs', 'job');
export const useUpdateJobRun = change(UPDATE_JOB_RUN, 'jobs', 'job');
export const useFinishJobRunWithoutRefill = change(FINISH_JOB_RUN_WITHOUT_REFILL, 'job', ...WORK);
export const useUpdateJobSafetyChecklistMutation = change(UPDATE_JOB_SAFETY_CHECKLIST, 'job');
export const useUploadJobProductImage = change(UPLOAD_JOB_PRODUCT_IMAGE, 'job');
export const useDeleteJobProductImage = change(DELETE_JOB_PRODUCT_IMAGE, 'job');

// Reviews: the lists show how they stand.
export const useRequestJobReview = change(REQUEST_JOB_REVIEW, 'jobs', 'job');
export const useApproveJobReview = change(APPROVE_JOB_REVIEW, 'jobs', 'job');
export const useRejectJobReview = change(REJECT_JOB_REVIEW, 'jobs', 'job');

// Comments: see `comments/data.ts`.
export const useAddNote = change(ADD_JOB_NOTE, 'job');
export const useUpdateJobNote = change(UPDATE_JOB_NOTE, 'job');
export const useDeleteNote = change(DELETE_JOB_NOTE, 'job');

// Points: see `points/data.ts`.
export const useCreateJobPoint = change(CREATE_JOB_POINT);
export const useEditJobPoint = change(EDIT_JOB_POINT);
export const useRemovePoint = change(DELETE_JOB_POINT);
export const useUploadJobPointImage = change(UPLOAD_JOB_POINT_IMAGE);
export const useDeleteJobPointImage = change(DELETE_JOB_POINT_IMAGE, 'job');
