import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';

export const GET_LOCATION_LABELS: TypedDocumentNode<Api.GetLocationLabelsQuery, Api.GetLocationLabelsQueryVariables> =
  gql`
    query GetLocationLabels($locationId: ID!) {
      labels: getLocationLabels(locationId: $locationId) {
        id
        name
      }
    }
  `;

export const CREATE_LOCATION_LABEL: TypedDocumentNode<
  Api.CreateLocationLabelMutation,
  Api.CreateLocationLabelMutationVariables
> = gql`
  mutation CreateLocationLabel($locationId: ID!, $name: String!) {
    label: createLocationLabel(locationId: $locationId, name: $name) {
      id
      name
    }
  }
`;

export const UPDATE_LOCATION_LABEL: TypedDocumentNode<
  Api.UpdateLocationLabelMutation,
  Api.UpdateLocationLabelMutationVariables
> = gql`
  mutation UpdateLocationLabel($locationId: ID!, $labelId: ID!, $name: String!) {
    label: updateLocationLabel(locationId: $locationId, labelId: $labelId, name: $name) {
      id
      name
    }
  }
`;

export const DELETE_LOCATION_LABEL: TypedDocumentNode<
  Api.DeleteLocationLabelMutation,
  Api.DeleteLocationLabelMutationVariables
> = gql`
  mutation DeleteLocationLabel($locationId: ID!, $labelId: ID!) {
    label: deleteLocationLabel(locationId: $locationId, labelId: $labelId) {
      id
    }
  }
`;

export const GET_ACCOUNT_LABELS: TypedDocumentNode<Api.GetAccountLabelsQuery, Api.GetAccountLabelsQueryVariables> = gql`
  query GetAccountLabels($locationId: ID!) {
    labels: getAccountLabels(locationId: $locationId) {
      id
      name
    }
  }
`;

export const CREATE_ACCOUNT_LABEL: TypedDocumentNode<
  Api.CreateAccountLabelMutation,
  Api.CreateAccountLabelMutationVariables
> = gql`
  mutation CreateAccountLabel($locationId: ID!, $name: String!) {
    label: createAccountLabel(locationId: $locationId, name: $name) {
      id
      name
    }
  }
`;

export const UPDATE_ACCOUNT_LABEL: TypedDocumentNode<
  Api.UpdateAccountLabelMutation,
  Api.UpdateAccountLabelMutationVariables
> = gql`
  mutation UpdateAccountLabel($locationId: ID!, $labelId: ID!, $name: String!) {
    label: updateAccountLabel(locationId: $locationId, labelId: $labelId, name: $name) {
      id
      name
    }
  }
`;

export const DELETE_ACCOUNT_LABEL: TypedDocumentNode<
  Api.DeleteAccountLabelMutation,
  Api.DeleteAccountLabelMutationVariables
> = gql`
  mutation DeleteAccountLabel($locationId: ID!, $labelId: ID!) {
    label: deleteAccountLabel(locationId: $locationId, labelId: $labelId) {
      id
    }
  }
`;
