import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { CustomJobTypeFragment } from '../graphql/fragments';

export const GET_CUSTOM_JOB_TYPES: TypedDocumentNode<Api.GetCustomJobTypesQuery, Api.GetCustomJobTypesQueryVariables> =
  gql`
    query GetCustomJobTypes($locationId: ID!) {
      customJobTypes(locationId: $locationId) {
        ...CustomJobTypeFragment
        author {
          id
        }
      }
    }
    ${CustomJobTypeFragment}
  `;

export const CREATE_CUSTOM_JOB_TYPE: TypedDocumentNode<
  Api.CreateCustomJobTypeMutation,
  Api.CreateCustomJobTypeMutationVariables
> = gql`
  mutation CreateCustomJobType($locationId: ID!, $input: CustomJobTypeInput!) {
    createCustomJobType(locationId: $locationId, input: $input) {
      ...CustomJobTypeFragment
      author {
        id
      }
    }
  }
  ${CustomJobTypeFragment}
`;

export const EDIT_CUSTOM_JOB_TYPE: TypedDocumentNode<
  Api.EditCustomJobTypeMutation,
  Api.EditCustomJobTypeMutationVariables
> = gql`
  mutation EditCustomJobType($locationId: ID!, $customJobTypeId: ID!, $input: CustomJobTypeInput!) {
    editCustomJobType(locationId: $locationId, customJobTypeId: $customJobTypeId, input: $input) {
      ...CustomJobTypeFragment
    }
  }
  ${CustomJobTypeFragment}
`;

export const DELETE_CUSTOM_JOB_TYPE: TypedDocumentNode<
  Api.DeleteCustomJobTypeMutation,
  Api.DeleteCustomJobTypeMutationVariables
> = gql`
  mutation DeleteCustomJobType($locationId: ID!, $customJobTypeId: ID!) {
    deleteCustomJobType(locationId: $locationId, customJobTypeId: $customJobTypeId) {
      ...CustomJobTypeFragment
    }
  }
  ${CustomJobTypeFragment}
`;
