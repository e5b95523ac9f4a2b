import { fr as dateLocale } from 'date-fns/locale/fr';
import names from 'i18n-iso-countries/langs/fr.json';
import translation from '../dictionaries/translations/fr.json';
import { makeRecord } from './record';

export const fr = makeRecord(dateLocale, names.countries, translation);
