import { parseISO } from 'date-fns/parseISO';
import { dateFromApiFormat, dayFromApiFormat, dayToApiFormat } from '@/lib/dates';

const DAY_KEY = /^\d{4}-\d{2}-\d{2}$/;
const ZONE = /(Z|[+-]\d{2}:?\d{2})$/;

/** Reads a day ("2024-05-03", at local midnight) or a moment; one without a zone is UTC, as the server sends it. */
export function parseDateText(text: string): Date {
  if (DAY_KEY.test(text)) return dayFromApiFormat(text);
  return ZONE.test(text) ? parseISO(text) : dateFromApiFormat(text);
}

/**
 * The local day of a date as "yyyy-MM-dd". All date pickers compare days by these texts, never by moments: a farm
 * created at noon and a range that ends on the same day belong together.
 */
export const toDayKey = (date: Date | string): string => {
  if (typeof date !== 'string') return dayToApiFormat(date);
  return DAY_KEY.test(date) ? date : dayToApiFormat(parseDateText(date));
};

export const isSameDay = (a: Date | string, b: Date | string): boolean => toDayKey(a) === toDayKey(b);

/** A range of one day is in order too. */
export const isRangeInOrder = (from: Date | string, to: Date | string): boolean => toDayKey(from) <= toDayKey(to);
