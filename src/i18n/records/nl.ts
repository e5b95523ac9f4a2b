import { nl as dateLocale } from 'date-fns/locale/nl';
import names from 'i18n-iso-countries/langs/nl.json';
import translation from '../dictionaries/translations/nl.json';
import { makeRecord } from './record';

export const nl = makeRecord(dateLocale, names.countries, translation);
