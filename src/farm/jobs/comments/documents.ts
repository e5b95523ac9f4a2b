import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { JobNoteFragment } from '../graphql/fragments';

export const ADD_JOB_NOTE: TypedDocumentNode<Api.AddJobNoteMutation, Api.AddJobNoteMutationVariables> = gql`
  mutation AddJobNote($locationId: ID!, $jobId: ID!, $input: NoteInput!) {
    addNoteToJob(locationId: $locationId, jobId: $jobId, input: $input) {
      ...JobNoteFragment
    }
  }
  ${JobNoteFragment}
`;

export const UPDATE_JOB_NOTE: TypedDocumentNode<Api.UpdateJobNoteMutation, Api.UpdateJobNoteMutationVariables> = gql`
  mutation UpdateJobNote($locationId: ID!, $jobId: ID!, $noteId: ID!, $input: NoteInput!) {
    updateNoteInJob(locationId: $locationId, jobId: $jobId, noteId: $noteId, input: $input) {
      id
      note
    }
  }
`;

export const DELETE_JOB_NOTE: TypedDocumentNode<Api.DeleteJobNoteMutation, Api.DeleteJobNoteMutationVariables> = gql`
  mutation DeleteJobNote($locationId: ID!, $jobId: ID!, $noteId: ID!) {
    deleteNoteInJob(locationId: $locationId, jobId: $jobId, noteId: $noteId) {
      id
    }
  }
`;
