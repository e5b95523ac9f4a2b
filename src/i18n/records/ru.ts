export { ru as dateLocale } from 'date-fns/locale/ru';
export { default as names } from 'i18n-iso-countries/langs/ru.json';
export { default as translation } from '../dictionaries/translations/ru.json';
