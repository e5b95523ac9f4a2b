import { ro as dateLocale } from 'date-fns/locale/ro';
import names from 'i18n-iso-countries/langs/ro.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const ro: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
