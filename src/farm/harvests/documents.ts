import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { HarvestFragment, HarvestListFragment } from './fragments';

export const GET_HARVEST_PAGINATED: TypedDocumentNode<
  Api.GetHarvestPaginatedQuery,
  Api.GetHarvestPaginatedQueryVariables
> = gql`
  query GetHarvestPaginated($locationId: ID!, $pageInput: PageInput!, $filterBy: HarvestFilterInput) {
    getHarvest(locationId: $locationId, pageInput: $pageInput, filterBy: $filterBy) {
      content {
        ...HarvestListFragment
      }
      totalElements
    }
  }
  ${HarvestListFragment}
`;

export const GET_HARVEST_ITEM: TypedDocumentNode<Api.GetHarvestItemQuery, Api.GetHarvestItemQueryVariables> = gql`
  query GetHarvestItem($locationId: ID!, $id: ID!) {
    harvestById(locationId: $locationId, id: $id) {
      ...HarvestFragment
    }
  }
  ${HarvestFragment}
`;

export const GET_AGGREGATED_HARVEST: TypedDocumentNode<
  Api.GetAggregatedHarvestQuery,
  Api.GetAggregatedHarvestQueryVariables
> = gql`
  query GetAggregatedHarvest($locationId: ID!, $filterBy: AggregatedHarvestFilterInput) {
    getAggregatedHarvest(locationId: $locationId, filterBy: $filterBy) {
      count
      totalWeight
      totalBoxes
      totalPieces
    }
  }
`;

export const CREATE_HARVEST: TypedDocumentNode<Api.CreateHarvestMutation, Api.CreateHarvestMutationVariables> = gql`
  mutation CreateHarvest($locationId: ID!, $harvestInput: HarvestInput!) {
    createHarvest(locationId: $locationId, harvestInput: $harvestInput) {
      ...HarvestListFragment
    }
  }
  ${HarvestListFragment}
`;

export const EDIT_HARVEST: TypedDocumentNode<Api.EditHarvestMutation, Api.EditHarvestMutationVariables> = gql`
  mutation EditHarvest($locationId: ID!, $input: HarvestUpdateInput!, $harvestId: ID!) {
    editHarvest(locationId: $locationId, input: $input, harvestId: $harvestId) {
      ...HarvestFragment
    }
  }
  ${HarvestFragment}
`;

export const DELETE_HARVEST: TypedDocumentNode<Api.DeleteHarvestMutation, Api.DeleteHarvestMutationVariables> = gql`
  mutation DeleteHarvest($locationId: ID!, $harvestId: ID!) {
    deleteHarvest(locationId: $locationId, harvestId: $harvestId) {
      id
    }
  }
`;

export const UPLOAD_HARVEST_IMAGE: TypedDocumentNode<
  Api.UploadHarvestImageMutation,
  Api.UploadHarvestImageMutationVariables
> = gql`
  mutation UploadHarvestImage($locationId: ID!, $file: Upload!) {
    uploadHarvestImage(locationId: $locationId, file: $file) {
      id
      path
      filename
      mimetype
      createdAt
    }
  }
`;

export const DELETE_HARVEST_IMAGE: TypedDocumentNode<
  Api.DeleteHarvestImageMutation,
  Api.DeleteHarvestImageMutationVariables
> = gql`
  mutation DeleteHarvestImage($locationId: ID!, $fileId: ID!, $harvestId: ID!) {
    deleteHarvestImage(locationId: $locationId, fileId: $fileId, harvestId: $harvestId)
  }
`;

export const DELETE_HARVEST_IMAGE_BY_ID: TypedDocumentNode<
  Api.DeleteHarvestImageByIdMutation,
  Api.DeleteHarvestImageByIdMutationVariables
> = gql`
  mutation DeleteHarvestImageById($fileId: ID!) {
    deleteHarvestImageById(fileId: $fileId)
  }
`;
