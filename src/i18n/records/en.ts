import englishNames from 'i18n-iso-countries/langs/en.json';
import { flatCountries } from '../countries';
import { english } from '../dictionaries/en';
import type { LocaleRecord } from './record';

export const en: LocaleRecord = {
  texts: { countries: flatCountries(englishNames.countries), ...english },
};
