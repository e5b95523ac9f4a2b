import { pl as dateLocale } from 'date-fns/locale/pl';
import names from 'i18n-iso-countries/langs/pl.json';
import translation from '../dictionaries/translations/pl.json';
import { makeRecord } from './record';

export const pl = makeRecord(dateLocale, names.countries, translation);
