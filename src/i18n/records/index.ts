import type { AppLocale } from '../locales';
import { en } from './en';
import { type LocaleParts, type LocaleRecord, makeRecord } from './record';

/** English is always there: it fills the gaps of the others. Their files hold data alone, so they need no other file. */
const loaders: Record<Exclude<AppLocale, 'en'>, () => Promise<LocaleParts>> = {
  de: () => import('./de'),
  nl: () => import('./nl'),
  es: () => import('./es'),
  nb: () => import('./nb'),
  ru: () => import('./ru'),
  pl: () => import('./pl'),
  ro: () => import('./ro'),
  bg: () => import('./bg'),
  vi: () => import('./vi'),
  fr: () => import('./fr'),
  it: () => import('./it'),
};

/** Fetched when a person needs it */
export const loadRecord = async (locale: AppLocale): Promise<LocaleRecord> =>
  locale === 'en' ? en : makeRecord(await loaders[locale]());
