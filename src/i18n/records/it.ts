import { it as dateLocale } from 'date-fns/locale/it';
import names from 'i18n-iso-countries/langs/it.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/it.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const it: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
