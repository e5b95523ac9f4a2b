import { nb as dateLocale } from 'date-fns/locale/nb';
import names from 'i18n-iso-countries/langs/nb.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const nb: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
