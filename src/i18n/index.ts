export * from './locales';
export { COUNTRY_CODES } from './countries';
export type { AppIntl, Translate } from './intl';
export { getCountedNoun } from './getCountedNoun';
export type { TextValues } from './lookUp';
export type { TextKey } from './textKeys';
export { IntlProvider } from './IntlProvider';
export { compareNames, t, useDecimalMark, useIntl, useLocaleUpdater } from './store';
