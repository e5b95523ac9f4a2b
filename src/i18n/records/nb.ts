import { nb as dateLocale } from 'date-fns/locale/nb';
import names from 'i18n-iso-countries/langs/nb.json';
import translation from '../dictionaries/translations/nb.json';
import { makeRecord } from './record';

export const nb = makeRecord(dateLocale, names.countries, translation);
