import { ro as dateLocale } from 'date-fns/locale/ro';
import names from 'i18n-iso-countries/langs/ro.json';
import translation from '../dictionaries/translations/ro.json';
import { makeRecord } from './record';

export const ro = makeRecord(dateLocale, names.countries, translation);
