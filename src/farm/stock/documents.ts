import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import {
  ProductInventoryConsumptionFragment,
  ProductInventoryCostStatsFragment,
  ProductInventoryDisposeFragment,
  ProductInventoryMovementFragment,
  ProductInventoryPurchaseFragment,
  ProductInventoryRecountFragment,
  StockProductInventoryFragment,
} from './fragments';

export const GET_PRODUCT_INVENTORY_COST_STATS: TypedDocumentNode<
  Api.GetProductInventoryCostStatsQuery,
  Api.GetProductInventoryCostStatsQueryVariables
> = gql`
  query GetProductInventoryCostStats($locationId: ID!, $filter: ProductInventoryCostStatsFilterInput) {
    getProductInventoryCostStats(locationId: $locationId, filter: $filter) {
      ...ProductInventoryCostStatsFragment
    }
  }
  ${ProductInventoryCostStatsFragment}
`;

export const GET_STOCK_PRODUCT_INVENTORIES: TypedDocumentNode<
  Api.GetStockProductInventoriesQuery,
  Api.GetStockProductInventoriesQueryVariables
> = gql`
  query GetStockProductInventories(
    $locationId: ID!
    $filterBy: StockProductInventoryFilterInput
    $pageInput: PageInput
  ) {
    getStockProductInventories(locationId: $locationId, filterBy: $filterBy, pageInput: $pageInput) {
      content {
        ...StockProductInventoryFragment
      }
      totalElements
    }
  }
  ${StockProductInventoryFragment}
`;

export const GET_STOCK_PRODUCT_INVENTORY_BY_PRODUCT_ID: TypedDocumentNode<
  Api.GetStockProductInventoryByProductIdQuery,
  Api.GetStockProductInventoryByProductIdQueryVariables
> = gql`
  query GetStockProductInventoryByProductId($locationId: ID!, $productId: ID!) {
    getStockProductInventoryByProductId(locationId: $locationId, productId: $productId) {
      ...StockProductInventoryFragment
    }
  }
  ${StockProductInventoryFragment}
`;

export const GET_PRODUCT_INVENTORY_MOVEMENTS: TypedDocumentNode<
  Api.GetProductInventoryMovementsQuery,
  Api.GetProductInventoryMovementsQueryVariables
> = gql`
  query GetProductInventoryMovements(
    $locationId: ID!
    $filterBy: ProductInventoryMovementFilterInput
    $pageInput: PageInput
  ) {
    getProductInventoryMovements(locationId: $locationId, filterBy: $filterBy, pageInput: $pageInput) {
      content {
        ...ProductInventoryMovementFragment
      }
      totalElements
    }
  }
  ${ProductInventoryMovementFragment}
`;

export const GET_PRODUCT_INVENTORY_PURCHASE: TypedDocumentNode<
  Api.GetProductInventoryPurchaseQuery,
  Api.GetProductInventoryPurchaseQueryVariables
> = gql`
  query GetProductInventoryPurchase($locationId: ID!, $productInventoryMovementId: ID!) {
    getProductInventoryPurchase(locationId: $locationId, productInventoryMovementId: $productInventoryMovementId) {
      ...ProductInventoryPurchaseFragment
    }
  }
  ${ProductInventoryPurchaseFragment}
`;

export const GET_PRODUCT_INVENTORY_RECOUNT: TypedDocumentNode<
  Api.GetProductInventoryRecountQuery,
  Api.GetProductInventoryRecountQueryVariables
> = gql`
  query GetProductInventoryRecount($locationId: ID!, $productInventoryMovementId: ID!) {
    getProductInventoryRecount(locationId: $locationId, productInventoryMovementId: $productInventoryMovementId) {
      ...ProductInventoryRecountFragment
    }
  }
  ${ProductInventoryRecountFragment}
`;

export const GET_PRODUCT_INVENTORY_DISPOSE: TypedDocumentNode<
  Api.GetProductInventoryDisposeQuery,
  Api.GetProductInventoryDisposeQueryVariables
> = gql`
  query GetProductInventoryDispose($locationId: ID!, $productInventoryMovementId: ID!) {
    getProductInventoryDispose(locationId: $locationId, productInventoryMovementId: $productInventoryMovementId) {
      ...ProductInventoryDisposeFragment
    }
  }
  ${ProductInventoryDisposeFragment}
`;

export const GET_PRODUCT_INVENTORY_CONSUMPTION: TypedDocumentNode<
  Api.GetProductInventoryConsumptionQuery,
  Api.GetProductInventoryConsumptionQueryVariables
> = gql`
  query GetProductInventoryConsumption($locationId: ID!, $productInventoryMovementId: ID!) {
    getProductInventoryConsumption(locationId: $locationId, productInventoryMovementId: $productInventoryMovementId) {
      ...ProductInventoryConsumptionFragment
    }
  }
  ${ProductInventoryConsumptionFragment}
`;

export const CREATE_PURCHASE: TypedDocumentNode<Api.CreatePurchaseMutation, Api.CreatePurchaseMutationVariables> = gql`
  mutation CreatePurchase($locationId: ID!, $productId: ID!, $input: ProductInventoryPurchaseInput!) {
    createProductInventoryPurchase(locationId: $locationId, productId: $productId, input: $input) {
      ...ProductInventoryPurchaseFragment
    }
  }
  ${ProductInventoryPurchaseFragment}
`;

export const CREATE_DISPOSE: TypedDocumentNode<Api.CreateDisposeMutation, Api.CreateDisposeMutationVariables> = gql`
  mutation CreateDispose($locationId: ID!, $productId: ID!, $input: ProductInventoryDisposeInput!) {
    createProductInventoryDispose(locationId: $locationId, productId: $productId, input: $input) {
      ...ProductInventoryDisposeFragment
    }
  }
  ${ProductInventoryDisposeFragment}
`;

export const CREATE_RECOUNT: TypedDocumentNode<Api.CreateRecountMutation, Api.CreateRecountMutationVariables> = gql`
  mutation CreateRecount($locationId: ID!, $productId: ID!, $input: ProductInventoryRecountInput!) {
    createProductInventoryRecount(locationId: $locationId, productId: $productId, input: $input) {
      ...ProductInventoryRecountFragment
    }
  }
  ${ProductInventoryRecountFragment}
`;

export const DELETE_PRODUCT_INVENTORY_LOG: TypedDocumentNode<
  Api.DeleteInventoryLogMutation,
  Api.DeleteInventoryLogMutationVariables
> = gql`
  mutation DeleteInventoryLog($locationId: ID!, $productInventoryMovementId: ID!) {
    deleteProductInventoryMovement(locationId: $locationId, productInventoryMovementId: $productInventoryMovementId) {
      id
    }
  }
`;

export const UPDATE_PURCHASE_PRICE: TypedDocumentNode<
  Api.UpdatePurchasePriceMutation,
  Api.UpdatePurchasePriceMutationVariables
> = gql`
  mutation UpdatePurchasePrice($locationId: ID!, $logId: ID!, $packagePrice: Float!) {
    updateProductInventoryPurchasePrice(
      locationId: $locationId
      productInventoryMovementId: $logId
      packagePrice: $packagePrice
    ) {
      id
    }
  }
`;
