import { ro as dateLocale } from 'date-fns/locale/ro';
import names from 'i18n-iso-countries/langs/ro.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/ro.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const ro: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
