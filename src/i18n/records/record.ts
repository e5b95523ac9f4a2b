import type { Locale } from 'date-fns';

/** Texts in named groups; a key joins the names with points. */
export type TextTree = { readonly [name: string]: string | TextTree };

/** All that one language needs. */
export type LocaleRecord = {
  /** Names of months and weekdays. Missing for English, which the date functions know by themselves. */
  dateLocale?: Locale;
  /** Names by ISO 3166-1 alpha-2 code. */
  countries: Record<string, string>;
  /** What it lacks is shown in English. */
  dictionary: TextTree;
};
