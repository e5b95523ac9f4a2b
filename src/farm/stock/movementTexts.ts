import { format } from 'date-fns/format';
import { dateFromApiFormat } from '@/lib/dates';
import { roundTo } from '@/lib/numbers';

/** "12.5" for 12.500001 */
export const toRoundedText = (value: number | null | undefined): string => String(roundTo(value ?? 0, 2));

/** "Mar 5", the same in every language */
export const formatMovementDate = (date: string, pattern: string): string => format(dateFromApiFormat(date), pattern);
