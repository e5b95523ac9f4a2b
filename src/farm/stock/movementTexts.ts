import { format } from 'date-fns/format';
import { dateFromApiFormat } from '@/lib/dates';
import { separateAmount, separateNumber } from '@/lib/numbers';

/** "1 612.5" for 1612.500001, and "0.004" for 4 g of a stock in kilograms */
export const toRoundedText = (value: number | null | undefined): string => separateAmount(value ?? 0, 3);

/** "0.125" for what was bought in bags of 125 g: a purchase reads as it was entered. */
export const toEnteredText = (value: number | null | undefined): string => separateNumber(value ?? 0, 6);

/** "Mar 5", the same in every language */
export const formatMovementDate = (date: string, pattern: string): string => format(dateFromApiFormat(date), pattern);
