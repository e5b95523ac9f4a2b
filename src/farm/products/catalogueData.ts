import { useQuery } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { usePagedList } from '@/core/graphql/usePagedList';
import { forOwner, ownerVariables, useOwner } from '@/core/owner';
import { SortDirectionEnum, TreatmentLibraryLocationStatus } from '@/core/schema/enums';
import { withoutEmpty } from '@/lib/records';
import {
  COPY_ALL_LIBRARY_TREATMENTS_TO_ACCOUNT,
  COPY_ALL_LIBRARY_TREATMENTS_TO_LOCATION,
  COPY_LIBRARY_TREATMENTS_TO_ACCOUNT,
  COPY_LIBRARY_TREATMENTS_TO_LOCATION,
  CREATE_ACCOUNT_GOVERNMENT_TREATMENTS,
  CREATE_ACCOUNT_LIBRARY_TREATMENTS,
  CREATE_LOCATION_GOVERNMENT_TREATMENTS,
  CREATE_LOCATION_LIBRARY_TREATMENT,
  GET_ACCOUNT_TREATMENT_LIBRARIES,
  GET_AVAILABLE_COMPANY_PRODUCTS_LAST_UPDATE,
  GET_COMPANY_TREATMENTS_FOR_ACCOUNT,
  GET_COMPANY_TREATMENTS_FOR_LOCATION,
  GET_GOVERNMENT_PRODUCT_TREATMENTS_FOR_ACCOUNT,
  GET_GOVERNMENT_PRODUCT_TREATMENTS_FOR_LOCATION,
  GET_GOVERNMENT_PRODUCTS_LAST_UPDATE,
  GET_LIBRARY_TREATMENTS_FOR_ACCOUNT,
  GET_LIBRARY_TREATMENTS_FOR_LOCATION,
  GET_LOCATION_TREATMENT_LIBRARIES,
} from './catalogueDocuments';
import { groupByCompany } from './partners';
import { useProductChange } from './useProductChange';

/** A treatment that can be taken over */
export type CatalogueTreatment = Api.CatalogueTreatmentFragment;

/** Whose treatments: a partner's, or those of one of his libraries; else the official ones of the farm's country. */
type Source = { companyId?: string; libraryId?: string };

const getOfficialOffers = forOwner(
  GET_GOVERNMENT_PRODUCT_TREATMENTS_FOR_LOCATION,
  GET_GOVERNMENT_PRODUCT_TREATMENTS_FOR_ACCOUNT,
);
const getCompanyOffers = forOwner(GET_COMPANY_TREATMENTS_FOR_LOCATION, GET_COMPANY_TREATMENTS_FOR_ACCOUNT);
const getLibraryOffers = forOwner(GET_LIBRARY_TREATMENTS_FOR_LOCATION, GET_LIBRARY_TREATMENTS_FOR_ACCOUNT);

type OfferOptions = Source & { filterBy?: Api.TreatmentFilterInput; limit?: number; skip?: boolean };

/** The treatments that were not taken over yet, by the name of their product */
export function useAddNewProductList({ companyId, libraryId, filterBy = {}, limit = 20, skip }: OfferOptions) {
  const owner = useOwner();
  const getOffers = libraryId ? getLibraryOffers : companyId ? getCompanyOffers : getOfficialOffers;
  const variables = {
    ...ownerVariables(owner),
    ...withoutEmpty({ companyId, libraryId }),
    countryCode: owner.country, // for accounts: the server knows where a farm lies
    filterBy: withoutEmpty(filterBy),
    pageInput: { limit, offset: 0, sortBy: [{ field: 'productName', direction: SortDirectionEnum.Asc }] },
  };
  const document = getOffers(owner) as ReturnType<typeof getOfficialOffers>;
  const query = useQuery(document, { variables, fetchPolicy: 'cache-and-network', skip });
  return usePagedList(query, (data) => data.treatments, 'errors.getProducts.message', 'errors.getProductsMore.message');
}

/** Whether the official catalogue still has something to take over: anything, or a treatment of this product of it */
export function useIsTreatmentForIntegrationExist({ skip, productId }: { skip?: boolean; productId?: string } = {}) {
  const { rows, loading, error, refresh } = useAddNewProductList({ filterBy: { productId }, limit: 1, skip });
  return { isTreatmentForIntegrationExist: !skip && rows.length > 0, loading: !skip && loading, error, refresh };
}

/** When a partner, or without one the authorities, last changed what is on offer */
export function useLastUpdate(companyId?: string): string | null | undefined {
  const { country } = useOwner();
  const official = useQuery(GET_GOVERNMENT_PRODUCTS_LAST_UPDATE, {
    variables: { country: country as Api.CountryCode },
    skip: !country || !!companyId,
  });
  const partners = useQuery(GET_AVAILABLE_COMPANY_PRODUCTS_LAST_UPDATE, {
    variables: { companyId: companyId ?? '', locationId: useLocation().id },
    skip: !companyId,
  });
  return official.data?.getGovernmentProductsLastUpdate ?? partners.data?.getAvailableCompanyProductsLastUpdate;
}

/** The partners whose libraries are open to the farm, or to the advisor; undefined as long as nobody knows them */
export function useTreatmentLibraries() {
  const owner = useOwner();
  const ofFarm = useQuery(GET_LOCATION_TREATMENT_LIBRARIES, {
    variables: { locationId: owner.id, status: TreatmentLibraryLocationStatus.Active },
    skip: owner.kind !== 'location',
  });
  const ofAdvisor = useQuery(GET_ACCOUNT_TREATMENT_LIBRARIES, {
    variables: { accountId: owner.id },
    skip: owner.kind !== 'account',
  });
  const ties = ofFarm.data?.locationTreatmentLibraries.map(({ library, company }) => ({ ...library, company }));
  const libraries = ties ?? ofAdvisor.data?.accountTreatmentLibraries;
  const { error, refetch } = owner.kind === 'location' ? ofFarm : ofAdvisor;
  return { companies: libraries && groupByCompany(libraries), error, refetch };
}

// ---------------------------------------------------------------- taking over

const getTakeOfficial = forOwner(CREATE_LOCATION_GOVERNMENT_TREATMENTS, CREATE_ACCOUNT_GOVERNMENT_TREATMENTS);
const getTakeFromLibrary = forOwner(CREATE_LOCATION_LIBRARY_TREATMENT, CREATE_ACCOUNT_LIBRARY_TREATMENTS);
const getCopyLibrary = forOwner(COPY_LIBRARY_TREATMENTS_TO_LOCATION, COPY_LIBRARY_TREATMENTS_TO_ACCOUNT);
const getCopyCompany = forOwner(COPY_ALL_LIBRARY_TREATMENTS_TO_LOCATION, COPY_ALL_LIBRARY_TREATMENTS_TO_ACCOUNT);

// The server takes each treatment over once, however often it is asked: none of these needs a key.

export function useCreateGovernmentTreatments() {
  const { country } = useOwner();
  const take = useProductChange(getTakeOfficial);
  return (governmentTreatmentIds: string[]) => {
    const variables = { governmentTreatmentIds, countryCode: country };
    return take(variables);
  };
}

export function useCreateLibraryTreatments() {
  const take = useProductChange(getTakeFromLibrary);
  return (libraryTreatmentIds: string[]) => take({ libraryTreatmentIds });
}

/** Takes a whole library over. */
export function useCopyLibraryTreatments() {
  const copy = useProductChange(getCopyLibrary);
  return (libraryId: string) => copy({ libraryId });
}

/** Offered for a button that takes all libraries of a partner over. */
export function useCopyAllLibraryTreatments() {
  const copy = useProductChange(getCopyCompany);
  return (companyId: string) => copy({ companyId });
}
