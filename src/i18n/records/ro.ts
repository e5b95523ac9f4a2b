export { ro as dateLocale } from 'date-fns/locale/ro';
export { default as names } from 'i18n-iso-countries/langs/ro.json';
export { default as translation } from '../dictionaries/translations/ro.json';
