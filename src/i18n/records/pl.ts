import { pl as dateLocale } from 'date-fns/locale/pl';
import names from 'i18n-iso-countries/langs/pl.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/pl.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const pl: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
