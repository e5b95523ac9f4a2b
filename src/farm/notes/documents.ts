import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { FieldNoteFragment } from './fragments';

export const GET_FIELD_NOTES_PAGINATED: TypedDocumentNode<
  Api.FieldNotesPaginatedQuery,
  Api.FieldNotesPaginatedQueryVariables
> = gql`
  query FieldNotesPaginated($locationId: ID!, $page: PageInput!, $filterBy: FieldNoteFilterInput) {
    fieldNotes(locationId: $locationId, page: $page, filterBy: $filterBy) {
      content {
        ...FieldNoteFragment
      }
      totalElements
    }
  }
  ${FieldNoteFragment}
`;

export const GET_FIELD_NOTE: TypedDocumentNode<Api.GetFieldNoteQuery, Api.GetFieldNoteQueryVariables> = gql`
  query GetFieldNote($locationId: ID!, $id: ID!) {
    getFieldNote(locationId: $locationId, id: $id) {
      ...FieldNoteFragment
    }
  }
  ${FieldNoteFragment}
`;

export const GET_FIELD_NOTE_STATS: TypedDocumentNode<Api.GetFieldNoteStatsQuery, Api.GetFieldNoteStatsQueryVariables> =
  gql`
    query GetFieldNoteStats($locationId: ID!) {
      getFieldNoteStats(locationId: $locationId) {
        name
        type
        stats {
          period
          value
        }
      }
    }
  `;

export const CREATE_FIELD_NOTE: TypedDocumentNode<Api.CreateFieldNoteMutation, Api.CreateFieldNoteMutationVariables> =
  gql`
    mutation CreateFieldNote($locationId: ID!) {
      createFieldNote(locationId: $locationId)
    }
  `;

export const PUBLISH_FIELD_NOTE: TypedDocumentNode<
  Api.PublishFieldNoteMutation,
  Api.PublishFieldNoteMutationVariables
> = gql`
  mutation PublishFieldNote($input: FieldNoteInput!, $locationId: ID!, $id: ID!) {
    publishNote(input: $input, locationId: $locationId, id: $id) {
      ...FieldNoteFragment
    }
  }
  ${FieldNoteFragment}
`;

export const UPDATE_FIELD_NOTE: TypedDocumentNode<Api.UpdateFieldNoteMutation, Api.UpdateFieldNoteMutationVariables> =
  gql`
    mutation UpdateFieldNote($input: FieldNoteInput!, $locationId: ID!, $fieldNoteId: ID!) {
      updateFieldNote(input: $input, locationId: $locationId, fieldNoteId: $fieldNoteId) {
        ...FieldNoteFragment
      }
    }
    ${FieldNoteFragment}
  `;

export const DELETE_FIELD_NOTE: TypedDocumentNode<Api.DeleteFieldNoteMutation, Api.DeleteFieldNoteMutationVariables> =
  gql`
    mutation DeleteFieldNote($locationId: ID!, $id: ID!) {
      deleteFieldNote(locationId: $locationId, id: $id)
    }
  `;

export const UPLOAD_FIELD_NOTE_IMAGE: TypedDocumentNode<
  Api.UploadFieldNoteImageMutation,
  Api.UploadFieldNoteImageMutationVariables
> = gql`
  mutation UploadFieldNoteImage($file: Upload!, $locationId: ID!, $fieldNoteId: ID!) {
    uploadFieldNoteImage(file: $file, locationId: $locationId, fieldNoteId: $fieldNoteId) {
      id
      path
      filename
      mimetype
      createdAt
    }
  }
`;

export const DELETE_FIELD_NOTE_IMAGE: TypedDocumentNode<
  Api.DeleteFieldNoteImageMutation,
  Api.DeleteFieldNoteImageMutationVariables
> = gql`
  mutation DeleteFieldNoteImage($locationId: ID!, $fieldNoteId: ID!, $fileId: ID!) {
    deleteFieldNoteImage(locationId: $locationId, fieldNoteId: $fieldNoteId, fileId: $fileId)
  }
`;

export const ADD_FIELD_NOTE_COMMENT: TypedDocumentNode<
  Api.AddFieldNoteCommentMutation,
  Api.AddFieldNoteCommentMutationVariables
> = gql`
  mutation AddFieldNoteComment($locationId: ID!, $comment: String!, $noteId: ID!) {
    addFieldNoteComment(locationId: $locationId, comment: $comment, noteId: $noteId) {
      ...FieldNoteFragment
    }
  }
  ${FieldNoteFragment}
`;

export const SUBMIT_IMAGE_TO_PROCESS: TypedDocumentNode<
  Api.SubmitFieldNoteImageToProcessMutation,
  Api.SubmitFieldNoteImageToProcessMutationVariables
> = gql`
  mutation SubmitFieldNoteImageToProcess(
    $url: [String!]!
    $locationId: ID!
    $fieldId: ID!
    $fieldNoteId: ID!
    $advice: FieldNoteAIAdviceType!
  ) {
    submitFieldNoteImageToProcess(
      url: $url
      locationId: $locationId
      fieldId: $fieldId
      fieldNoteId: $fieldNoteId
      advice: $advice
    )
  }
`;

export const SUBMIT_STATISTICS_FOR_FIELD_NOTE: TypedDocumentNode<
  Api.SubmitStatisticsForFieldNoteMutation,
  Api.SubmitStatisticsForFieldNoteMutationVariables
> = gql`
  mutation SubmitStatisticsForFieldNote(
    $locationId: ID!
    $fieldId: ID!
    $fieldNoteId: ID!
    $categories: [String!]!
    $varieties: [String!]!
    $imageLinks: [String!]!
    $advice: FieldNoteAIAdviceType!
    $aiResponse: String!
    $userLike: Boolean!
  ) {
    submitStatisticsForFieldNote(
      locationId: $locationId
      fieldId: $fieldId
      fieldNoteId: $fieldNoteId
      categories: $categories
      varieties: $varieties
      imageLinks: $imageLinks
      advice: $advice
      aiResponse: $aiResponse
      userLike: $userLike
    )
  }
`;

export const NOTIFICATION_SUBSCRIPTION: TypedDocumentNode<Api.MessagesSubscription, Api.MessagesSubscriptionVariables> =
  gql`
    subscription Messages {
      notificationX {
        messages {
          content
        }
      }
    }
  `;
