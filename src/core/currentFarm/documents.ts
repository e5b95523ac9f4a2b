import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '../graphql/api';
import { LocationFragment } from './fragments';

/** The signed-in user's farms, one entry for each role that he holds on one. */
export const GET_LOCATIONS: TypedDocumentNode<Api.GetLocationsQuery, Api.GetLocationsQueryVariables> = gql`
  query GetLocations {
    locations {
      id
      name
      relation
      owner {
        id
        email
        firstName
        lastName
      }
      areaUnit
      isImperialUnitSystem @client
      type
      country
      timeZone
    }
  }
`;

/** Offered to those who have to evict `GET_LOCATION` from the cache: its root field. */
export const GET_LOCATION_QUERY_NAME = 'location';
export const GET_LOCATION: TypedDocumentNode<Api.LocationQuery, Api.LocationQueryVariables> = gql`
  query location($id: ID!) {
    location(id: $id) {
      ...LocationFragment
    }
  }
  ${LocationFragment}
`;

export const CREATE_LOCATION: TypedDocumentNode<Api.CreateLocationMutation, Api.CreateLocationMutationVariables> = gql`
  mutation CreateLocation($input: LocationInput!) {
    createLocation(input: $input) {
      ...LocationFragment
    }
  }
  ${LocationFragment}
`;

export const UPDATE_LOCATION: TypedDocumentNode<Api.UpdateLocationMutation, Api.UpdateLocationMutationVariables> = gql`
  mutation UpdateLocation($id: ID!, $input: LocationInput!) {
    updateLocation(id: $id, input: $input) {
      ...LocationFragment
    }
  }
  ${LocationFragment}
`;

export const GET_ACCOUNT_LOCATION_SETTINGS: TypedDocumentNode<
  Api.GetAccountLocationSettingQuery,
  Api.GetAccountLocationSettingQueryVariables
> = gql`
  query GetAccountLocationSetting($locationId: ID!) {
    getAccountLocationSetting(locationId: $locationId) {
      monitoringNotes
      hazardNotes
    }
  }
`;

export const UPDATE_ACCOUNT_LOCATION_SETTING: TypedDocumentNode<
  Api.UpdateAccountLocationSettingMutation,
  Api.UpdateAccountLocationSettingMutationVariables
> = gql`
  mutation UpdateAccountLocationSetting($locationId: ID!, $input: AccountLocationSettingInput!) {
    updateAccountLocationSetting(locationId: $locationId, input: $input) {
      monitoringNotes
      hazardNotes
    }
  }
`;

/** Which features each farm has switched on, and since when. Asked for all farms, so before it is known which is current. */
export const GET_FEATURE_FLAGS: TypedDocumentNode<Api.FeatureFlagsQuery, Api.FeatureFlagsQueryVariables> = gql`
  query FeatureFlags {
    locations {
      id
      relation
      featureFlags {
        name
        active
        activationDate
      }
    }
  }
`;
