import { format } from 'date-fns/format';
import { dateFromApiFormat } from '@/lib/dates';
import { separateNumber } from '@/lib/numbers';

/** "1 612.5" for 1612.500001 */
export const toRoundedText = (value: number | null | undefined): string => separateNumber(value ?? 0, 2);

/** "Mar 5", the same in every language */
export const formatMovementDate = (date: string, pattern: string): string => format(dateFromApiFormat(date), pattern);
