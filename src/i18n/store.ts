import { create } from 'zustand';
import { showDecimalMark } from '@/lib/numbers';
import { makeIntl, type AppIntl, type Translate } from './intl';
import { getDecimalMark as getMarkOfKeys, getDeviceLanguages } from './deviceLanguages';
import { DEFAULT_APP_LOCALE, findAppLocale, type AppLocale } from './locales';
import { loadRecord } from './records';
import { en } from './records/en';

const useIntlStore = create<{ intl: AppIntl }>(() => ({ intl: makeIntl(DEFAULT_APP_LOCALE, en) }));

/** Texts, dates and numbers in the current locale. */
export const useIntl = (): AppIntl => useIntlStore((state) => state.intl);

const getDecimalMark = (locale: AppLocale) => (locale === 'en' ? '.' : ',');

/** What stands before the decimals for readers of the current locale */
export const useDecimalMark = (): '.' | ',' => getDecimalMark(useIntl().currentLocale);

/**
 * For code outside screens: answers in the locale at the time of the call. A screen takes `t` from `useIntl`, or its
 * texts stay in the old language after a switch.
 */
export const t: Translate = (key: string, values?: object) =>
  useIntlStore.getState().intl.t(key as 'schema', values as undefined);

let { compare } = new Intl.Collator(DEFAULT_APP_LOCALE, { numeric: true });

/** Sorts names as readers of the app's language look them up, whatever the device speaks, and "Block 2" before "Block 10". */
export const compareNames = (a: string | null | undefined, b: string | null | undefined): number =>
  compare(a ?? '', b ?? '');

let wanted: AppLocale = DEFAULT_APP_LOCALE;

/** A language that cannot be fetched leaves the current one on screen. */
export async function switchLocale(locale: AppLocale): Promise<void> {
  wanted = locale;
  // At once: by an English mark, the "1,125" of a kept form would be more than a thousand.
  showDecimalMark(getDecimalMark(locale), getMarkOfKeys());
  const record = await loadRecord(locale).catch(() => null);
  const isCurrent = useIntlStore.getState().intl.currentLocale === locale;
  // While this language was being fetched, another may have been asked for.
  if (!record || wanted !== locale || isCurrent) return;
  ({ compare } = new Intl.Collator(locale, { numeric: true }));
  useIntlStore.setState({ intl: makeIntl(locale, record) });
  // A browser reads the page aloud in this language, and offers to translate it from there.
  globalThis.document?.documentElement.setAttribute('lang', locale);
}

/** The language of whoever has not chosen one */
export const getDeviceLocale = (): AppLocale => findAppLocale(getDeviceLanguages());

export const switchToDeviceLocale = (): Promise<void> => switchLocale(getDeviceLocale());

export const useLocaleUpdater = () => switchLocale;
