import { bg as dateLocale } from 'date-fns/locale/bg';
import names from 'i18n-iso-countries/langs/bg.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/bg.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const bg: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
