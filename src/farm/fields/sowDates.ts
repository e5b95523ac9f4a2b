import { format } from 'date-fns/format';
import { calendarDayFromApi, dateFromApiFormat, dateToApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';

/** "15/03/2024", or nothing when there is no date */
export function formatSowDate(sowDate: string | null | undefined): string {
  const day = calendarDayFromApi(sowDate);
  return day ? format(day, getDayFormat(DISPLAY_DATE_FORMAT)) : '';
}

/** What the server takes: "2024-03-15T00:00:00Z" for the calendar day "2024-03-15", and a stored date as it was. */
export const sowDateToApi = (sowDate: string): string => `${dateToApiFormat(dateFromApiFormat(sowDate))}Z`;
