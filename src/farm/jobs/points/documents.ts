import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { MultiLocationJobPointFragment } from '../graphql/fragments';

export const CREATE_JOB_POINT: TypedDocumentNode<Api.CreateJobPointMutation, Api.CreateJobPointMutationVariables> = gql`
  mutation CreateJobPoint($locationId: ID!, $jobId: ID!, $input: MultiLocationJobPointInput!) {
    createJobPoint(locationId: $locationId, jobId: $jobId, input: $input) {
      ...MultiLocationJobPointFragment
    }
  }
  ${MultiLocationJobPointFragment}
`;

export const EDIT_JOB_POINT: TypedDocumentNode<Api.EditJobPointMutation, Api.EditJobPointMutationVariables> = gql`
  mutation EditJobPoint($locationId: ID!, $jobId: ID!, $jobPointId: ID!, $input: MultiLocationJobPointInput!) {
    editJobPoint(locationId: $locationId, jobId: $jobId, jobPointId: $jobPointId, input: $input) {
      ...MultiLocationJobPointFragment
    }
  }
  ${MultiLocationJobPointFragment}
`;

export const DELETE_JOB_POINT: TypedDocumentNode<Api.DeleteJobPointMutation, Api.DeleteJobPointMutationVariables> = gql`
  mutation DeleteJobPoint($locationId: ID!, $jobId: ID!, $jobPointId: ID!) {
    deleteJobPoint(locationId: $locationId, jobId: $jobId, jobPointId: $jobPointId)
  }
`;

export const UPLOAD_JOB_POINT_IMAGE: TypedDocumentNode<
  Api.UploadJobPointImageMutation,
  Api.UploadJobPointImageMutationVariables
> = gql`
  mutation UploadJobPointImage($locationId: ID!, $jobPointId: ID!, $file: Upload!) {
    uploadJobPointImage(locationId: $locationId, jobPointId: $jobPointId, file: $file) {
      id
      path
      filename
      mimetype
      createdAt
    }
  }
`;

export const DELETE_JOB_POINT_IMAGE: TypedDocumentNode<
  Api.DeleteJobPointImageMutation,
  Api.DeleteJobPointImageMutationVariables
> = gql`
  mutation DeleteJobPointImage($locationId: ID!, $jobId: ID!, $jobPointId: ID!, $imageId: ID!) {
    deleteJobPointImage(locationId: $locationId, jobId: $jobId, jobPointId: $jobPointId, imageId: $imageId)
  }
`;
