import englishNames from 'i18n-iso-countries/langs/en.json';

/** Some countries are known under several names: the first is the common one. */
export type CountryNames = Record<string, string | string[]>;

const getFirstName = (names: string | string[]): string => (typeof names === 'string' ? names : names[0]);

/** Every list of countries is shown in this order: by English name, accents aside. */
export const COUNTRY_CODES: readonly string[] = Object.entries(englishNames.countries as CountryNames)
  .map(([code, names]) => ({ code, name: getFirstName(names).normalize('NFD') }))
  .sort((a, b) => (a.name < b.name ? -1 : 1))
  .map(({ code }) => code);

/** One name for each country of `COUNTRY_CODES`. */
export const flatCountries = (names: CountryNames): Record<string, string> =>
  Object.fromEntries(COUNTRY_CODES.map((code) => [code, getFirstName(names[code])]));
