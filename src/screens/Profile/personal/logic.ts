import type * as Api from '@/core/graphql/api';
import { APP_LOCALE_NEW_NORWEGIAN, APP_LOCALE_RUSSIAN, type AppLocale, SUPPORTED_APP_LOCALES } from '@/i18n';
import { toDayKey } from '@/lib/dates';

/** Stores one change of the profile, and then closes its row. */
export type SubmitChange = (changes: Api.AccountInput, close?: () => void) => void;

/** The languages to choose from. Russian is offered to those whose device speaks it. */
export const listLocales = (deviceLanguages: readonly string[]): AppLocale[] =>
  SUPPORTED_APP_LOCALES.filter((code) => code !== APP_LOCALE_NEW_NORWEGIAN).filter(
    (code) => code !== APP_LOCALE_RUSSIAN || deviceLanguages.includes(APP_LOCALE_RUSSIAN),
  );

const OWN_NAMES: Record<string, string> = {
  en: 'English',
  de: 'Deutsch',
  nl: 'Nederlands',
  es: 'Español',
  nb: 'Norsk',
  ru: 'Русский',
  pl: 'Polski',
  ro: 'Română',
  bg: 'Български',
  vi: 'Tiếng Việt',
  fr: 'Français',
  it: 'Italiano',
};

/** Whoever has chosen a language that he can't read finds the way back by the name that his own gives itself. */
export const nameLocale = (code: AppLocale, translated: string): string =>
  translated === OWN_NAMES[code] ? translated : `${translated} (${OWN_NAMES[code]})`;

/** A certificate is good until its day has ended. */
export const isExpired = (expirationDate: string | null | undefined, now: Date): boolean =>
  Boolean(expirationDate) && toDayKey(expirationDate!) < toDayKey(now);
