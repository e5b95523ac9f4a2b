import { inputToNumber } from '@/lib/numbers';

const DECIMAL = /^\+?(\d+[.,]?\d*|[.,]\d+)(e[+-]?\d+)?$/i;
const WHOLE = /^\d+$/;

/**
 * Whether a typed text is a number from its first to its last character. Read by its beginning alone, "1 000" would
 * make a dose of 1.
 */
export const isDecimalText = (text: string): boolean => DECIMAL.test(text.trim());

export const isWholeText = (text: string): boolean => WHOLE.test(text.trim());

/** The number as its field shows it: never rounded, and 0 is a number too */
export const numberToText = (value: number | null | undefined): string | undefined =>
  value === null || value === undefined ? undefined : String(value);

export const textToDecimal = (text: string | undefined): number | undefined => (text ? inputToNumber(text) : undefined);

/** The digits that a text begins with; null when there are none */
export function textToWhole(text: string | undefined): number | null | undefined {
  if (!text) return undefined;
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? null : number;
}
