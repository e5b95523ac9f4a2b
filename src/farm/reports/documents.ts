import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';

/** How many there are, and one of them */
export const GET_JOBS_TOTAL_COUNT: TypedDocumentNode<Api.GetJobsTotalCountQuery, Api.GetJobsTotalCountQueryVariables> =
  gql`
    query GetJobsTotalCount($locationId: ID!, $filterBy: JobFilterInput) {
      getJobs(locationId: $locationId, filterBy: $filterBy, pageInput: { limit: 1 }) {
        content {
          id
        }
        totalElements
      }
    }
  `;

export const REQUEST_SPRAY_REPORT_EMAIL: TypedDocumentNode<
  Api.RequestSprayReportEmailMutation,
  Api.RequestSprayReportEmailMutationVariables
> = gql`
  mutation RequestSprayReportEmail(
    $locationId: ID!
    $format: ReportFormat!
    $email: Email!
    $input: SprayReportInput!
  ) {
    requestSprayReportEmail(locationId: $locationId, format: $format, email: $email, input: $input)
  }
`;

export const REQUEST_FERTILIZER_REPORT_EMAIL: TypedDocumentNode<
  Api.RequestFertilizerReportEmailMutation,
  Api.RequestFertilizerReportEmailMutationVariables
> = gql`
  mutation RequestFertilizerReportEmail(
    $locationId: ID!
    $format: ReportFormat!
    $email: Email!
    $input: FertilizerReportInput!
  ) {
    requestFertilizerReportEmail(locationId: $locationId, format: $format, email: $email, input: $input)
  }
`;

export const REQUEST_PRODUCT_INVENTORY_REPORT_EMAIL: TypedDocumentNode<
  Api.RequestProductInventoryReportEmailMutation,
  Api.RequestProductInventoryReportEmailMutationVariables
> = gql`
  mutation RequestProductInventoryReportEmail(
    $locationId: ID!
    $format: ReportFormat!
    $email: Email!
    $input: ProductInventoryReportInput!
  ) {
    requestProductInventoryReportEmail(locationId: $locationId, format: $format, email: $email, input: $input)
  }
`;

export const REQUEST_HARVEST_REPORT_EMAIL: TypedDocumentNode<
  Api.RequestHarvestReportEmailMutation,
  Api.RequestHarvestReportEmailMutationVariables
> = gql`
  mutation RequestHarvestReportEmail(
    $locationId: ID!
    $format: ReportFormat!
    $email: Email!
    $input: HarvestReportInput!
  ) {
    requestHarvestReportEmail(locationId: $locationId, format: $format, email: $email, input: $input)
  }
`;

export const SAVE_SPRAY_REPORT_PARAMS: TypedDocumentNode<
  Api.SaveSprayReportParamsMutation,
  Api.SaveSprayReportParamsMutationVariables
> = gql`
  mutation SaveSprayReportParams($locationId: ID!, $input: SprayReportInput!) {
    saveSprayReportParams(locationId: $locationId, input: $input) {
      id
    }
  }
`;

export const SAVE_FERTILIZER_REPORT_PARAMS: TypedDocumentNode<
  Api.SaveFertilizerReportParamsMutation,
  Api.SaveFertilizerReportParamsMutationVariables
> = gql`
  mutation SaveFertilizerReportParams($locationId: ID!, $input: FertilizerReportInput!) {
    saveFertilizerReportParams(locationId: $locationId, input: $input) {
      id
    }
  }
`;

export const SAVE_PRODUCT_INVENTORY_REPORT_PARAMS: TypedDocumentNode<
  Api.SaveProductInventoryReportParamsMutation,
  Api.SaveProductInventoryReportParamsMutationVariables
> = gql`
  mutation SaveProductInventoryReportParams($locationId: ID!, $input: ProductInventoryReportInput!) {
    saveProductInventoryReportParams(locationId: $locationId, input: $input) {
      id
    }
  }
`;

export const SAVE_HARVEST_REPORT_PARAMS: TypedDocumentNode<
  Api.SaveHarvestReportParamsMutation,
  Api.SaveHarvestReportParamsMutationVariables
> = gql`
  mutation SaveHarvestReportParams($locationId: ID!, $input: HarvestReportInput!) {
    saveHarvestReportParams(locationId: $locationId, input: $input) {
      id
    }
  }
`;

export const DELETE_SAVED_REPORT: TypedDocumentNode<
  Api.DeleteSavedReportParamsMutation,
  Api.DeleteSavedReportParamsMutationVariables
> = gql`
  mutation DeleteSavedReportParams($locationId: ID!, $id: ID!) {
    deleteSavedReportParams(locationId: $locationId, id: $id)
  }
`;

/** Only to know what was harvested where: ten thousand whole harvests would take minutes over a weak signal. */
export const GET_HARVESTED_VARIETIES: TypedDocumentNode<
  Api.GetHarvestedVarietiesQuery,
  Api.GetHarvestedVarietiesQueryVariables
> = gql`
  query GetHarvestedVarieties($locationId: ID!, $pageInput: PageInput!) {
    getHarvest(locationId: $locationId, pageInput: $pageInput) {
      content {
        id
        variety
        fields {
          id
        }
      }
    }
  }
`;
