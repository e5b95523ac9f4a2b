import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';

const CustomerFragment = gql`
  fragment CustomerFragment on Customer {
    id
    name
    archived
    hasSales
    country
    city
    zip
    address
    image {
      id
      path
      filename
      mimetype
    }
    verified
  }
`;

export const GET_CUSTOMERS: TypedDocumentNode<Api.GetCustomersQuery, Api.GetCustomersQueryVariables> = gql`
  query GetCustomers($locationId: ID!) {
    getCustomers(locationId: $locationId) {
      ...CustomerFragment
    }
  }
  ${CustomerFragment}
`;

export const CREATE_CUSTOMER: TypedDocumentNode<Api.CreateCustomerMutation, Api.CreateCustomerMutationVariables> = gql`
  mutation CreateCustomer($locationId: ID!, $input: CustomerInput!) {
    createCustomer(locationId: $locationId, input: $input) {
      ...CustomerFragment
    }
  }
  ${CustomerFragment}
`;

export const EDIT_CUSTOMER: TypedDocumentNode<Api.EditCustomerMutation, Api.EditCustomerMutationVariables> = gql`
  mutation EditCustomer($locationId: ID!, $customerId: ID!, $input: CustomerInput!) {
    editCustomer(locationId: $locationId, customerId: $customerId, input: $input) {
      ...CustomerFragment
    }
  }
  ${CustomerFragment}
`;

export const DELETE_CUSTOMER: TypedDocumentNode<Api.DeleteCustomerMutation, Api.DeleteCustomerMutationVariables> = gql`
  mutation DeleteCustomer($locationId: ID!, $customerId: ID!) {
    deleteCustomer(locationId: $locationId, customerId: $customerId) {
      id
    }
  }
`;

export const UPLOAD_CUSTOMER_IMAGE: TypedDocumentNode<
  Api.UploadCustomerImageMutation,
  Api.UploadCustomerImageMutationVariables
> = gql`
  mutation UploadCustomerImage($locationId: ID!, $file: Upload!) {
    uploadCustomerImage(locationId: $locationId, file: $file) {
      id
      path
      filename
      mimetype
      createdAt
    }
  }
`;
