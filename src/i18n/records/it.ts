import { it as dateLocale } from 'date-fns/locale/it';
import names from 'i18n-iso-countries/langs/it.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const it: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
