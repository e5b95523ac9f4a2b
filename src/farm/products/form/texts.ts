import { inputToNumber, readNumber } from '@/lib/numbers';

/** Whether a typed text is an amount. */
export const isDecimalText = (text: string): boolean => (readNumber(text) ?? -1) >= 0;

export const isWholeText = (text: string): boolean => (readNumber(text, true) ?? -1) >= 0;

/** The number as its field shows it: never rounded, and 0 is a number too */
export const numberToText = (value: number | null | undefined): string | undefined =>
  value === null || value === undefined ? undefined : String(value);

export const textToDecimal = (text: string | undefined): number | undefined => (text ? inputToNumber(text) : undefined);

/** Null for what is no whole number */
export const textToWhole = (text: string | undefined): number | null | undefined =>
  text ? (readNumber(text, true) ?? null) : undefined;
