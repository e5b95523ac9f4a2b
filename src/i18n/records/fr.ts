import { fr as dateLocale } from 'date-fns/locale/fr';
import names from 'i18n-iso-countries/langs/fr.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const fr: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
