import { gql, type TypedDocumentNode } from '@apollo/client';
import { LocationFragment } from '@/core/currentFarm/fragments';
import type * as Api from '@/core/graphql/api';
import { UserFragment } from '@/core/profile/fragments';

// ---------------------------------------------------------------- Spain

export const GET_SIEX_REGIONS: TypedDocumentNode<Api.GetSiexRegionsQuery, Api.GetSiexRegionsQueryVariables> = gql`
  query GetSiexRegions {
    getSiexRegions {
      active
      name
    }
  }
`;

export const GET_SIEX_LOCATIONS: TypedDocumentNode<Api.GetSiexLocationsQuery, Api.GetSiexLocationsQueryVariables> = gql`
  query GetSiexLocations($region: String!, $reaToken: String) {
    getSiexLocations(region: $region, reaToken: $reaToken) {
      isImported
      siexLocationId
      reaLocationId
      siexCommunityId
    }
  }
`;

export const IMPORT_SIEX_LOCATION: TypedDocumentNode<
  Api.ImportSiexLocationMutation,
  Api.ImportSiexLocationMutationVariables
> = gql`
  mutation ImportSiexLocation($reaLocationId: ID!, $region: String!, $locationName: String!, $reaToken: String) {
    importSiexLocation(
      reaLocationId: $reaLocationId
      region: $region
      locationName: $locationName
      reaToken: $reaToken
    ) {
      id
      name
      orgNumber
      spanishSpec {
        siexLocationId
        reaLocationId
        siexCommunityId
        synchronizedAt
      }
    }
  }
`;

export const RE_IMPORT_SIEX_LOCATION: TypedDocumentNode<
  Api.ReImportSiexLocationMutation,
  Api.ReImportSiexLocationMutationVariables
> = gql`
  mutation ReImportSiexLocation($locationId: ID!, $reaToken: String) {
    reimportSiexLocation(locationId: $locationId, reaToken: $reaToken) {
      ...LocationFragment
    }
  }
  ${LocationFragment}
`;

/** The people whom the register names with the farm */
export const GET_SIEX_MEMBERS: TypedDocumentNode<Api.GetSiexMembersQuery, Api.GetSiexMembersQueryVariables> = gql`
  query GetSiexMembers($locationId: ID!, $filterBy: SiexMemberFilterInput, $reaToken: String) {
    getSiexMembers(locationId: $locationId, filterBy: $filterBy, reaToken: $reaToken) {
      email
      firstName
      lastName
      mobilePhone
      personalId
      validPersonalId
      isImported
    }
  }
`;

export const INVITE_SIEX_MEMBERS: TypedDocumentNode<
  Api.InviteSiexMembersMutation,
  Api.InviteSiexMembersMutationVariables
> = gql`
  mutation InviteSiexMembers($locationId: ID!, $inputs: [SiexMemberInput!]!, $reaToken: String) {
    inviteSiexMembers(locationId: $locationId, inputs: $inputs, reaToken: $reaToken) {
      ...UserFragment
      isPending
    }
  }
  ${UserFragment}
`;

/** What the farm's official record book counts between two moments */
export const GET_CUADERNO_DASHBOARD: TypedDocumentNode<
  Api.GetgetSiexCuadernoDashboardQuery,
  Api.GetgetSiexCuadernoDashboardQueryVariables
> = gql`
  query GetgetSiexCuadernoDashboard($input: CuadernoRequest!) {
    getSiexCuadernoDashboard(input: $input) {
      sprayingJobsCount
      fertilizerJobsCount
      harvestVolume
    }
  }
`;

// ---------------------------------------------------------------- Switzerland

export const GET_SWISS_LOCATIONS: TypedDocumentNode<Api.GetSwissLocationsQuery, Api.GetSwissLocationsQueryVariables> =
  gql`
    query GetSwissLocations {
      getSwissLocations {
        swissLocationId
        address
        city
      }
    }
  `;

export const IMPORT_SWISS_LOCATION: TypedDocumentNode<
  Api.ImportSwissLocationMutation,
  Api.ImportSwissLocationMutationVariables
> = gql`
  mutation ImportSwissLocation($swissLocationId: ID!, $locationName: String!) {
    importSwissLocation(swissLocationId: $swissLocationId, locationName: $locationName) {
      id
      name
      orgNumber
      swissSpec {
        swissLocationId
      }
    }
  }
`;
