import { expect, test } from 'vitest';
import type { HarvestCountingUnitEnum } from '@/core/schema/enums';
import type { HarvestBox } from '../harvests/boxes/logic';
import { checkAmount, floorFloat, getAvailableAmount } from './amounts';

const stored = (totalVolume: number, soldVolume = 0, totalPieces = 0, soldPieces = 0) => ({
  totalVolume,
  soldVolume,
  wasteVolume: 0,
  totalPieces,
  soldPieces,
  wastePieces: 0,
});
const CRATE: HarvestBox = { name: 'Crate', size: 12, unit: 'KILOGRAM' };
const PUNNET: HarvestBox = { name: 'Punnet', size: 0.8, unit: 'KILOGRAM' };
const TRAY: HarvestBox = { name: 'Tray', size: 5, unit: 'POUND' };
const NONE: HarvestBox = { name: '', size: 0, unit: 'KILOGRAM' };

const counting = (countingUnit: HarvestCountingUnitEnum | undefined, box = NONE, isImperialUnitSystem = false) => ({
  countingUnit,
  box,
  isImperialUnitSystem,
});
const inKilograms = counting('WEIGHT');
const inPounds = counting('WEIGHT', NONE, true);

test.each([
  [2.3459, 3, 2.345],
  [-2.3451, 3, -2.346],
  [1.25, 1, 1.2],
  [-1.21, 1, -1.3],
  [4 - 3.6, 3, 0.4],
  [4.8 / 0.8, 0, 6],
])('%s with %s decimals is rounded down to %s', (value, precision, floored) => {
  expect(floorFloat(value, precision)).toBe(floored);
});

test.each([
  ['what is left, to the gram', inKilograms, [stored(10, 7.6544), stored(4, 3.6)], 2.745],
  ['without a unit it is weighed', counting(undefined), [stored(10, 8)], 2],
  ['pounds', inPounds, [stored(45.3592)], 100],
  ['pounds of a batch in kilograms', inPounds, [stored(63)], 138.891],
  ['whole crates of all together', counting('BOXES', CRATE), [stored(20), stored(17)], 3],
  ['six punnets of 800 grams', counting('BOXES', PUNNET), [stored(4.8)], 6],
  ['trays of 5 pounds out of kilograms', counting('BOXES', TRAY), [stored(10)], 4],
  ['no box yet', counting('BOXES'), [stored(10)], 0],
  ['pieces', counting('PIECES'), [stored(0, 0, 40, 15), stored(0, 0, 8, 9)], 25],
  ['nothing ticked', inKilograms, [], 0],
])('batches still hold: %s', (_, how, batches, amount) => {
  expect(getAvailableAmount(batches, how)).toBeCloseTo(amount, 9);
});

const TOO_MUCH = { problem: 'invalidAmount' };
const TOO_MUCH_OF_THEM = { problem: 'batchAmountWarning' };

test.each([
  ['all there is', 260, inKilograms, { stored: stored(260) }, { left: 0 }],
  ['half a gram more is the same', 260.0005, inKilograms, { stored: stored(260) }, { left: -0.0005 }],
  ['a gram more', 260.001, inKilograms, { stored: stored(260) }, TOO_MUCH],
  ['less than nothing', -1, inKilograms, { stored: stored(260) }, TOO_MUCH],
  ['63 kg in pounds', 63 / 0.453592, inPounds, { stored: stored(63), chosen: [stored(63)] }, { left: 0 }],
  [
    'more pounds than the ticked ones hold',
    139,
    inPounds,
    { stored: stored(99), chosen: [stored(63)] },
    TOO_MUCH_OF_THEM,
  ],
  ['trays of 5 pounds', 2, counting('BOXES', TRAY), { stored: stored(10) }, { left: 5.46408 }],
  ['one tray too many', 5, counting('BOXES', TRAY), { stored: stored(10) }, TOO_MUCH],
  ['boxes while there is none', 1, counting('BOXES'), { stored: stored(10), chosen: [stored(10)] }, TOO_MUCH_OF_THEM],
  ['pieces', 15, counting('PIECES'), { stored: stored(0, 0, 40, 15) }, { left: 10 }],
  ['one piece too many', 26, counting('PIECES'), { stored: stored(0, 0, 40, 15) }, TOO_MUCH],
  ['nobody knows what there is', 1e6, inKilograms, {}, {}],
])('the amount: %s', (_, amount, how, supply, expected) => {
  const { left, ...rest } = checkAmount(amount, how, { chosen: undefined, stored: undefined, ...supply });
  expect({ ...rest, ...(left !== undefined && { left: Number(left.toFixed(6)) || 0 }) }).toEqual(expected);
});
