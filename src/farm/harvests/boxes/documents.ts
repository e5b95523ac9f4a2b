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
