import type { Context } from '../../context';
import { notFound } from '../../errors';
import type {
  QueryGetLibraryTreatmentsForAccountArgs,
  Resolvers,
  TreatmentLibraryLocationStatus,
} from '../../schema/types';
import { one } from '../../store/references';
import { kind, type Stored } from '../../store/store';
import { FILES } from '../files';
import { pageOfOffers, takeOver, type OfferedProduct } from './offers';
import type { ProductOwner } from './records';

/** A partner of farms: a cooperative, a laboratory, a dealer. */
export interface CompanyRecord {
  name: string;
  imageId?: string;
}

export const COMPANIES = kind<CompanyRecord>('company');

export interface LibraryRecord {
  companyId: string;
  name: string;
}

/** What a company recommends its farms to use. */
export const LIBRARIES = kind<LibraryRecord>('treatmentLibrary');
export const LIBRARY_PRODUCTS = kind<Omit<OfferedProduct, 'id'> & { libraryId: string }>('libraryProduct');

/** Who may read and copy a library. */
export type LibraryAccessRecord = ProductOwner & { libraryId: string; status: TreatmentLibraryLocationStatus };
export const LIBRARY_ACCESSES = kind<LibraryAccessRecord>('libraryAccess');

const librariesOf = ({ store }: Context, owner: ProductOwner): Stored<LibraryRecord>[] =>
  store
    .find(LIBRARY_ACCESSES, { ...owner, status: 'ACTIVE' })
    .flatMap(({ libraryId }) => store.get(LIBRARIES, libraryId) ?? []);

function companiesOf(context: Context, owner: ProductOwner) {
  const ids = new Set(librariesOf(context, owner).map(({ companyId }) => companyId));
  return [...ids].map((id) => context.store.get(COMPANIES, id)!);
}

/** What stands in the libraries that are open to the owner: in one of them, in those of one company, or in all. */
function offersTo(context: Context, owner: ProductOwner, only: { libraryId?: string; companyId?: string } = {}) {
  const { libraryId, companyId } = only;
  const libraries = librariesOf(context, owner).filter(
    (library) => (!libraryId || library.id === libraryId) && (!companyId || library.companyId === companyId),
  );
  if (libraryId && !libraries.length) throw notFound(LIBRARIES.name);
  return libraries.flatMap(({ id }) => context.store.find(LIBRARY_PRODUCTS, { libraryId: id }));
}

type ListArguments = Pick<QueryGetLibraryTreatmentsForAccountArgs, 'filterBy' | 'pageInput'> &
  ({ libraryId: string } | { companyId: string });

const listOffers = (context: Context, owner: ProductOwner, { filterBy, pageInput, ...only }: ListArguments) =>
  pageOfOffers(context, owner, offersTo(context, owner, only), filterBy, pageInput);

const copyAll = (context: Context, owner: ProductOwner, only: { libraryId: string } | { companyId: string }) =>
  takeOver(context, owner, offersTo(context, owner, only));

export const libraries: Resolvers = {
  Query: {
    locationCompanies: (_, { locationId }, context) => companiesOf(context, { farmId: locationId }),
    accountCompanies: (_, { accountId }, context) => companiesOf(context, { accountId }),
    locationTreatmentLibraries: (_, { locationId, status }, { store }) =>
      store.find(LIBRARY_ACCESSES, { farmId: locationId, ...(status && { status }) }),
    accountTreatmentLibraries: (_, { accountId }, context) => librariesOf(context, { accountId }),

    getCompanyTreatmentsForLocation: (_, { locationId, ...list }, context) =>
      listOffers(context, { farmId: locationId }, list),
    getCompanyTreatmentsForAccount: (_, { accountId, ...list }, context) => listOffers(context, { accountId }, list),
    getLibraryTreatmentsForLocation: (_, { locationId, ...list }, context) =>
      listOffers(context, { farmId: locationId }, list),
    getLibraryTreatmentsForAccount: (_, { accountId, ...list }, context) => listOffers(context, { accountId }, list),

    getAvailableCompanyProductsLastUpdate(_, { companyId }, { store }) {
      const libraries = store.find(LIBRARIES, { companyId });
      const changes = libraries.flatMap(({ id }) => store.find(LIBRARY_PRODUCTS, { libraryId: id }));
      return (
        changes
          .map(({ createdAt }) => createdAt)
          .toSorted()
          .at(-1) ?? null
      );
    },
  },
  Mutation: {
    createLocationLibraryTreatments: (_, { locationId: farmId, libraryTreatmentIds }, context) =>
      takeOver(context, { farmId }, offersTo(context, { farmId }), libraryTreatmentIds),
    createAccountLibraryTreatments: (_, { accountId, libraryTreatmentIds }, context) =>
      takeOver(context, { accountId }, offersTo(context, { accountId }), libraryTreatmentIds),
    copyLibraryTreatmentsToLocation: (_, { locationId, libraryId }, context) =>
      copyAll(context, { farmId: locationId }, { libraryId }),
    copyLibraryTreatmentsToAccount: (_, { accountId, libraryId }, context) =>
      copyAll(context, { accountId }, { libraryId }),
    copyAllLibraryTreatmentsToLocation: (_, { locationId, companyId }, context) =>
      copyAll(context, { farmId: locationId }, { companyId }),
    copyAllLibraryTreatmentsToAccount: (_, { accountId, companyId }, context) =>
      copyAll(context, { accountId }, { companyId }),
  },
  EnterpriseCompany: {
    image: one(FILES, 'imageId'),
  },
  TreatmentLibrary: {
    company: one(COMPANIES, 'companyId'),
    numberOfSubscribers: ({ id }, _, { store }) =>
      store.find(LIBRARY_ACCESSES, { libraryId: id, status: 'ACTIVE' }).length,
  },
  LocationTreatmentLibrary: {
    library: one(LIBRARIES, 'libraryId'),
    company: ({ libraryId }, _, { store }) => store.get(COMPANIES, store.get(LIBRARIES, libraryId)!.companyId)!,
  },
};
