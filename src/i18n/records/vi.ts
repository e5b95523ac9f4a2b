import { vi as dateLocale } from 'date-fns/locale/vi';
import names from 'i18n-iso-countries/langs/en.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const vi: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
