export * from './locales';
export { COUNTRY_CODES } from './countries';
export type { Intl, Translate } from './intl';
export type { TextValues } from './lookUp';
export type { TextKey } from './textKeys';
export { IntlProvider } from './IntlProvider';
export { t, useIntl, useLocaleUpdater } from './store';
