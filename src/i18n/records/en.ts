import englishNames from 'i18n-iso-countries/langs/en.json';
import { flatCountries } from '../countries';
import { english } from '../dictionaries/en';
import type { LocaleRecord } from './record';

export const en: LocaleRecord = {
  countries: flatCountries(englishNames.countries),
  dictionary: english,
};
