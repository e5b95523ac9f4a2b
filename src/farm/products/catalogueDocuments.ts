import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { CatalogueTreatmentFragment, EnterpriseCompanyFragment, TreatmentProductFragment } from './fragments';

export const GET_GOVERNMENT_PRODUCT_TREATMENTS_FOR_LOCATION: TypedDocumentNode<
  Api.GetGovernmentTreatmentsForLocationQuery,
  Api.GetGovernmentTreatmentsForLocationQueryVariables
> = gql`
  query GetGovernmentTreatmentsForLocation($locationId: ID!, $filterBy: TreatmentFilterInput, $pageInput: PageInput) {
    treatments: getGovernmentTreatmentsForLocation(
      locationId: $locationId
      filterBy: $filterBy
      pageInput: $pageInput
    ) {
      totalElements
      content {
        ...CatalogueTreatmentFragment
      }
    }
  }
  ${CatalogueTreatmentFragment}
`;

export const GET_GOVERNMENT_PRODUCT_TREATMENTS_FOR_ACCOUNT: TypedDocumentNode<
  Api.GetGovernmentTreatmentsForAccountQuery,
  Api.GetGovernmentTreatmentsForAccountQueryVariables
> = gql`
  query GetGovernmentTreatmentsForAccount(
    $accountId: ID!
    $countryCode: CountryCode!
    $filterBy: TreatmentFilterInput
    $pageInput: PageInput
  ) {
    treatments: getGovernmentTreatmentsForAccount(
      accountId: $accountId
      countryCode: $countryCode
      filterBy: $filterBy
      pageInput: $pageInput
    ) {
      totalElements
      content {
        ...CatalogueTreatmentFragment
      }
    }
  }
  ${CatalogueTreatmentFragment}
`;

export const GET_COMPANY_TREATMENTS_FOR_LOCATION: TypedDocumentNode<
  Api.GetCompanyTreatmentsForLocationQuery,
  Api.GetCompanyTreatmentsForLocationQueryVariables
> = gql`
  query GetCompanyTreatmentsForLocation(
    $locationId: ID!
    $companyId: ID!
    $filterBy: TreatmentFilterInput
    $pageInput: PageInput
  ) {
    treatments: getCompanyTreatmentsForLocation(
      locationId: $locationId
      companyId: $companyId
      filterBy: $filterBy
      pageInput: $pageInput
    ) {
      totalElements
      content {
        ...CatalogueTreatmentFragment
      }
    }
  }
  ${CatalogueTreatmentFragment}
`;

export const GET_LIBRARY_TREATMENTS_FOR_LOCATION: TypedDocumentNode<
  Api.GetLibraryTreatmentsForLocationQuery,
  Api.GetLibraryTreatmentsForLocationQueryVariables
> = gql`
  query GetLibraryTreatmentsForLocation(
    $locationId: ID!
    $libraryId: ID!
    $filterBy: TreatmentFilterInput
    $pageInput: PageInput
  ) {
    treatments: getLibraryTreatmentsForLocation(
      locationId: $locationId
      libraryId: $libraryId
      filterBy: $filterBy
      pageInput: $pageInput
    ) {
      totalElements
      content {
        ...CatalogueTreatmentFragment
      }
    }
  }
  ${CatalogueTreatmentFragment}
`;

export const GET_COMPANY_TREATMENTS_FOR_ACCOUNT: TypedDocumentNode<
  Api.GetCompanyTreatmentsForAccountQuery,
  Api.GetCompanyTreatmentsForAccountQueryVariables
> = gql`
  query GetCompanyTreatmentsForAccount(
    $accountId: ID!
    $companyId: ID!
    $filterBy: TreatmentFilterInput
    $pageInput: PageInput
  ) {
    treatments: getCompanyTreatmentsForAccount(
      accountId: $accountId
      companyId: $companyId
      filterBy: $filterBy
      pageInput: $pageInput
    ) {
      totalElements
      content {
        ...CatalogueTreatmentFragment
      }
    }
  }
  ${CatalogueTreatmentFragment}
`;

export const GET_LIBRARY_TREATMENTS_FOR_ACCOUNT: TypedDocumentNode<
  Api.GetLibraryTreatmentsForAccountQuery,
  Api.GetLibraryTreatmentsForAccountQueryVariables
> = gql`
  query GetLibraryTreatmentsForAccount(
    $accountId: ID!
    $libraryId: ID!
    $filterBy: TreatmentFilterInput
    $pageInput: PageInput
  ) {
    treatments: getLibraryTreatmentsForAccount(
      accountId: $accountId
      libraryId: $libraryId
      filterBy: $filterBy
      pageInput: $pageInput
    ) {
      totalElements
      content {
        ...CatalogueTreatmentFragment
      }
    }
  }
  ${CatalogueTreatmentFragment}
`;

/** Offered to pages of one official use, such as from a link */
export const GET_GOVERNMENT_PRODUCT_TREATMENT_BY_ID: TypedDocumentNode<
  Api.GetGovernmentProductTreatmentQuery,
  Api.GetGovernmentProductTreatmentQueryVariables
> = gql`
  query GetGovernmentProductTreatment($id: ID!) {
    getGovernmentProductTreatment(id: $id) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

/** Offered to lists of partners: those of a farm */
export const GET_ENTERPRISE_COMPANIES_FOR_LOCATION: TypedDocumentNode<
  Api.GetEnterpriseCompaniesForLocationQuery,
  Api.GetEnterpriseCompaniesForLocationQueryVariables
> = gql`
  query GetEnterpriseCompaniesForLocation($locationId: ID!) {
    companies: locationCompanies(locationId: $locationId) {
      ...EnterpriseCompanyFragment
    }
  }
  ${EnterpriseCompanyFragment}
`;

/** Offered to lists of partners: those of an advisor */
export const GET_ENTERPRISE_COMPANIES_FOR_ACCOUNT: TypedDocumentNode<
  Api.GetEnterpriseCompaniesForAccountQuery,
  Api.GetEnterpriseCompaniesForAccountQueryVariables
> = gql`
  query GetEnterpriseCompaniesForAccount($accountId: ID!) {
    companies: accountCompanies(accountId: $accountId) {
      ...EnterpriseCompanyFragment
    }
  }
  ${EnterpriseCompanyFragment}
`;

export const GET_LOCATION_TREATMENT_LIBRARIES: TypedDocumentNode<
  Api.GetLocationTreatmentLibrariesQuery,
  Api.GetLocationTreatmentLibrariesQueryVariables
> = gql`
  query GetLocationTreatmentLibraries($locationId: ID!, $status: TreatmentLibraryLocationStatus) {
    locationTreatmentLibraries(locationId: $locationId, status: $status) {
      id
      status
      library {
        id
        name
        numberOfSubscribers
      }
      company {
        ...EnterpriseCompanyFragment
      }
    }
  }
  ${EnterpriseCompanyFragment}
`;

export const GET_ACCOUNT_TREATMENT_LIBRARIES: TypedDocumentNode<
  Api.GetAccountTreatmentLibrariesQuery,
  Api.GetAccountTreatmentLibrariesQueryVariables
> = gql`
  query GetAccountTreatmentLibraries($accountId: ID!) {
    accountTreatmentLibraries(accountId: $accountId) {
      id
      name
      numberOfSubscribers
      company {
        ...EnterpriseCompanyFragment
      }
    }
  }
  ${EnterpriseCompanyFragment}
`;

export const GET_GOVERNMENT_PRODUCTS_LAST_UPDATE: TypedDocumentNode<
  Api.GetGovernmentProductsLastUpdateQuery,
  Api.GetGovernmentProductsLastUpdateQueryVariables
> = gql`
  query GetGovernmentProductsLastUpdate($country: CountryCode!) {
    getGovernmentProductsLastUpdate(country: $country)
  }
`;

export const GET_AVAILABLE_COMPANY_PRODUCTS_LAST_UPDATE: TypedDocumentNode<
  Api.GetAvailableCompanyProductsLastUpdateQuery,
  Api.GetAvailableCompanyProductsLastUpdateQueryVariables
> = gql`
  query GetAvailableCompanyProductsLastUpdate($companyId: ID!, $locationId: ID!) {
    getAvailableCompanyProductsLastUpdate(companyId: $companyId, locationId: $locationId)
  }
`;

export const CREATE_LOCATION_GOVERNMENT_TREATMENTS: TypedDocumentNode<
  Api.CreateLocationGovernmentTreatmentsMutation,
  Api.CreateLocationGovernmentTreatmentsMutationVariables
> = gql`
  mutation CreateLocationGovernmentTreatments($locationId: ID!, $governmentTreatmentIds: [ID!]!) {
    treatments: createLocationGovernmentTreatments(
      locationId: $locationId
      governmentTreatmentIds: $governmentTreatmentIds
    ) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const CREATE_ACCOUNT_GOVERNMENT_TREATMENTS: TypedDocumentNode<
  Api.CreateAccountGovernmentTreatmentsMutation,
  Api.CreateAccountGovernmentTreatmentsMutationVariables
> = gql`
  mutation CreateAccountGovernmentTreatments(
    $accountId: ID!
    $countryCode: CountryCode!
    $governmentTreatmentIds: [ID!]!
  ) {
    treatments: createAccountGovernmentTreatments(
      accountId: $accountId
      countryCode: $countryCode
      governmentTreatmentIds: $governmentTreatmentIds
    ) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const CREATE_LOCATION_LIBRARY_TREATMENT: TypedDocumentNode<
  Api.CreateLocationLibraryTreatmentsMutation,
  Api.CreateLocationLibraryTreatmentsMutationVariables
> = gql`
  mutation CreateLocationLibraryTreatments($locationId: ID!, $libraryTreatmentIds: [ID!]!) {
    treatments: createLocationLibraryTreatments(locationId: $locationId, libraryTreatmentIds: $libraryTreatmentIds) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const CREATE_ACCOUNT_LIBRARY_TREATMENTS: TypedDocumentNode<
  Api.CreateAccountLibraryTreatmentMutation,
  Api.CreateAccountLibraryTreatmentMutationVariables
> = gql`
  mutation CreateAccountLibraryTreatment($accountId: ID!, $libraryTreatmentIds: [ID!]!) {
    treatments: createAccountLibraryTreatments(accountId: $accountId, libraryTreatmentIds: $libraryTreatmentIds) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const COPY_LIBRARY_TREATMENTS_TO_LOCATION: TypedDocumentNode<
  Api.CopyLibraryTreatmentsToLocationMutation,
  Api.CopyLibraryTreatmentsToLocationMutationVariables
> = gql`
  mutation CopyLibraryTreatmentsToLocation($locationId: ID!, $libraryId: ID!) {
    treatments: copyLibraryTreatmentsToLocation(locationId: $locationId, libraryId: $libraryId) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const COPY_ALL_LIBRARY_TREATMENTS_TO_LOCATION: TypedDocumentNode<
  Api.CopyAllLibraryTreatmentsToLocationMutation,
  Api.CopyAllLibraryTreatmentsToLocationMutationVariables
> = gql`
  mutation CopyAllLibraryTreatmentsToLocation($locationId: ID!, $companyId: ID!) {
    treatments: copyAllLibraryTreatmentsToLocation(locationId: $locationId, companyId: $companyId) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const COPY_LIBRARY_TREATMENTS_TO_ACCOUNT: TypedDocumentNode<
  Api.CopyLibraryTreatmentsToAccountMutation,
  Api.CopyLibraryTreatmentsToAccountMutationVariables
> = gql`
  mutation CopyLibraryTreatmentsToAccount($accountId: ID!, $libraryId: ID!) {
    treatments: copyLibraryTreatmentsToAccount(accountId: $accountId, libraryId: $libraryId) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;

export const COPY_ALL_LIBRARY_TREATMENTS_TO_ACCOUNT: TypedDocumentNode<
  Api.CopyAllLibraryTreatmentsToAccountMutation,
  Api.CopyAllLibraryTreatmentsToAccountMutationVariables
> = gql`
  mutation CopyAllLibraryTreatmentsToAccount($accountId: ID!, $companyId: ID!) {
    treatments: copyAllLibraryTreatmentsToAccount(accountId: $accountId, companyId: $companyId) {
      ...TreatmentProductFragment
    }
  }
  ${TreatmentProductFragment}
`;
