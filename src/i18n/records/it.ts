import { it as dateLocale } from 'date-fns/locale/it';
import names from 'i18n-iso-countries/langs/it.json';
import translation from '../dictionaries/translations/it.json';
import { makeRecord } from './record';

export const it = makeRecord(dateLocale, names.countries, translation);
