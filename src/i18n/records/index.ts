import type { AppLocale } from '../locales';
import { en } from './en';
import type { LocaleRecord } from './record';

/** English is always there: it fills the gaps of the others. The rest is fetched when a person needs it. */
const loaders: Record<AppLocale, () => LocaleRecord | Promise<LocaleRecord>> = {
  en: () => en,
  de: async () => (await import('./de')).de,
  nl: async () => (await import('./nl')).nl,
  es: async () => (await import('./es')).es,
  nb: async () => (await import('./nb')).nb,
  ru: async () => (await import('./ru')).ru,
  pl: async () => (await import('./pl')).pl,
  ro: async () => (await import('./ro')).ro,
  bg: async () => (await import('./bg')).bg,
  vi: async () => (await import('./vi')).vi,
  fr: async () => (await import('./fr')).fr,
  it: async () => (await import('./it')).it,
};

export const loadRecord = async (locale: AppLocale): Promise<LocaleRecord> => loaders[locale]();
