import { de as dateLocale } from 'date-fns/locale/de';
import names from 'i18n-iso-countries/langs/de.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const de: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
