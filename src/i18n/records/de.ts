import { de as dateLocale } from 'date-fns/locale/de';
import names from 'i18n-iso-countries/langs/de.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/de.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const de: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
