export { de as dateLocale } from 'date-fns/locale/de';
export { default as names } from 'i18n-iso-countries/langs/de.json';
export { default as translation } from '../dictionaries/translations/de.json';
