export { nb as dateLocale } from 'date-fns/locale/nb';
export { default as names } from 'i18n-iso-countries/langs/nb.json';
export { default as translation } from '../dictionaries/translations/nb.json';
