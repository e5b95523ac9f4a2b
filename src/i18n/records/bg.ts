export { bg as dateLocale } from 'date-fns/locale/bg';
export { default as names } from 'i18n-iso-countries/langs/bg.json';
export { default as translation } from '../dictionaries/translations/bg.json';
