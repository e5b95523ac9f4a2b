import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { HarvestBatchFragment } from './fragments';

export const GET_HARVEST_BATCHES: TypedDocumentNode<Api.GetHarvestBatchesQuery, Api.GetHarvestBatchesQueryVariables> =
  gql`
    query GetHarvestBatches($locationId: ID!, $pageInput: PageInput!, $filterBy: HarvestBatchFilterInput) {
      getHarvestBatches(locationId: $locationId, pageInput: $pageInput, filterBy: $filterBy) {
        totalElements
        content {
          ...HarvestBatchFragment
        }
      }
    }
    ${HarvestBatchFragment}
  `;

export const GET_AGGREGATED_HARVEST_BATCHES: TypedDocumentNode<
  Api.GetAggregatedHarvestBatchesQuery,
  Api.GetAggregatedHarvestBatchesQueryVariables
> = gql`
  query GetAggregatedHarvestBatches($locationId: ID!, $filterBy: AggregatedHarvestBatchFilterInput) {
    getAggregatedHarvestBatches(locationId: $locationId, query: { filterBy: $filterBy }) {
      count
      totalVolume
      soldVolume
      wasteVolume
      totalPieces
      soldPieces
      wastePieces
    }
  }
`;

export const REGISTER_WASTED_HARVEST: TypedDocumentNode<
  Api.RegisterWastedHarvestMutation,
  Api.RegisterWastedHarvestMutationVariables
> = gql`
  mutation RegisterWastedHarvest($locationId: ID!, $harvestBatchId: ID!, $input: HarvestBatchWasteInput!) {
    wasteHarvestBatches(locationId: $locationId, harvestBatchId: $harvestBatchId, input: $input) {
      ...HarvestBatchFragment
    }
  }
  ${HarvestBatchFragment}
`;
