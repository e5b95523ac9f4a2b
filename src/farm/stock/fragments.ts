import { gql } from '@apollo/client';
import { ProductLiteFragment } from '../products/fragments';

export const ProductInventoryMovementFragment = gql`
  fragment ProductInventoryMovementFragment on ProductInventoryMovement {
    id
    type
    date
    productName
    productWeightChange
    productUnit
    productCostChange
    currency
  }
`;

export const ProductInventoryPurchaseFragment = gql`
  fragment ProductInventoryPurchaseFragment on ProductInventoryPurchase {
    id
    type
    date
    productName
    packageSize
    packagePrice
    packagesNumber
    packageUnit
    currency
    comment
  }
`;

export const ProductInventoryRecountFragment = gql`
  fragment ProductInventoryRecountFragment on ProductInventoryRecount {
    id
    type
    date
    productName
    productWeightChange
    productUnit
    productCostChange
    currency
    storeProductWeight
    storeProductCost
    comment
  }
`;

export const ProductInventoryDisposeFragment = gql`
  fragment ProductInventoryDisposeFragment on ProductInventoryDispose {
    id
    type
    date
    productName
    productWeightChange
    productUnit
    productCostChange
    currency
    comment
  }
`;

export const ProductInventoryConsumptionFragment = gql`
  fragment ProductInventoryConsumptionFragment on ProductInventoryConsumption {
    id
    type
    date
    productName
    productWeightChange
    productUnit
    productCostChange
    currency
    comment
    jobId
    jobType
  }
`;

export const StockProductInventoryFragment = gql`
  fragment StockProductInventoryFragment on StockProductInventory {
    id
    product {
      ...ProductLiteFragment
    }
    productWeight
    plannedJobsProductWeight
    productUnit
    productCost
    currency
  }
  ${ProductLiteFragment}
`;

export const ProductInventoryCostStatsFragment = gql`
  fragment ProductInventoryCostStatsFragment on ProductInventoryCostStats {
    purchased
    stock
    used
    currency
  }
`;
