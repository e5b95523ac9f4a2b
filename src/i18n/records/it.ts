export { it as dateLocale } from 'date-fns/locale/it';
export { default as names } from 'i18n-iso-countries/langs/it.json';
export { default as translation } from '../dictionaries/translations/it.json';
