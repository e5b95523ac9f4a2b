export { es as dateLocale } from 'date-fns/locale/es';
export { default as names } from 'i18n-iso-countries/langs/es.json';
export { default as translation } from '../dictionaries/translations/es.json';
