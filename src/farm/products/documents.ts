import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { ProductFragment, ProductStatsFragment, TreatmentProductFragment } from './fragments';

export const LOCATION_PRODUCTS: TypedDocumentNode<Api.GetLocationProductsQuery, Api.GetLocationProductsQueryVariables> =
  gql`
    query GetLocationProducts($locationId: ID!, $filterBy: LocationProductFilterInput!, $pageInput: PageInput) {
      products: locationProducts(locationId: $locationId, filterBy: $filterBy, pageInput: $pageInput) {
        totalElements
        content {
          ...ProductFragment
        }
      }
    }
    ${ProductFragment}
  `;

export const ACCOUNT_PRODUCTS: TypedDocumentNode<Api.AccountProductsQuery, Api.AccountProductsQueryVariables> = gql`
  query AccountProducts($accountId: ID!, $filterBy: LocationProductFilterInput!, $pageInput: PageInput) {
    products: accountProducts(accountId: $accountId, filterBy: $filterBy, pageInput: $pageInput) {
      totalElements
      content {
        ...ProductFragment
      }
    }
  }
  ${ProductFragment}
`;

export const LOCATION_PRODUCT: TypedDocumentNode<Api.LocationProductQuery, Api.LocationProductQueryVariables> = gql`
  query LocationProduct($locationId: ID!, $productId: ID!) {
    product: locationProduct(locationId: $locationId, productId: $productId) {
      ...ProductFragment
    }
  }
  ${ProductFragment}
`;

export const ACCOUNT_PRODUCT: TypedDocumentNode<Api.AccountProductQuery, Api.AccountProductQueryVariables> = gql`
  query AccountProduct($accountId: ID!, $productId: ID!) {
    product: accountProduct(accountId: $accountId, productId: $productId) {
      ...ProductFragment
    }
  }
  ${ProductFragment}
`;

export const GET_FERTILIZER_MATERIALS: TypedDocumentNode<
  Api.GetFertilizerMaterialsQuery,
  Api.GetFertilizerMaterialsQueryVariables
> = gql`
  query GetFertilizerMaterials {
    getFertilizerMaterials {
      id
      name
    }
  }
`;

export const GET_LOCATION_PRODUCT_STATS_QUERY: TypedDocumentNode<
  Api.GetLocationProductStatsQuery,
  Api.GetLocationProductStatsQueryVariables
> = gql`
  query GetLocationProductStats($locationId: ID!) {
    stats: getLocationProductStats(locationId: $locationId) {
      ...ProductStatsFragment
    }
  }
  ${ProductStatsFragment}
`;

export const GET_ACCOUNT_PRODUCT_STATS_QUERY: TypedDocumentNode<
  Api.GetAccountProductStatsQuery,
  Api.GetAccountProductStatsQueryVariables
> = gql`
  query GetAccountProductStats($accountId: ID!) {
    stats: getAccountProductStats(accountId: $accountId) {
      ...ProductStatsFragment
    }
  }
  ${ProductStatsFragment}
`;

export const CREATE_LOCATION_PRODUCT: TypedDocumentNode<
  Api.CreateLocationProductMutation,
  Api.CreateLocationProductMutationVariables
> = gql`
  mutation CreateLocationProduct($locationId: ID!, $input: ProductInput!) {
    product: createLocationProduct(locationId: $locationId, input: $input) {
      ...ProductFragment
    }
  }
  ${ProductFragment}
`;

export const UPDATE_LOCATION_PRODUCT: TypedDocumentNode<
  Api.UpdateLocationProductMutation,
  Api.UpdateLocationProductMutationVariables
> = gql`
  mutation UpdateLocationProduct($locationId: ID!, $productId: ID!, $input: UpdateProductInput!) {
    product: updateLocationProduct(locationId: $locationId, productId: $productId, input: $input) {
      ...ProductFragment
    }
  }
  ${ProductFragment}
`;

export const DELETE_LOCATION_PRODUCT: TypedDocumentNode<
  Api.DeleteLocationProductMutation,
  Api.DeleteLocationProductMutationVariables
> = gql`
  mutation DeleteLocationProduct($locationId: ID!, $productId: ID!) {
    product: deleteLocationProduct(locationId: $locationId, productId: $productId) {
      id
    }
  }
`;

export const CREATE_LOCATION_PRODUCT_TREATMENT: TypedDocumentNode<
  Api.CreateLocationProductTreatmentMutation,
  Api.CreateLocationProductTreatmentMutationVariables
> = gql`
  mutation CreateLocationProductTreatment($locationId: ID!, $productId: ID!, $input: ProductTreatmentInput!) {
    treatment: createLocationProductTreatment(locationId: $locationId, productId: $productId, input: $input) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const UPDATE_LOCATION_PRODUCT_TREATMENT: TypedDocumentNode<
  Api.UpdateLocationProductTreatmentMutation,
  Api.UpdateLocationProductTreatmentMutationVariables
> = gql`
  mutation UpdateLocationProductTreatment(
    $locationId: ID!
    $productId: ID!
    $treatmentId: ID!
    $input: ProductTreatmentInput!
  ) {
    treatment: updateLocationProductTreatment(
      locationId: $locationId
      productId: $productId
      treatmentId: $treatmentId
      input: $input
    ) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const DELETE_LOCATION_PRODUCT_TREATMENT: TypedDocumentNode<
  Api.DeleteLocationProductTreatmentMutation,
  Api.DeleteLocationProductTreatmentMutationVariables
> = gql`
  mutation DeleteLocationProductTreatment($locationId: ID!, $productId: ID!, $treatmentId: ID!) {
    treatment: deleteLocationProductTreatment(
      locationId: $locationId
      productId: $productId
      treatmentId: $treatmentId
    ) {
      id
    }
  }
`;

export const CREATE_ACCOUNT_PRODUCT: TypedDocumentNode<
  Api.CreateAccountProductMutation,
  Api.CreateAccountProductMutationVariables
> = gql`
  mutation CreateAccountProduct($accountId: ID!, $input: ProductInput!) {
    product: createAccountProduct(accountId: $accountId, input: $input) {
      ...ProductFragment
    }
  }
  ${ProductFragment}
`;

export const UPDATE_ACCOUNT_PRODUCT: TypedDocumentNode<
  Api.UpdateAccountProductMutation,
  Api.UpdateAccountProductMutationVariables
> = gql`
  mutation UpdateAccountProduct($accountId: ID!, $productId: ID!, $input: UpdateProductInput!) {
    product: updateAccountProduct(accountId: $accountId, productId: $productId, input: $input) {
      ...ProductFragment
    }
  }
  ${ProductFragment}
`;

export const DELETE_ACCOUNT_PRODUCT: TypedDocumentNode<
  Api.DeleteAccountProductMutation,
  Api.DeleteAccountProductMutationVariables
> = gql`
  mutation deleteAccountProduct($accountId: ID!, $productId: ID!) {
    product: deleteAccountProduct(accountId: $accountId, productId: $productId) {
      id
    }
  }
`;

export const CREATE_ACCOUNT_PRODUCT_TREATMENT: TypedDocumentNode<
  Api.CreateAccountProductTreatmentMutation,
  Api.CreateAccountProductTreatmentMutationVariables
> = gql`
  mutation CreateAccountProductTreatment($accountId: ID!, $productId: ID!, $input: ProductTreatmentInput!) {
    treatment: createAccountProductTreatment(accountId: $accountId, productId: $productId, input: $input) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const UPDATE_ACCOUNT_PRODUCT_TREATMENT: TypedDocumentNode<
  Api.UpdateAccountProductTreatmentMutation,
  Api.UpdateAccountProductTreatmentMutationVariables
> = gql`
  mutation UpdateAccountProductTreatment(
    $accountId: ID!
    $productId: ID!
    $treatmentId: ID!
    $input: ProductTreatmentInput!
  ) {
    treatment: updateAccountProductTreatment(
      accountId: $accountId
      productId: $productId
      treatmentId: $treatmentId
      input: $input
    ) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const DELETE_ACCOUNT_PRODUCT_TREATMENT: TypedDocumentNode<
  Api.DeleteAccountProductTreatmentMutation,
  Api.DeleteAccountProductTreatmentMutationVariables
> = gql`
  mutation DeleteAccountProductTreatment($accountId: ID!, $productId: ID!, $treatmentId: ID!) {
    treatment: deleteAccountProductTreatment(accountId: $accountId, productId: $productId, treatmentId: $treatmentId) {
      id
    }
  }
`;
