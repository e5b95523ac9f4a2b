import { es as dateLocale } from 'date-fns/locale/es';
import names from 'i18n-iso-countries/langs/es.json';
import translation from '../dictionaries/translations/es.json';
import { makeRecord } from './record';

export const es = makeRecord(dateLocale, names.countries, translation);
