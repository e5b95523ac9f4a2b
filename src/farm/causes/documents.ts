import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { CauseFragment } from './fragments';

/** The farm's own causes */
export const GET_LOCATION_CAUSES: TypedDocumentNode<Api.GetLocationCausesQuery, Api.GetLocationCausesQueryVariables> =
  gql`
    query GetLocationCauses($locationId: ID!, $filterBy: CauseFilterInput, $pageInput: PageInput) {
      causes: getLocationCauses(locationId: $locationId, filterBy: $filterBy, pageInput: $pageInput) {
        totalElements
        content {
          ...CauseFragment
        }
      }
    }
    ${CauseFragment}
  `;

/** An advisor's own causes, the same on every farm */
export const GET_ACCOUNT_CAUSES: TypedDocumentNode<Api.GetAccountCausesQuery, Api.GetAccountCausesQueryVariables> = gql`
  query GetAccountCauses($accountId: ID!, $filterBy: CauseFilterInput, $pageInput: PageInput) {
    causes: getAccountCauses(accountId: $accountId, filterBy: $filterBy, pageInput: $pageInput) {
      totalElements
      content {
        ...CauseFragment
      }
    }
  }
  ${CauseFragment}
`;

/** The causes of a country's official catalogue */
export const GET_GOVERNMENT_CAUSES: TypedDocumentNode<
  Api.GetGovernmentCausesQuery,
  Api.GetGovernmentCausesQueryVariables
> = gql`
  query GetGovernmentCauses($filterBy: GovernmentCauseFilterInput!, $pageInput: PageInput) {
    causes: governmentCauses(filterBy: $filterBy, pageInput: $pageInput) {
      totalElements
      content {
        ...CauseFragment
      }
    }
  }
  ${CauseFragment}
`;

export const CREATE_LOCATION_CAUSE: TypedDocumentNode<
  Api.CreateLocationCauseMutation,
  Api.CreateLocationCauseMutationVariables
> = gql`
  mutation CreateLocationCause($locationId: ID!, $input: CauseInput!) {
    cause: createLocationCause(locationId: $locationId, input: $input) {
      ...CauseFragment
    }
  }
  ${CauseFragment}
`;

export const UPDATE_LOCATION_CAUSE: TypedDocumentNode<
  Api.EditLocationCauseMutation,
  Api.EditLocationCauseMutationVariables
> = gql`
  mutation EditLocationCause($causeId: ID!, $locationId: ID!, $input: CauseInput!) {
    cause: editLocationCause(causeId: $causeId, locationId: $locationId, input: $input) {
      ...CauseFragment
    }
  }
  ${CauseFragment}
`;

export const DELETE_LOCATION_CAUSE: TypedDocumentNode<
  Api.DeleteLocationCauseMutation,
  Api.DeleteLocationCauseMutationVariables
> = gql`
  mutation DeleteLocationCause($causeId: ID!, $locationId: ID!) {
    cause: deleteLocationCause(causeId: $causeId, locationId: $locationId) {
      id
    }
  }
`;

export const CREATE_ACCOUNT_CAUSE: TypedDocumentNode<
  Api.CreateAccountCauseMutation,
  Api.CreateAccountCauseMutationVariables
> = gql`
  mutation CreateAccountCause($accountId: ID!, $input: CauseInput!) {
    cause: addAccountCause(accountId: $accountId, input: $input) {
      ...CauseFragment
    }
  }
  ${CauseFragment}
`;

export const UPDATE_ACCOUNT_CAUSE: TypedDocumentNode<
  Api.UpdateAccountCauseMutation,
  Api.UpdateAccountCauseMutationVariables
> = gql`
  mutation UpdateAccountCause($causeId: ID!, $accountId: ID!, $input: CauseInput!) {
    cause: updateAccountCause(causeId: $causeId, accountId: $accountId, input: $input) {
      ...CauseFragment
    }
  }
  ${CauseFragment}
`;

export const DELETE_ACCOUNT_CAUSE: TypedDocumentNode<
  Api.DeleteAccountCauseMutation,
  Api.DeleteAccountCauseMutationVariables
> = gql`
  mutation DeleteAccountCause($causeId: ID!, $accountId: ID!) {
    cause: deleteAccountCause(causeId: $causeId, accountId: $accountId) {
      id
    }
  }
`;
