export { nl as dateLocale } from 'date-fns/locale/nl';
export { default as names } from 'i18n-iso-countries/langs/nl.json';
export { default as translation } from '../dictionaries/translations/nl.json';
