export { pl as dateLocale } from 'date-fns/locale/pl';
export { default as names } from 'i18n-iso-countries/langs/pl.json';
export { default as translation } from '../dictionaries/translations/pl.json';
