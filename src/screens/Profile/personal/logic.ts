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

/** A certificate is good until its day has ended. */
export const isExpired = (expirationDate: string | null | undefined, now: Date): boolean =>
  Boolean(expirationDate) && toDayKey(expirationDate!) < toDayKey(now);
