import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { IrrigationZoneFragment, ValveFragment } from './fragments';

export const GET_IRRIGATION_ZONES: TypedDocumentNode<
  Api.GetIrrigationZonesQuery,
  Api.GetIrrigationZonesQueryVariables
> = gql`
  query GetIrrigationZones($locationId: ID!) {
    getIrrigationZones(locationId: $locationId) {
      ...IrrigationZoneFragment
    }
  }
  ${IrrigationZoneFragment}
`;

export const CREATE_IRRIGATION_ZONE: TypedDocumentNode<
  Api.CreateIrrigationZoneMutation,
  Api.CreateIrrigationZoneMutationVariables
> = gql`
  mutation CreateIrrigationZone($locationId: ID!, $input: IrrigationZoneInput!) {
    createIrrigationZone(locationId: $locationId, input: $input) {
      ...IrrigationZoneFragment
    }
  }
  ${IrrigationZoneFragment}
`;

export const UPDATE_IRRIGATION_ZONE: TypedDocumentNode<
  Api.UpdateIrrigationZoneMutation,
  Api.UpdateIrrigationZoneMutationVariables
> = gql`
  mutation UpdateIrrigationZone($locationId: ID!, $id: ID!, $input: IrrigationZoneInput!) {
    updateIrrigationZone(locationId: $locationId, id: $id, input: $input) {
      ...IrrigationZoneFragment
    }
  }
  ${IrrigationZoneFragment}
`;

export const DELETE_IRRIGATION_ZONE: TypedDocumentNode<
  Api.DeleteIrrigationZoneMutation,
  Api.DeleteIrrigationZoneMutationVariables
> = gql`
  mutation DeleteIrrigationZone($locationId: ID!, $id: ID!) {
    deleteIrrigationZone(locationId: $locationId, id: $id)
  }
`;

export const GET_VALVES: TypedDocumentNode<Api.GetValvesQuery, Api.GetValvesQueryVariables> = gql`
  query GetValves($locationId: ID!) {
    getValves(locationId: $locationId) {
      ...ValveFragment
    }
  }
  ${ValveFragment}
`;

export const CREATE_VALVE: TypedDocumentNode<Api.CreateValveMutation, Api.CreateValveMutationVariables> = gql`
  mutation CreateValve($locationId: ID!, $input: ValveInput!) {
    createValve(locationId: $locationId, input: $input) {
      ...ValveFragment
    }
  }
  ${ValveFragment}
`;

export const UPDATE_VALVE: TypedDocumentNode<Api.UpdateValveMutation, Api.UpdateValveMutationVariables> = gql`
  mutation UpdateValve($locationId: ID!, $id: ID!, $input: ValveInput!) {
    updateValve(locationId: $locationId, id: $id, input: $input) {
      ...ValveFragment
    }
  }
  ${ValveFragment}
`;
