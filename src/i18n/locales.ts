const APP_LOCALE_ENGLISH = 'en';
const APP_LOCALE_GERMAN = 'de';
const APP_LOCALE_DUTCH = 'nl';
const APP_LOCALE_SPANISH = 'es';
const APP_LOCALE_NORWEGIAN = 'nb';
export const APP_LOCALE_NEW_NORWEGIAN = 'nn';
export const APP_LOCALE_RUSSIAN = 'ru';
const APP_LOCALE_POLISH = 'pl';
const APP_LOCALE_ROMANIAN = 'ro';
const APP_LOCALE_BULGARIAN = 'bg';
const APP_LOCALE_VIETNAMESE = 'vi';
const APP_LOCALE_FRENCH = 'fr';
const APP_LOCALE_ITALIAN = 'it';

/** In the order in which people are offered them. */
export const SUPPORTED_APP_LOCALES = [
  APP_LOCALE_ENGLISH,
  APP_LOCALE_GERMAN,
  APP_LOCALE_DUTCH,
  APP_LOCALE_SPANISH,
  APP_LOCALE_NORWEGIAN,
  APP_LOCALE_NEW_NORWEGIAN,
  APP_LOCALE_RUSSIAN,
  APP_LOCALE_POLISH,
  APP_LOCALE_ROMANIAN,
  APP_LOCALE_BULGARIAN,
  APP_LOCALE_VIETNAMESE,
  APP_LOCALE_FRENCH,
  APP_LOCALE_ITALIAN,
] as const;

type SupportedLocale = (typeof SUPPORTED_APP_LOCALES)[number];

/** A locale that the app can be shown in. Nynorsk is only ever stored: it is shown as Bokmål. */
export type AppLocale = Exclude<SupportedLocale, typeof APP_LOCALE_NEW_NORWEGIAN>;

export const DEFAULT_APP_LOCALE = APP_LOCALE_ENGLISH;

export const isSupportedLocale = (code: string): code is SupportedLocale =>
  (SUPPORTED_APP_LOCALES as readonly string[]).includes(code);

/** The locale to show for a stored code. */
export function normalizeAppLocale(code: string | null | undefined): AppLocale {
  if (!code || !isSupportedLocale(code)) return DEFAULT_APP_LOCALE;
  return code === APP_LOCALE_NEW_NORWEGIAN ? APP_LOCALE_NORWEGIAN : code;
}

/** The first of the device's languages, such as "de-AT", that the app can be shown in. */
export function findAppLocale(languageTags: readonly string[]): AppLocale {
  const codes = languageTags.map((tag) => tag.toLowerCase().split(/[-_]/)[0]);
  // Older devices call Norwegian just "no".
  const supported = codes.map((code) => (code === 'no' ? APP_LOCALE_NORWEGIAN : code)).find(isSupportedLocale);
  return normalizeAppLocale(supported);
}
