import { es as dateLocale } from 'date-fns/locale/es';
import names from 'i18n-iso-countries/langs/es.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const es: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
