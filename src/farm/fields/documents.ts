import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { FieldCropsFragment, FieldListFragment, FieldVarietyFragment, VarietyCategoryFragment } from './fragments';

export const GET_FIELDS: TypedDocumentNode<Api.GetFieldsQuery, Api.GetFieldsQueryVariables> = gql`
  query GetFields($locationId: ID!) {
    getFields(locationId: $locationId) {
      content {
        ...FieldListFragment
      }
    }
  }
  ${FieldListFragment}
`;

/** The fields whose crops the signed-in advisor was granted on this farm */
export const GET_ADVISOR_FIELDS: TypedDocumentNode<
  Api.GetFieldsByUsersFieldCategoriesQuery,
  Api.GetFieldsByUsersFieldCategoriesQueryVariables
> = gql`
  query GetFieldsByUsersFieldCategories($locationId: ID!) {
    getFieldsByUsersFieldCategories(locationId: $locationId) {
      ...FieldListFragment
    }
  }
  ${FieldListFragment}
`;

export const GET_FARM_SIZE: TypedDocumentNode<Api.GetFarmSizeQuery, Api.GetFarmSizeQueryVariables> = gql`
  query GetFarmSize($locationId: ID!) {
    getFarmSize(locationId: $locationId) {
      fieldCount
      areaSize
    }
  }
`;

/** No more than what changes while people look at fields: their outlines and crops are long. */
export const GET_WAITING_DAYS: TypedDocumentNode<Api.GetWaitingDaysQuery, Api.GetWaitingDaysQueryVariables> = gql`
  query GetWaitingDays($locationId: ID!) {
    getFields(locationId: $locationId) {
      content {
        id
        reentryAllowedDate
        harvestAllowedDate
      }
    }
  }
`;

/** One field as the lists have it, read anew before it is changed */
export const GET_WHOLE_FIELD: TypedDocumentNode<Api.GetWholeFieldQuery, Api.GetWholeFieldQueryVariables> = gql`
  query GetWholeField($id: ID!, $locationId: ID!) {
    getField(id: $id, locationId: $locationId) {
      ...FieldListFragment
    }
  }
  ${FieldListFragment}
`;

/** What grew on a field before, too */
export const GET_FIELD_CROPS: TypedDocumentNode<Api.GetFieldQuery, Api.GetFieldQueryVariables> = gql`
  query GetField($id: ID!, $locationId: ID!) {
    getField(id: $id, locationId: $locationId) {
      id
      ...FieldCropsFragment
    }
  }
  ${FieldCropsFragment}
`;

export const HAS_FIELD_HISTORY: TypedDocumentNode<Api.HasFieldHistoryQuery, Api.HasFieldHistoryQueryVariables> = gql`
  query HasFieldHistory($fieldId: ID!, $locationId: ID!) {
    hasFieldHistory(fieldId: $fieldId, locationId: $locationId)
  }
`;

export const GET_CATEGORIES: TypedDocumentNode<Api.GetCategoriesQuery, Api.GetCategoriesQueryVariables> = gql`
  query GetCategories($filterBy: CategoryFilterInput) {
    getCategories(filterBy: $filterBy) {
      ...VarietyCategoryFragment
    }
  }
  ${VarietyCategoryFragment}
`;

export const CREATE_FIELD: TypedDocumentNode<Api.CreateFieldMutation, Api.CreateFieldMutationVariables> = gql`
  mutation CreateField($input: FieldInput!, $locationId: ID!) {
    createField(input: $input, locationId: $locationId) {
      ...FieldListFragment
      ...FieldCropsFragment
    }
  }
  ${FieldListFragment}
  ${FieldCropsFragment}
`;

export const EDIT_FIELD: TypedDocumentNode<Api.EditFieldMutation, Api.EditFieldMutationVariables> = gql`
  mutation EditField($input: FieldUpdateInput!, $locationId: ID!, $id: ID!) {
    editField(input: $input, locationId: $locationId, id: $id) {
      ...FieldListFragment
      ...FieldCropsFragment
    }
  }
  ${FieldListFragment}
  ${FieldCropsFragment}
`;

/** The list is the whole new state. */
export const UPDATE_FIELD_VARIETIES: TypedDocumentNode<
  Api.UpdateFieldVarietiesMutation,
  Api.UpdateFieldVarietiesMutationVariables
> = gql`
  mutation UpdateFieldVarieties($inputs: [FieldVarietyInput!]!, $locationId: ID!, $fieldId: ID!) {
    updateFieldVarieties(inputs: $inputs, locationId: $locationId, fieldId: $fieldId) {
      ...FieldVarietyFragment
    }
  }
  ${FieldVarietyFragment}
`;

/** Fields from the Spanish registry keep their outline and crops. */
export const UPDATE_SIEX_FIELD: TypedDocumentNode<Api.UpdateFieldMutation, Api.UpdateFieldMutationVariables> = gql`
  mutation UpdateField($input: UpdateSiexFieldInput!, $locationId: ID!, $fieldId: ID!) {
    updateSiexField(input: $input, locationId: $locationId, fieldId: $fieldId) {
      ...FieldListFragment
      ...FieldCropsFragment
    }
  }
  ${FieldListFragment}
  ${FieldCropsFragment}
`;

export const DELETE_FIELD: TypedDocumentNode<Api.DeleteFieldMutation, Api.DeleteFieldMutationVariables> = gql`
  mutation DeleteField($locationId: ID!, $id: ID!) {
    deleteField(locationId: $locationId, id: $id) {
      id
    }
  }
`;

export const GET_FIELD_VARIETIES_IN_STORAGE: TypedDocumentNode<
  Api.GetFieldVarietiesInStorageQuery,
  Api.GetFieldVarietiesInStorageQueryVariables
> = gql`
  query GetFieldVarietiesInStorage($locationId: ID!, $filterBy: DateRangeFilterInput) {
    getVarietiesInStorage(locationId: $locationId, filterBy: $filterBy) {
      name
      percentage
      varietyCategory {
        ...VarietyCategoryFragment
      }
      identifier
      rows
      length
      width
    }
  }
  ${VarietyCategoryFragment}
`;
