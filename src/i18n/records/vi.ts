import { vi as dateLocale } from 'date-fns/locale/vi';
import names from 'i18n-iso-countries/langs/en.json';
import { flatCountries } from '../countries';
import translation from '../dictionaries/translations/vi.json';
import type { LocaleRecord, Translation } from './record';

const { dictionary, unlisted }: Translation = translation;

export const vi: LocaleRecord = {
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(names.countries) },
  unlisted,
};
