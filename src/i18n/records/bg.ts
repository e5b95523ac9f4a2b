import { bg as dateLocale } from 'date-fns/locale/bg';
import names from 'i18n-iso-countries/langs/bg.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const bg: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
