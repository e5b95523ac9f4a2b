import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { VarietyCategoryFragment } from '../../fields/fragments';

const BoxFragment = gql`
  fragment BoxFragment on Box {
    id
    name
    varietyCategory {
      ...VarietyCategoryFragment
    }
    size
    unit
  }
  ${VarietyCategoryFragment}
`;

export const GET_BOXES: TypedDocumentNode<Api.BoxesQuery, Api.BoxesQueryVariables> = gql`
  query boxes($locationId: ID!) {
    boxes(locationId: $locationId) {
      ...BoxFragment
    }
  }
  ${BoxFragment}
`;

export const CREATE_BOX: TypedDocumentNode<Api.CreateBoxMutation, Api.CreateBoxMutationVariables> = gql`
  mutation CreateBox($locationId: ID!, $boxInput: BoxInput!) {
    createBox(locationId: $locationId, boxInput: $boxInput) {
      ...BoxFragment
    }
  }
  ${BoxFragment}
`;

export const EDIT_BOX: TypedDocumentNode<Api.EditBoxMutation, Api.EditBoxMutationVariables> = gql`
  mutation EditBox($locationId: ID!, $boxId: ID!, $boxInput: BoxInput!) {
    editBox(locationId: $locationId, boxId: $boxId, boxInput: $boxInput) {
      ...BoxFragment
    }
  }
  ${BoxFragment}
`;

export const DELETE_BOX: TypedDocumentNode<Api.DeleteBoxMutation, Api.DeleteBoxMutationVariables> = gql`
  mutation DeleteBox($locationId: ID!, $boxId: ID!) {
    deleteBox(locationId: $locationId, boxId: $boxId) {
      id
    }
  }
`;
