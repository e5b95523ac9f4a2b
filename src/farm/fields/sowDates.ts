import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { dateToApiFormat, dayFromApiFormat, dayToApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';

const HAS_ZONE = /T.*(Z|[+-]\d\d:?\d\d)$/i;

/** The moment that the server means: a text without a zone is UTC, also a plain day. */
const readMoment = (text: string): Date => new Date(HAS_ZONE.test(text) || !text.includes('T') ? text : `${text}Z`);

/**
 * The day on which a crop was planted, at local midnight: for texts and date pickers. Midnight UTC stands for a calendar
 * day, the same everywhere; any other time is a moment, which has its day where the reader is. Null when unreadable.
 */
export function readSowDay(sowDate: string | null | undefined): Date | null {
  if (!sowDate) return null;
  const moment = readMoment(sowDate);
  if (!isValid(moment)) return null;
  const isCalendarDay = moment.getTime() % 86_400_000 === 0;
  return dayFromApiFormat(isCalendarDay ? moment.toISOString() : dayToApiFormat(moment));
}

/** "15/03/2024", or nothing when there is no date */
export function formatSowDate(sowDate: string | null | undefined): string {
  const day = readSowDay(sowDate);
  return day ? format(day, DISPLAY_DATE_FORMAT) : '';
}

/** What the server takes: "2024-03-15T00:00:00Z" for the calendar day "2024-03-15", and a stored date as it was. */
export const sowDateToApi = (sowDate: string): string => `${dateToApiFormat(readMoment(sowDate))}Z`;
