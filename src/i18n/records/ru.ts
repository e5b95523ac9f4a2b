import { ru as dateLocale } from 'date-fns/locale/ru';
import names from 'i18n-iso-countries/langs/ru.json';
import { flatCountries } from '../countries';
import type { LocaleRecord } from './record';

export const ru: LocaleRecord = {
  dateLocale,
  texts: { countries: flatCountries(names.countries) },
};
