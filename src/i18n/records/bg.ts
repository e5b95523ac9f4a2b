import { bg as dateLocale } from 'date-fns/locale/bg';
import names from 'i18n-iso-countries/langs/bg.json';
import translation from '../dictionaries/translations/bg.json';
import { makeRecord } from './record';

export const bg = makeRecord(dateLocale, names.countries, translation);
