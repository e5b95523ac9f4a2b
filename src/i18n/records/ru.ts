import { ru as dateLocale } from 'date-fns/locale/ru';
import names from 'i18n-iso-countries/langs/ru.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/ru.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const ru: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
