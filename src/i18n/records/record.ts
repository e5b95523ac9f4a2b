import type { Locale } from 'date-fns';
import { type CountryNames, flatCountries } from '../countries';

/** Texts in named groups; a key joins the names with points. */
export type TextTree = { readonly [name: string]: string | TextTree };

/** What translators write: all texts of `dictionaries/en`, and those of `unlistedTexts.ts` by their keys. */
export type Translation = { dictionary: TextTree; unlisted: Record<string, string> };

/** All that one language needs. */
export type LocaleRecord = {
  /** Names of months and weekdays. Missing for English, which the date functions know by themselves. */
  dateLocale?: Locale;
  /** The dictionary, and below `countries` the names by ISO 3166-1 alpha-2 code. What is missing is shown in English. */
  texts: TextTree;
  unlisted?: Record<string, string>;
};

/** What the file of a language brings */
export type LocaleParts = {
  dateLocale: Locale;
  names: { countries: CountryNames };
  translation: Translation;
};

export const makeRecord = ({
  dateLocale,
  names: { countries },
  translation: { dictionary, unlisted },
}: LocaleParts): LocaleRecord => ({
  dateLocale,
  texts: { ...dictionary, countries: flatCountries(countries) },
  unlisted,
});
