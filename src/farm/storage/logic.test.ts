import { expect, test } from 'vitest';
import { getBatchAvailableVolume, getOfferedWaste, getPercentageInStorage, readWaste } from './logic';

const EMPTY = { totalVolume: 0, soldVolume: 0, wasteVolume: 0, totalPieces: 0, soldPieces: 0, wastePieces: 0 };
const weighed = (totalVolume: number, soldVolume = 0, wasteVolume = 0) => ({
  ...EMPTY,
  totalVolume,
  soldVolume,
  wasteVolume,
});

test.each<[totalKg: number, isImperial: boolean, offered: string, sent: number]>([
  [12.5, false, '12.5', 12.5],
  [12.3456, false, '12.346', 12.3456], // a little more than there is
  [12.3454, false, '12.345', 12.3454], // and no remainder that can't be written off
  [45.3592, true, '100', 45.3592],
  [18.14368, true, '40', 18.14368],
  [1, true, '2.205', 1],
])('all of %s kg (pounds: %s) is offered as %s, and can be written off', (total, isImperial, offered, sent) => {
  expect(getOfferedWaste(weighed(total), isImperial)).toBe(offered);
  expect(readWaste(offered, weighed(total), isImperial)).toBe(sent);
});

test.each<[typed: string, isImperial: boolean, kilograms: number | null]>([
  ['1,5', false, 1.5],
  ['10', true, 4.53592],
  ['45.3597', false, 45.3592],
  ['45.3599', false, null],
  ['100.01', true, null],
  ['0', false, null],
  ['-2', false, null],
  ['', false, null],
  ['a few', false, null],
])('"%s" of 45.3592 kg (pounds: %s) sends %s', (typed, isImperial, kilograms) => {
  expect(readWaste(typed, weighed(45.3592), isImperial)).toBe(kilograms);
});

test('less than half a gram is nothing left', () => {
  expect(getBatchAvailableVolume(weighed(10, 9.9998))).toBe(0);
  expect(getBatchAvailableVolume(weighed(0.3, 0.1, 0.1))).toBe(0.1);
  expect(getBatchAvailableVolume(weighed(10, 8, 3))).toBe(0);
});

test.each([
  [weighed(8, 1, 1), 75],
  [weighed(10, 8, 3), -10],
  [{ ...EMPTY, totalPieces: 480, soldPieces: 120 }, 75],
  [EMPTY, 0],
])('%j has %s% in storage', (batch, percentage) => {
  expect(getPercentageInStorage(batch)).toBe(percentage);
});
