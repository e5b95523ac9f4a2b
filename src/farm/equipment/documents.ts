import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { EquipmentFragment } from './fragments';

/** The farm's machines, in the order in which they were added */
export const FETCH_EQUIPMENT: TypedDocumentNode<Api.GetEquipmentListQuery, Api.GetEquipmentListQueryVariables> = gql`
  query getEquipmentList($locationId: ID!) {
    getEquipmentList(locationId: $locationId) {
      ...EquipmentFragment
    }
  }
  ${EquipmentFragment}
`;

export const CREATE_EQUIPMENT: TypedDocumentNode<Api.CreateEquipmentMutation, Api.CreateEquipmentMutationVariables> =
  gql`
    mutation CreateEquipment($locationId: ID!, $input: EquipmentInput!) {
      createEquipment(locationId: $locationId, input: $input) {
        ...EquipmentFragment
      }
    }
    ${EquipmentFragment}
  `;

export const UPDATE_EQUIPMENT: TypedDocumentNode<Api.UpdateEquipmentMutation, Api.UpdateEquipmentMutationVariables> =
  gql`
    mutation UpdateEquipment($id: ID!, $locationId: ID!, $input: EquipmentInput!) {
      updateEquipment(id: $id, locationId: $locationId, input: $input) {
        ...EquipmentFragment
      }
    }
    ${EquipmentFragment}
  `;

export const DELETE_EQUIPMENT: TypedDocumentNode<Api.DeleteEquipmentMutation, Api.DeleteEquipmentMutationVariables> =
  gql`
    mutation DeleteEquipment($id: ID!, $locationId: ID!) {
      deleteEquipment(id: $id, locationId: $locationId) {
        id
        registrationNumber
        externalSource
      }
    }
  `;

/** The farm's machines in the Spanish machinery register */
export const GET_SIEX_EQUIPMENTS: TypedDocumentNode<Api.GetSiexEquipmentsQuery, Api.GetSiexEquipmentsQueryVariables> =
  gql`
    query GetSiexEquipments($locationId: ID!, $filterBy: SiexEquipmentFilterInput, $reaToken: String) {
      getSiexEquipments(locationId: $locationId, filterBy: $filterBy, reaToken: $reaToken) {
        registrationNumber
        isImported
      }
    }
  `;

export const CREATE_SIEX_EQUIPMENT: TypedDocumentNode<
  Api.CreateSiexEquipmentMutation,
  Api.CreateSiexEquipmentMutationVariables
> = gql`
  mutation CreateSiexEquipment($locationId: ID!, $input: SiexEquipmentInput!, $reaToken: String) {
    createSiexEquipment(locationId: $locationId, input: $input, reaToken: $reaToken) {
      ...EquipmentFragment
    }
  }
  ${EquipmentFragment}
`;
