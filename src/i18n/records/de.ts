import { de as dateLocale } from 'date-fns/locale/de';
import names from 'i18n-iso-countries/langs/de.json';
import translation from '../dictionaries/translations/de.json';
import { makeRecord } from './record';

export const de = makeRecord(dateLocale, names.countries, translation);
