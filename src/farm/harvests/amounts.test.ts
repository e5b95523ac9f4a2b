import { expect, test } from 'vitest';
import { t } from '@/i18n';
import { showDecimalMark } from '@/lib/numbers';
import { type Counted, getHarvestAmount, getHarvestBox } from './amounts';
import type { Box } from './boxes/data';
import { sortHarvestBoxes, writeBox } from './boxes/logic';

const apple = { id: 'apple', localizedName: 'Apple' };
const box = (name: string | null, size: number, unit = 'kg', varietyCategory: object | null = null) =>
  ({ id: name ?? 'none', name, size, unit, varietyCategory }) as Box;
const boxes = [box('Crate', 12), box('Tray', 8, 'kg', apple), box('Bin', 20, 'lbs', apple)];

const inBoxes = (count: number | null, size: number | null, unit?: 'KILOGRAM' | 'POUND'): Counted => ({
  countingUnit: 'BOXES',
  boxData: { count, size, unit },
});
const weighed = (weight: number | null, unit?: 'POUND'): Counted => ({
  countingUnit: 'WEIGHT',
  weightData: { weight, unit },
});

test.each<[Counted, string, string | undefined]>([
  [{ countingUnit: 'PIECES', pieceData: { count: 2500 } }, '2500', undefined],
  [{ countingUnit: 'PIECES' }, '0', undefined],
  [weighed(2500), '2 500', 'kg'],
  [weighed(0.1 + 0.2), '0.3', 'kg'],
  [weighed(88, 'POUND'), '88', 'lbs'],
  [weighed(null), '0', 'kg'],
  [inBoxes(3, 12.5), '37.5', 'kg'],
  [inBoxes(8, 25, 'POUND'), '200', 'lbs'],
  // Its crop's first box: "Bin" comes before "Tray", whichever was made first.
  [{ ...inBoxes(4, null, 'KILOGRAM'), varietyCategory: apple }, '80', 'lbs'],
  [{ ...inBoxes(4, 0), varietyCategory: { id: 'pear' } }, '0', 'kg'],
  [inBoxes(4, null), '0', 'kg'],
])('%j is %s %s', (harvest, amount, unit) => {
  expect(getHarvestAmount(harvest, boxes)).toEqual(unit ? { amount, unit } : { amount });
});

test('a harvest keeps its own box, whatever the farm has by now', () => {
  const boxData = { name: 'Old crate', size: 11, unit: 'KILOGRAM', count: 3 } as const;
  expect(getHarvestBox({ boxData, varietyCategory: apple }, boxes)).toEqual({
    name: 'Old crate',
    size: 11,
    unit: 'KILOGRAM',
  });
});

test('boxes stand in the order of their characters, and are called after their crop where they have no name', () => {
  const names = [box('apple box', 1), box('Crate', 1), box(null, 1, 'kg', apple), box('', 1)].sort(sortHarvestBoxes);
  expect(names.map(({ name, varietyCategory }) => name || varietyCategory?.localizedName)).toEqual([
    undefined,
    'Apple',
    'Crate',
    'apple box',
  ]);
});

test('where people write 1,5, a box of "1.125 kg" would hold more than a tonne', () => {
  showDecimalMark(',');
  const text = writeBox({ name: 'Punnet', size: 1.125, unit: 'KILOGRAM' }, t);
  showDecimalMark('.');
  expect(text).toBe('Punnet (1,125 kg)');
});
