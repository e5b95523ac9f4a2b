import type { FormatDistanceOptions } from 'date-fns';
// One by one: the package as a whole would weigh more than the English dictionary.
import { format } from 'date-fns/format';
import { formatDistance } from 'date-fns/formatDistance';
import { isValid } from 'date-fns/isValid';
import { groupDigits, roundTo } from '@/lib/numbers';
import type { AppLocale } from './locales';
import { lookUp, type TextValues } from './lookUp';
import type { LocaleRecord } from './records/record';
import type { TextKey } from './textKeys';

/** A key that may be missing, such as the name of an ingredient, needs a text to show in its place. */
export type Translate = {
  (key: string, values: TextValues & { defaultValue: string }): string;
  (key: TextKey, values?: TextValues): string;
};

type NumberOptions = {
  /** Decimal places. */
  precision: number;
  strip_insignificant_zeros?: boolean;
};

export type AppIntl = {
  t: Translate;
  currentLocale: AppLocale;
  /** An invalid date gives an empty text. */
  format: (date: Date | number, pattern: string) => string;
  /** How far the date lies from the base date, in words. */
  formatDistance: (date: Date | number, baseDate: Date | number, options?: FormatDistanceOptions) => string;
  toNumber: (value: number, options: NumberOptions) => string;
};

function toNumber(value: number, options: NumberOptions): string {
  const { precision, strip_insignificant_zeros: strip } = options;
  const number = roundTo(value, precision);
  return groupDigits(strip ? String(number) : number.toFixed(precision));
}

/** Made anew for each locale, so that whatever was drawn with the old functions is drawn again. */
export function makeIntl(currentLocale: AppLocale, record: LocaleRecord): AppIntl {
  const locale = record.dateLocale;
  return {
    t: (key: string, values?: TextValues) => lookUp(record, key, values),
    currentLocale,
    format: (date, pattern) => (isValid(date) ? format(date, pattern, { locale }) : ''),
    formatDistance: (date, baseDate, options) => formatDistance(date, baseDate, { ...options, locale }),
    toNumber,
  };
}
