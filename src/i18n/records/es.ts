import { es as dateLocale } from 'date-fns/locale/es';
import names from 'i18n-iso-countries/langs/es.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/es.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const es: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
