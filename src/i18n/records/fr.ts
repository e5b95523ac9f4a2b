export { fr as dateLocale } from 'date-fns/locale/fr';
export { default as names } from 'i18n-iso-countries/langs/fr.json';
export { default as translation } from '../dictionaries/translations/fr.json';
