/** Every typed number goes through here: a comma or a point, and 0 for what is no number. */
export function inputToNumber(value: string | number | null | undefined): number {
  if (value === null || value === undefined) return 0;
  const number = Number.parseFloat(String(value).replace(',', '.').trim());
  return Number.isFinite(number) ? number : 0;
}

export const inputToNumberWithPrecisionTwo = (value: string | number | null | undefined): number =>
  Math.round(inputToNumber(value) * 100) / 100;

/** Rounds the stored value itself: 2.675 lies just below, so it gives 2.67. Never gives minus zero. */
export const roundTo = (value: number, precision: number): number => Number(value.toFixed(precision)) || 0;

/** The text put back into an input field: at most two decimals, no trailing zeros, always a point. */
export const numberToInput = (value: number): string => String(roundTo(value, 2));

/** "1 234.5": groups of three digits, the decimal mark is always a point. */
export function separateNumber(value: number, delimiter: string, precision = 3): string {
  const [whole, fraction] = String(roundTo(value, precision)).split('.');
  const grouped = whole.replace(/(\d)(?=(\d{3})+$)/g, (digit) => digit + delimiter);
  return fraction ? `${grouped}.${fraction}` : grouped;
}

/** "07" for 7: whole numbers from 0 to 99. */
export const padNumber = (value: number): string => String(value).padStart(2, '0');
