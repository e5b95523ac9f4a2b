import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { JobFragment, JobIrrigationZonesFragment, JobReviewFragment } from './fragments';

export const CREATE_JOB: TypedDocumentNode<Api.CreateJobMutation, Api.CreateJobMutationVariables> = gql`
  mutation CreateJob($locationId: ID!, $data: JobInput!, $locale: String) {
    createJob(locationId: $locationId, data: $data) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const CREATE_IRRIGATION_JOB: TypedDocumentNode<
  Api.CreateIrrigationJobMutation,
  Api.CreateIrrigationJobMutationVariables
> = gql`
  mutation CreateIrrigationJob($locationId: ID!, $data: JobInput!, $locale: String) {
    createJob(locationId: $locationId, data: $data) {
      ...JobFragment
      ...JobIrrigationZonesFragment
    }
  }
  ${JobFragment}
  ${JobIrrigationZonesFragment}
`;

export const UPDATE_JOB: TypedDocumentNode<Api.UpdateJobMutation, Api.UpdateJobMutationVariables> = gql`
  mutation UpdateJob($locationId: ID!, $input: JobUpdateInput!, $jobId: ID!, $locale: String) {
    updateJob(locationId: $locationId, input: $input, jobId: $jobId) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const UPDATE_IRRIGATION_JOB: TypedDocumentNode<
  Api.UpdateIrrigationJobMutation,
  Api.UpdateIrrigationJobMutationVariables
> = gql`
  mutation UpdateIrrigationJob($locationId: ID!, $input: JobUpdateInput!, $jobId: ID!, $locale: String) {
    updateJob(locationId: $locationId, input: $input, jobId: $jobId) {
      ...JobFragment
      ...JobIrrigationZonesFragment
    }
  }
  ${JobFragment}
  ${JobIrrigationZonesFragment}
`;

export const SAVE_DRAFT: TypedDocumentNode<Api.SaveDraftMutation, Api.SaveDraftMutationVariables> = gql`
  mutation SaveDraft($locationId: ID!, $data: JobInput!, $locale: String) {
    saveDraft(locationId: $locationId, data: $data) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const RECOMMEND_JOB: TypedDocumentNode<Api.RecommendJobMutation, Api.RecommendJobMutationVariables> = gql`
  mutation RecommendJob($locationId: ID!, $input: JobInput!, $locale: String) {
    recommendJob(locationId: $locationId, input: $input) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const ACCEPT_JOB: TypedDocumentNode<Api.AcceptJobMutation, Api.AcceptJobMutationVariables> = gql`
  mutation AcceptJob($locationId: ID!, $jobId: ID!, $acceptJobInput: AcceptJobInput, $locale: String) {
    acceptJob(locationId: $locationId, jobId: $jobId, acceptJobInput: $acceptJobInput) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const EDIT_COMPLETED_DATE: TypedDocumentNode<
  Api.EditCompletedDateMutation,
  Api.EditCompletedDateMutationVariables
> = gql`
  mutation EditCompletedDate($jobId: ID!, $locationId: ID!, $completedDate: String!, $locale: String) {
    editCompletedDate(jobId: $jobId, locationId: $locationId, completedDate: $completedDate) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const DELETE_JOB: TypedDocumentNode<Api.DeleteJobMutation, Api.DeleteJobMutationVariables> = gql`
  mutation DeleteJob($jobId: ID!, $locationId: ID!, $locale: String) {
    deleteJob(jobId: $jobId, locationId: $locationId) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const CANCEL_NOT_STARTED_JOB: TypedDocumentNode<
  Api.CancelNotStartedJobMutation,
  Api.CancelNotStartedJobMutationVariables
> = gql`
  mutation CancelNotStartedJob($jobId: ID!, $locationId: ID!) {
    cancelNotStartedJob(jobId: $jobId, locationId: $locationId) {
      id
      jobStatus
    }
  }
`;

export const CREATE_JOB_RUN_WITHOUT_REFILL: TypedDocumentNode<
  Api.CreateJobRunWithoutRefillMutation,
  Api.CreateJobRunWithoutRefillMutationVariables
> = gql`
  mutation CreateJobRunWithoutRefill($jobId: ID!, $locationId: ID!, $driverId: ID!) {
    createRunWithoutRefill(jobId: $jobId, locationId: $locationId, driverId: $driverId) {
      id
      status
      startDate
      startKey
    }
  }
`;

export const UPDATE_JOB_RUN: TypedDocumentNode<Api.UpdateJobRunMutation, Api.UpdateJobRunMutationVariables> = gql`
  mutation UpdateJobRun($runId: ID!, $locationId: ID!, $runStatus: RunStatus!) {
    updateRun(runId: $runId, locationId: $locationId, runStatus: $runStatus) {
      id
      status
      startKey
    }
  }
`;

export const FINISH_JOB_RUN_WITHOUT_REFILL: TypedDocumentNode<
  Api.FinishRunWithoutRefillMutation,
  Api.FinishRunWithoutRefillMutationVariables
> = gql`
  mutation FinishRunWithoutRefill($jobId: ID!, $locationId: ID!, $locale: String) {
    finishRunWithoutRefill(jobId: $jobId, locationId: $locationId) {
      ...JobFragment
    }
  }
  ${JobFragment}
`;

export const UPDATE_JOB_SAFETY_CHECKLIST: TypedDocumentNode<
  Api.UpdateJobSafetyChecklistMutation,
  Api.UpdateJobSafetyChecklistMutationVariables
> = gql`
  mutation UpdateJobSafetyChecklist($locationId: ID!, $jobId: ID!, $input: [SafetyChecklistItemInput!]!) {
    updateJobSafetyChecklist(locationId: $locationId, jobId: $jobId, input: $input) {
      id
      safetyChecklist {
        name
        checked
      }
    }
  }
`;

export const REQUEST_JOB_REVIEW: TypedDocumentNode<
  Api.RequestJobReviewMutation,
  Api.RequestJobReviewMutationVariables
> = gql`
  mutation RequestJobReview($locationId: ID!, $jobId: ID!, $reviewerId: ID!) {
    requestJobReview(locationId: $locationId, jobId: $jobId, reviewerId: $reviewerId) {
      ...JobReviewFragment
    }
  }
  ${JobReviewFragment}
`;

export const APPROVE_JOB_REVIEW: TypedDocumentNode<
  Api.ApproveJobReviewMutation,
  Api.ApproveJobReviewMutationVariables
> = gql`
  mutation ApproveJobReview($locationId: ID!, $jobId: ID!, $comment: String) {
    approveJobReview(locationId: $locationId, jobId: $jobId, comment: $comment) {
      ...JobReviewFragment
    }
  }
  ${JobReviewFragment}
`;

export const REJECT_JOB_REVIEW: TypedDocumentNode<Api.RejectJobReviewMutation, Api.RejectJobReviewMutationVariables> =
  gql`
    mutation RejectJobReview($locationId: ID!, $jobId: ID!, $comment: String!) {
      rejectJobReview(locationId: $locationId, jobId: $jobId, comment: $comment) {
        ...JobReviewFragment
      }
    }
    ${JobReviewFragment}
  `;

export const UPLOAD_JOB_PRODUCT_IMAGE: TypedDocumentNode<
  Api.UploadJobProductsImageMutation,
  Api.UploadJobProductsImageMutationVariables
> = gql`
  mutation UploadJobProductsImage($locationId: ID!, $jobId: ID!, $file: Upload!) {
    uploadJobProductImage(locationId: $locationId, jobId: $jobId, file: $file) {
      id
      path
      isOwn
    }
  }
`;

export const DELETE_JOB_PRODUCT_IMAGE: TypedDocumentNode<
  Api.DeleteJobProductImageMutation,
  Api.DeleteJobProductImageMutationVariables
> = gql`
  mutation DeleteJobProductImage($locationId: ID!, $jobId: ID!, $fileId: ID!) {
    deleteJobProductImage(locationId: $locationId, jobId: $jobId, fileId: $fileId)
  }
`;
