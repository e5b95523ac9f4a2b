import { vi as dateLocale } from 'date-fns/locale/vi';
import names from 'i18n-iso-countries/langs/en.json';
import translation from '../dictionaries/translations/vi.json';
import { makeRecord } from './record';

export const vi = makeRecord(dateLocale, names.countries, translation);
