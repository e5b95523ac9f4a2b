import { fr as dateLocale } from 'date-fns/locale/fr';
import names from 'i18n-iso-countries/langs/fr.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/fr.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const fr: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
