import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { EnterpriseCompanyFragment } from '../products/fragments';
import { EnterpriseCompanyAccessFragment } from './fragments';

/** Companies that ask for access to any farm that the user runs */
export const GET_ENTERPRISE_LOCATION_COMPANIES: TypedDocumentNode<
  Api.GetEnterpriseLocationCompaniesQuery,
  Api.GetEnterpriseLocationCompaniesQueryVariables
> = gql`
  query GetEnterpriseLocationCompanies($filterBy: LocationCompanyInviteFilterInput) {
    locationCompanyInvites(filterBy: $filterBy) {
      id
      location {
        id
        locationId
        name
      }
      company {
        ...EnterpriseCompanyFragment
      }
    }
  }
  ${EnterpriseCompanyFragment}
`;

export const GET_COMPANY_MEMBERS: TypedDocumentNode<
  Api.LocationCompanyMembersQuery,
  Api.LocationCompanyMembersQueryVariables
> = gql`
  query LocationCompanyMembers($locationId: ID!, $companyId: ID!) {
    locationCompanyMembers(locationId: $locationId, companyId: $companyId) {
      id
      firstName
      lastName
      email
      accountId
      companyRole
      profileImage {
        id
        path
      }
    }
  }
`;

/** The companies with access to one farm, and those that ask for it */
export const GET_LOCATION_ENTERPRISE_COMPANY_ACCESS: TypedDocumentNode<
  Api.LocationEnterpriseCompanyAccessQuery,
  Api.LocationEnterpriseCompanyAccessQueryVariables
> = gql`
  query LocationEnterpriseCompanyAccess($locationId: ID!, $filterBy: EnterpriseCompanyLocationAccessFilter) {
    locationEnterpriseCompanyAccess(locationId: $locationId, filterBy: $filterBy) {
      ...EnterpriseCompanyAccessFragment
    }
  }
  ${EnterpriseCompanyAccessFragment}
`;

export const ACCEPT_ENTERPRISE_COMPANY_ACCESS: TypedDocumentNode<
  Api.AcceptEnterpriseCompanyAccessMutation,
  Api.AcceptEnterpriseCompanyAccessMutationVariables
> = gql`
  mutation AcceptEnterpriseCompanyAccess($locationId: ID!, $companyId: ID!, $input: LocationCompanyAccessInput!) {
    acceptEnterpriseCompanyAccess(locationId: $locationId, companyId: $companyId, input: $input) {
      ...EnterpriseCompanyAccessFragment
    }
  }
  ${EnterpriseCompanyAccessFragment}
`;

export const UPDATE_ENTERPRISE_COMPANY_ACCESS: TypedDocumentNode<
  Api.UpdateEnterpriseCompanyAccessMutation,
  Api.UpdateEnterpriseCompanyAccessMutationVariables
> = gql`
  mutation UpdateEnterpriseCompanyAccess($locationId: ID!, $companyId: ID!, $input: LocationCompanyAccessInput!) {
    updateEnterpriseCompanyAccess(locationId: $locationId, companyId: $companyId, input: $input) {
      ...EnterpriseCompanyAccessFragment
    }
  }
  ${EnterpriseCompanyAccessFragment}
`;

export const DECLINE_ENTERPRISE_COMPANY_ACCESS: TypedDocumentNode<
  Api.DeclineEnterpriseCompanyAccessMutation,
  Api.DeclineEnterpriseCompanyAccessMutationVariables
> = gql`
  mutation DeclineEnterpriseCompanyAccess($locationId: ID!, $companyId: ID!) {
    declineEnterpriseCompanyAccess(locationId: $locationId, companyId: $companyId) {
      ...EnterpriseCompanyAccessFragment
    }
  }
  ${EnterpriseCompanyAccessFragment}
`;

export const REVOKE_ENTERPRISE_COMPANY_ACCESS: TypedDocumentNode<
  Api.RevokeEnterpriseCompanyAccessMutation,
  Api.RevokeEnterpriseCompanyAccessMutationVariables
> = gql`
  mutation RevokeEnterpriseCompanyAccess($locationId: ID!, $companyId: ID!) {
    revokeEnterpriseCompanyAccess(locationId: $locationId, companyId: $companyId) {
      ...EnterpriseCompanyAccessFragment
    }
  }
  ${EnterpriseCompanyAccessFragment}
`;
