import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { UserFragment } from '@/core/profile/fragments';
import { VarietyCategoryFragment } from '../fields/fragments';

/** The root field of `GET_LOCATION_MEMBERS`, for those who have to evict it. */
export const GET_LOCATION_MEMBERS_QUERY_NAME = 'members';
export const GET_LOCATION_MEMBERS: TypedDocumentNode<
  Api.GetLocationMembersQuery,
  Api.GetLocationMembersQueryVariables
> = gql`
  query GetLocationMembers($locationId: ID!) {
    members(locationId: $locationId) {
      account {
        ...UserFragment
        isPending
      }
      accountRole
      categories {
        ...VarietyCategoryFragment
      }
      externalSource
    }
  }
  ${UserFragment}
  ${VarietyCategoryFragment}
`;

export const DEACTIVATE_LOCATION_MEMBER: TypedDocumentNode<
  Api.DeactivateLocationMemberMutation,
  Api.DeactivateLocationMemberMutationVariables
> = gql`
  mutation DeactivateLocationMember($locationId: ID!, $accountId: ID!) {
    deactivateUserOnLocation(locationId: $locationId, accountId: $accountId)
  }
`;

export const INVITE_DRIVER: TypedDocumentNode<Api.InviteDriverMutation, Api.InviteDriverMutationVariables> = gql`
  mutation InviteDriver($locationId: ID!, $input: AccountInput!) {
    inviteDriver(locationId: $locationId, input: $input) {
      id
    }
  }
`;

export const INVITE_MANAGER: TypedDocumentNode<Api.InviteManagerMutation, Api.InviteManagerMutationVariables> = gql`
  mutation InviteManager($locationId: ID!, $input: AccountInput!) {
    inviteManager(locationId: $locationId, input: $input) {
      id
    }
  }
`;

export const INVITE_ADVISOR: TypedDocumentNode<Api.InviteAdvisorMutation, Api.InviteAdvisorMutationVariables> = gql`
  mutation InviteAdvisor($locationId: ID!, $input: AccountInput!, $fieldCategoryIds: [ID!]!) {
    inviteAdvisor(locationId: $locationId, input: $input, fieldCategoryIds: $fieldCategoryIds) {
      id
    }
  }
`;

// ---------------------------------------------------------------- another role: one request, which succeeds or fails as a whole

export const CHANGE_TO_DRIVER: TypedDocumentNode<Api.ChangeToDriverMutation, Api.ChangeToDriverMutationVariables> = gql`
  mutation ChangeToDriver($locationId: ID!, $accountId: ID!, $input: AccountInput!) {
    deactivateUserOnLocation(locationId: $locationId, accountId: $accountId)
    inviteDriver(locationId: $locationId, input: $input) {
      id
    }
  }
`;

export const CHANGE_TO_MANAGER: TypedDocumentNode<Api.ChangeToManagerMutation, Api.ChangeToManagerMutationVariables> =
  gql`
    mutation ChangeToManager($locationId: ID!, $accountId: ID!, $input: AccountInput!) {
      deactivateUserOnLocation(locationId: $locationId, accountId: $accountId)
      inviteManager(locationId: $locationId, input: $input) {
        id
      }
    }
  `;

export const CHANGE_TO_ADVISOR: TypedDocumentNode<Api.ChangeToAdvisorMutation, Api.ChangeToAdvisorMutationVariables> =
  gql`
    mutation ChangeToAdvisor($locationId: ID!, $accountId: ID!, $input: AccountInput!, $fieldCategoryIds: [ID!]!) {
      deactivateUserOnLocation(locationId: $locationId, accountId: $accountId)
      inviteAdvisor(locationId: $locationId, input: $input, fieldCategoryIds: $fieldCategoryIds) {
        id
      }
    }
  `;

export const UPDATE_ADVISOR_FIELD_CATEGORY: TypedDocumentNode<
  Api.UpdateAdvisorFieldCategoriesMutation,
  Api.UpdateAdvisorFieldCategoriesMutationVariables
> = gql`
  mutation UpdateAdvisorFieldCategories($locationId: ID!, $accountId: ID!, $fieldCategoryIds: [ID!]!) {
    updateAdvisorFieldCategories(locationId: $locationId, accountId: $accountId, fieldCategoryIds: $fieldCategoryIds)
  }
`;
