import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { TeamFragment } from './fragments';

export const GET_TEAMS: TypedDocumentNode<Api.GetTeamsQuery, Api.GetTeamsQueryVariables> = gql`
  query GetTeams($locationId: ID!) {
    getTeams(locationId: $locationId) {
      ...TeamFragment
    }
  }
  ${TeamFragment}
`;

export const CREATE_TEAM: TypedDocumentNode<Api.CreateTeamMutation, Api.CreateTeamMutationVariables> = gql`
  mutation CreateTeam($locationId: ID!, $input: TeamInput!) {
    createTeam(locationId: $locationId, input: $input) {
      ...TeamFragment
    }
  }
  ${TeamFragment}
`;

export const EDIT_TEAM: TypedDocumentNode<Api.EditTeamMutation, Api.EditTeamMutationVariables> = gql`
  mutation EditTeam($locationId: ID!, $teamId: ID!, $input: TeamInput!) {
    editTeam(locationId: $locationId, teamId: $teamId, input: $input) {
      ...TeamFragment
    }
  }
  ${TeamFragment}
`;

export const DELETE_TEAM: TypedDocumentNode<Api.DeleteTeamMutation, Api.DeleteTeamMutationVariables> = gql`
  mutation DeleteTeam($locationId: ID!, $teamId: ID!) {
    deleteTeam(locationId: $locationId, teamId: $teamId) {
      id
    }
  }
`;
