import { nl as dateLocale } from 'date-fns/locale/nl';
import names from 'i18n-iso-countries/langs/nl.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const nl: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
