import { gql } from '@apollo/client';

export const SaleListFragment = gql`
  fragment SaleListFragment on Sale {
    id
    date
    status
    variety
    customer {
      id
      name
      image {
        id
        path
      }
    }
    countingUnit
    boxData {
      count
      name
      size
      unit
    }
    weightData {
      weight
      unit
    }
    pieceData {
      count
    }
  }
`;

export const SaleFragment = gql`
  fragment SaleFragment on Sale {
    ...SaleListFragment
    batchAllocation
    batches {
      batchId
      volume
      pieceCount
      date
      variety
      status
      field {
        name
      }
    }
    estimatedPrice
    currency
    quality
    comment
    images {
      id
      path
    }
  }
  ${SaleListFragment}
`;
