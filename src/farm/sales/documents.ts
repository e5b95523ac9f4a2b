import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { SaleFragment, SaleListFragment } from './fragments';

export const GET_SALES_PAGINATED: TypedDocumentNode<Api.GetSalesQuery, Api.GetSalesQueryVariables> = gql`
  query GetSales($locationId: ID!, $pageInput: PageInput!, $filterBy: SaleFilterInput) {
    getSales(locationId: $locationId, pageInput: $pageInput, filterBy: $filterBy) {
      totalElements
      content {
        ...SaleListFragment
      }
    }
  }
  ${SaleListFragment}
`;

export const GET_SALE: TypedDocumentNode<Api.GetSaleByIdQuery, Api.GetSaleByIdQueryVariables> = gql`
  query GetSaleById($locationId: ID!, $id: ID!) {
    getSaleById(locationId: $locationId, id: $id) {
      ...SaleFragment
    }
  }
  ${SaleFragment}
`;

export const GET_AGGREGATED_SALES: TypedDocumentNode<
  Api.GetAggregatedSalesQuery,
  Api.GetAggregatedSalesQueryVariables
> = gql`
  query GetAggregatedSales($locationId: ID!, $filterBy: AggregatedSalesFilterInput) {
    getAggregatedSales(locationId: $locationId, query: { filterBy: $filterBy }) {
      count
      totalVolume
      totalRevenue
      currency
      month
    }
  }
`;

export const CREATE_SALE: TypedDocumentNode<Api.CreateSaleMutation, Api.CreateSaleMutationVariables> = gql`
  mutation CreateSale($locationId: ID!, $input: SaleInput!) {
    createSale(locationId: $locationId, input: $input) {
      ...SaleListFragment
    }
  }
  ${SaleListFragment}
`;

export const EDIT_SALE: TypedDocumentNode<Api.EditSaleMutation, Api.EditSaleMutationVariables> = gql`
  mutation EditSale($locationId: ID!, $saleId: ID!, $input: EditSaleInput!) {
    editSale(locationId: $locationId, saleId: $saleId, input: $input) {
      ...SaleFragment
    }
  }
  ${SaleFragment}
`;

export const DELETE_SALE: TypedDocumentNode<Api.DeleteSaleMutation, Api.DeleteSaleMutationVariables> = gql`
  mutation DeleteSale($locationId: ID!, $saleId: ID!) {
    deleteSale(locationId: $locationId, saleId: $saleId) {
      id
    }
  }
`;

export const CANCEL_SALE: TypedDocumentNode<Api.CancelSaleMutation, Api.CancelSaleMutationVariables> = gql`
  mutation CancelSale($locationId: ID!, $saleId: ID!) {
    cancelSale(locationId: $locationId, saleId: $saleId) {
      ...SaleFragment
    }
  }
  ${SaleFragment}
`;

export const RETURN_SALE: TypedDocumentNode<Api.ReturnSaleMutation, Api.ReturnSaleMutationVariables> = gql`
  mutation ReturnSale($locationId: ID!, $saleId: ID!) {
    returnSale(locationId: $locationId, saleId: $saleId) {
      ...SaleFragment
    }
  }
  ${SaleFragment}
`;

export const UPLOAD_SALE_IMAGE: TypedDocumentNode<Api.UploadSaleImageMutation, Api.UploadSaleImageMutationVariables> =
  gql`
    mutation UploadSaleImage($locationId: ID!, $file: Upload!) {
      uploadSaleImage(locationId: $locationId, file: $file) {
        id
        path
        filename
        mimetype
        createdAt
      }
    }
  `;

export const DELETE_SALE_IMAGE: TypedDocumentNode<Api.DeleteSaleImageMutation, Api.DeleteSaleImageMutationVariables> =
  gql`
    mutation DeleteSaleImage($locationId: ID!, $fileId: ID!) {
      deleteSaleImage(locationId: $locationId, fileId: $fileId)
    }
  `;
