export { vi as dateLocale } from 'date-fns/locale/vi';
export { default as names } from 'i18n-iso-countries/langs/en.json';
export { default as translation } from '../dictionaries/translations/vi.json';
