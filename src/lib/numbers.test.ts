import { expect, test } from 'vitest';
import {
  dropZeros,
  getMeaningfulPrecision,
  inputToNumber,
  inputToNumberWithPrecisionTwo,
  numberToInput,
  readNumber,
  separateAmount,
  separateNumber,
  showDoubtful,
  showDecimalMark,
  writeInput,
  writeMoney,
} from './numbers';

test.each([
  ['1,5', 1.5],
  [' 7 ', 7],
  ['12abc', 0],
  ['1 2', 0],
  ['1.500', 1.5],
  ['17 800', 17800],
  ["1'234,5", 1234.5],
  ['1.234.567', 1234567],
  ['1.234,5', 1234.5],
  ['1.2.3', 0],
  ['abc', 0],
  ['', 0],
  [undefined, 0],
  [null, 0],
  ['1,000.5', 1000.5],
  ['1 000', 1000],
  [',5', 0.5],
  ['1e3', 1000],
  [3.5, 3.5],
  ['-', 0],
  ['Infinity', 0],
])('reads the typed text %j as %d', (text, number) => {
  expect(inputToNumber(text)).toBe(number);
});

test('leading zeros go, and 200 can be made of 100', () => {
  const type = (...texts: string[]) => texts.reduce((held, text) => dropZeros(text, held), '');
  expect([type('0042'), type('0'), type('100', '00', '200')]).toEqual(['42', '0', '200']);
});

test('where the app writes 1,5, a dose of "1,500" is one and a half on every device', () => {
  showDecimalMark(',');
  const inGerman = inputToNumber('1,500');
  showDecimalMark('.');
  expect([inGerman, inputToNumber('1,500')]).toEqual([1.5, 1500]);
});

test.each([
  ['1.500', '= 1,5'],
  ['1.000', '= 1'],
  ['1,500', undefined],
  ['1.5', undefined],
  ['0.125', undefined],
  ['1.234,5', undefined],
  ['1500', undefined],
])('where the app writes 1,5, %j is shown as it is read: %s', (text, shown) => {
  showDecimalMark(',', ',');
  const [decimal, whole] = [showDoubtful(text), showDoubtful(text, true)];
  showDecimalMark('.', '.');
  expect([decimal, whole]).toEqual([shown, undefined]);
});

test.each([
  ['a Mexican', ',', '.', '1,500', '= 1,5'],
  ['a Dane who reads English', '.', ',', '1.500', '= 1.5'],
  ['an American', '.', '.', '1,500', undefined],
] as const)('%s sees how his thousands are read', (_, shownMark, deviceMark, text, shown) => {
  showDecimalMark(shownMark, deviceMark);
  const doubtful = showDoubtful(text);
  showDecimalMark('.', '.');
  expect(doubtful).toBe(shown);
});

test.each([
  ['17 800', 17800],
  ['17.800', 17800],
  ['17,800', 17800],
  ['1.234,00', 1234],
  ['800', 800],
  ['7.5', undefined],
  ['0.125', undefined],
  ['', undefined],
])('plants: %j are %s', (text, number) => {
  expect(readNumber(text, true)).toBe(number);
});

test('rounds a typed amount to two decimals, halves upwards', () => {
  expect(['0.125', '-0.125', '1,2394', '2.675', '1.005'].map(inputToNumberWithPrecisionTwo)).toEqual([
    0.13, -0.12, 1.24, 2.68, 1,
  ]);
});

test('writes a number back into its field in the shortest form', () => {
  expect([2, 1.5, 1.234, 0.005, 1.005, -0.001].map(numberToInput)).toEqual(['2', '1.5', '1.23', '0.01', '1', '0']);
});

test.each([1.125, 0.333, 1234.5, 1000, 1.5e-7, -0.5, 0])('%d reads as it is in an input with a comma', (number) => {
  showDecimalMark(',');
  const text = writeInput(String(number), ',');
  const read = inputToNumber(text);
  showDecimalMark('.');
  expect([text.includes('.'), read]).toEqual([false, number]);
});

test('only the number of a form is written anew for its input', () => {
  const typed = ['', '1.', '.5', '1.500', '1,5', '1.234,5', 'abc', '-'];
  expect(typed.map((text) => writeInput(text, ','))).toEqual(typed);
});

test.each([
  [1234567.891, undefined, '1 234 567.891'],
  [1000, 0, '1 000'],
  [999, undefined, '999'],
  [-1234.5, 1, '-1 234.5'],
  [-123456, 0, '-123 456'],
  [0.0004, undefined, '0'],
])('groups %d', (value, precision, text) => {
  expect(separateNumber(value, precision)).toBe(text);
});

test.each([
  [6342.5, undefined, '6 342.50'],
  [6342, undefined, '6 342'],
  [0.125, 6, '0.125'],
  [1e6 + 0.004, undefined, '1 000 000'],
])('%d of money has two decimals or none', (value, precision, text) => {
  expect(writeMoney(value, precision)).toBe(text);
});

test.each([
  ['1,200', 1200, 1.2],
  ['12,500', 12500, 12.5],
  ['0,125', 0.125, 0.125],
  ['1,25', 1.25, 1.25],
  ['1.200', 1.2, 1.2],
])('%j is %d where devices write 1.5, and %d where they write 1,5', (text, withPoint, withComma) => {
  expect([readNumber(text, false, '.'), readNumber(text, false, ',')]).toEqual([withPoint, withComma]);
});

test('a small amount shows its first two digits', () => {
  expect([0.5, 0.05, 0.002, 1, 12.3].map(getMeaningfulPrecision)).toEqual([2, 3, 4, 1, 0]);
});

test('a small amount is not none', () => {
  const texts = [1612.500001, 0.125, 0.004, -0.0032, 0.0004, 0].map((amount) => separateAmount(amount));
  expect(texts).toEqual(['1 612.5', '0.13', '0.004', '-0.0032', '0.0004', '0']);
  expect([0.0968, 0.000001, -0.000001].map((amount) => separateAmount(amount, 3))).toEqual(['0.097', '0', '0']);
});
