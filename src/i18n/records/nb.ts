import { nb as dateLocale } from 'date-fns/locale/nb';
import names from 'i18n-iso-countries/langs/nb.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/nb.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const nb: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
