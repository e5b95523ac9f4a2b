import { ru as dateLocale } from 'date-fns/locale/ru';
import names from 'i18n-iso-countries/langs/ru.json';
import translation from '../dictionaries/translations/ru.json';
import { makeRecord } from './record';

export const ru = makeRecord(dateLocale, names.countries, translation);
