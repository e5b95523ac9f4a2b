import type { Context } from '../../context';
import type { CountryCode, LocationTypeEnum, Resolvers } from '../../schema/types';
import { farmOf } from '../farms';
import { CATALOGUE_COUNTRIES, type CatalogueCountry } from '../officialCauses';
import { officialProducts, releaseDate } from './officialProducts';
import { pageOfOffers, takeOver, type OfferedProduct } from './offers';

const isCatalogueCountry = (country: unknown): country is CatalogueCountry =>
  CATALOGUE_COUNTRIES.some((one) => one === country);

/** A country that has no official catalogue offers nothing. */
const catalogueOf = (country: string | null | undefined, crops: LocationTypeEnum): OfferedProduct[] =>
  isCatalogueCountry(country) ? officialProducts(country, crops) : [];

/** The catalogue of the farm's country, for the crops as the farm's fields name them. */
function catalogueOfFarm(context: Context, farmId: string) {
  const { country, type } = farmOf(context, farmId);
  return catalogueOf(country, type === 'SIEX' || type === 'SWISS' ? type : 'GLOBAL');
}

const REGISTRIES: Partial<Record<CountryCode, LocationTypeEnum>> = { ES: 'SIEX', CH: 'SWISS' };
const catalogueOfCountry = (country: CountryCode) => catalogueOf(country, REGISTRIES[country] ?? 'GLOBAL');

/** What a country has registered, and the owner may take over. */
export const catalogue: Resolvers = {
  Query: {
    getGovernmentTreatmentsForLocation: (_, { locationId, filterBy, pageInput }, context) =>
      pageOfOffers(context, { farmId: locationId }, catalogueOfFarm(context, locationId), filterBy, pageInput),
    getGovernmentTreatmentsForAccount: (_, { accountId, countryCode, filterBy, pageInput }, context) =>
      pageOfOffers(context, { accountId }, catalogueOfCountry(countryCode), filterBy, pageInput),
    getGovernmentProductTreatment: (_, { id }) =>
      CATALOGUE_COUNTRIES.flatMap(catalogueOfCountry)
        .flatMap(({ treatments }) => treatments)
        .find((treatment) => treatment.id === id) ?? null,
    getGovernmentProductsLastUpdate: (_, { country }) => (isCatalogueCountry(country) ? releaseDate() : null),
  },
  Mutation: {
    createLocationGovernmentTreatments: (_, { locationId, governmentTreatmentIds }, context) =>
      takeOver(context, { farmId: locationId }, catalogueOfFarm(context, locationId), governmentTreatmentIds),
    createAccountGovernmentTreatments: (_, { accountId, countryCode, governmentTreatmentIds }, context) =>
      takeOver(context, { accountId }, catalogueOfCountry(countryCode), governmentTreatmentIds),
  },
};
