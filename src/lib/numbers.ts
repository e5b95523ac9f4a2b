const PLAIN = /^[+-]?(\d+[.,]?\d*|[.,]\d+)(e[+-]?\d+)?$/i;
/** Groups of three digits after one kind of mark; another mark may stand before the decimals. */
const GROUPED = /^[+-]?[1-9]\d{0,2}([\s'’.,])\d{3}(?:\1\d{3})*(?:([.,])\d*)?$/;

/** What the device types before decimals */
let deviceMark = (1.5).toLocaleString().charAt(1);
let shownMark = '.';

/** Who reads "1,5 kg" in the app writes it so, whatever his device is set to. */
const getMarkHere = () => (shownMark === ',' ? ',' : deviceMark);

/**
 * A number as people type it, or undefined for what is none from its first to its last character. A single comma or
 * point is the decimal mark: "1.500" litres are 1.5, or a dose would grow a thousandfold. But where both the app and the
 * device write 1.5 with a point, "1,500" are 1500 for everybody. And of what can't be but `whole`, such as plants, "1.500"
 * are 1500 anywhere, and 7.5 is none.
 */
export function readNumber(text: string, whole = false, decimalMarkHere = getMarkHere()): number | undefined {
  const typed = text.trim();
  const [, mark, decimalMark] = GROUPED.exec(typed) ?? [];
  const isSurelyGrouped = whole || !PLAIN.test(typed) || (mark === ',' && decimalMarkHere === '.');
  const isGrouped = mark && mark !== decimalMark && isSurelyGrouped;
  const plain = isGrouped ? typed.replaceAll(mark, '') : typed;
  const number = PLAIN.test(plain) ? Number(plain.replace(',', '.')) : Number.NaN;
  return Number.isFinite(number) && (!whole || Number.isInteger(number)) ? number : undefined;
}

/** Every typed number goes through here. What is no number gives 0; the field that it was typed into is marked. */
export const inputToNumber = (value: string | number | null | undefined, whole = false): number =>
  readNumber(String(value ?? ''), whole) ?? 0;

/** Whether an amount can be read from what somebody types; an empty text is none that is wrong. */
export const isAmountText = (text: string, whole = false): boolean =>
  text === '' || (readNumber(text, whole) ?? -1) >= 0;

/**
 * How a text is read that means another number to half of the growers: "= 1,5" for the "1.500" of somebody who writes a
 * comma before decimals, and may mean one and a half thousand. Nothing where the app and the device leave no doubt: in
 * Mexico the app writes 1,5 as in Spain, and "1,500" are a thousand more.
 */
export function showDoubtful(text: string, whole = false): string | undefined {
  const [, mark] = GROUPED.exec(text.trim()) ?? [];
  const isDecimal = mark === shownMark && mark === deviceMark;
  const isDoubtful = (mark === '.' || mark === ',') && !isDecimal && PLAIN.test(text.trim());
  const number = readNumber(text, whole) ?? 0;
  return isDoubtful && Math.abs(number) < 1000 ? `= ${separateNumber(number)}` : undefined;
}

export const inputToNumberWithPrecisionTwo = (value: string | number | null | undefined): number =>
  Math.round(inputToNumber(value) * 100) / 100;

/** Rounds the stored value itself: 2.675 lies just below, so it gives 2.67. Never gives minus zero. */
export const roundTo = (value: number, precision: number): number => Number(value.toFixed(precision)) || 0;

/** As many decimals as it takes to show two digits: 1.49 g for a tree are not 1 g. */
export const getMeaningfulPrecision = (value: number): number => Math.max(0, 1 - Math.floor(Math.log10(value)));

/** For `toNumber`: as much of a typed number as was typed */
export const ALL_DIGITS = { precision: 6, strip_insignificant_zeros: true };

/** The text put back into an input field: at most two decimals, no trailing zeros, always a point. */
export const numberToInput = (value: number): string => String(roundTo(value, 2));

/** A number that was put into an input, as its reader writes it. Any other text stays as it is. */
export const writeInput = (text: string, mark: '.' | ','): string =>
  String(Number(text)) === text ? text.replace('.', mark) : text;

/** What is typed as "0042" are 42 pieces. What gets shorter keeps its zeros: who makes 200 of 100 passes "00". */
export const dropZeros = (text: string, held: string): string =>
  text.length < held.length ? text : text.replace(/^0+(?=\d)/, '');

/** Where people write a comma, "2.125 kg" reads as two tonnes. */
export const showDecimalMark = (mark: '.' | ',', markOfKeys = deviceMark): void => {
  shownMark = mark;
  deviceMark = markOfKeys;
};

/**
 * "1 234.5" for "1234.5", and "1 234,5" where people write so: a comma or a point between the thousands is a decimal mark
 * to half of the growers.
 */
export function groupDigits(number: string): string {
  const [whole, ...fraction] = number.split('.');
  return [whole.replace(/\d(?=(\d{3})+$)/g, '$& '), ...fraction].join(shownMark);
}

/** With as many decimals as the number has, up to so many */
export const separateNumber = (value: number, precision = 3): string => groupDigits(String(roundTo(value, precision)));

/**
 * An amount of something: two decimals, and of less than a tenth its first two digits, or 4 g would be 0 kg. Beyond so many
 * decimals nobody weighs it.
 */
export function separateAmount(value: number, mostDecimals = 6): string {
  const size = Math.abs(value);
  return separateNumber(value, size > 0 && size < 0.1 ? Math.min(getMeaningfulPrecision(size), mostDecimals) : 2);
}

/** "6 342.50" and "6 342": money has two decimals or none. A price may have more, as "0.125" for a piece. */
export function writeMoney(value: number, precision = 2): string {
  const text = String(roundTo(value, precision));
  return groupDigits(/\.\d$/.test(text) ? `${text}0` : text);
}

/** "07" for 7: whole numbers from 0 to 99. */
export const padNumber = (value: number): string => String(value).padStart(2, '0');
