import { pl as dateLocale } from 'date-fns/locale/pl';
import names from 'i18n-iso-countries/langs/pl.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const pl: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
