import { nl as dateLocale } from 'date-fns/locale/nl';
import names from 'i18n-iso-countries/langs/nl.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/nl.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const nl: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
