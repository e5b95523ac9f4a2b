import { expect, test } from 'vitest';
import type { StockUnit } from '../../schema/types';
import { reckon } from './ledger';
import type { StockMovementRecord } from './records';
import { convert } from './units';

const stock = { id: '1', unit: 'KILOGRAM' as StockUnit, currency: 'EUR', firstDay: '2026-03-01' };

type Moved = Pick<StockMovementRecord, 'type' | 'amount'> & Partial<StockMovementRecord>;

const buy = (number: number, size: number, price: number, currency = 'EUR'): Moved => ({
  type: 'PURCHASE',
  amount: number * size,
  packages: { number, size, price },
  currency,
});
const spend = (amount: number, unit: StockUnit = 'KILOGRAM'): Moved => ({ type: 'CONSUMPTION', amount, unit });
const dispose = (amount: number): Moved => ({ type: 'DISPOSE', amount });
const count = (amount: number): Moved => ({ type: 'RECOUNT', amount });

/** The change of amount and value that each movement made, and what is left. */
function run(...moved: Moved[]) {
  const entries = reckon(
    moved.map((movement, index) => ({
      id: String(index + 2),
      createdAt: '',
      farmId: '',
      productId: '',
      date: '',
      unit: 'KILOGRAM',
      stock,
      ...movement,
    })),
  );
  const { weight, cost } = entries.at(-1)!;
  return [...entries.map(({ weightChange, costChange }) => [weightChange, costChange]), [weight, cost]];
}

test.each<[what: string, moved: Moved[], ...changes: [amount: number, value: number][]]>([
  [
    'purchases at two prices count at their average',
    [buy(10, 20, 40), buy(5, 20, 70), spend(24), count(270)],
    [200, 400],
    [100, 350],
    [-24, -60],
    [-6, -15],
    [270, 675],
  ],
  [
    'a price corrected later',
    [buy(10, 20, 55), buy(5, 20, 70), spend(24), count(270)],
    [200, 550],
    [100, 350],
    [-24, -72],
    [-6, -18],
    [270, 810],
  ],
  [
    'a purchase deleted later leaves what was counted, at the price of the other',
    [buy(5, 20, 70), spend(24), count(270)],
    [100, 350],
    [-24, -84],
    [194, 679],
    [270, 945],
  ],
  [
    'what was used before it was bought costs what it was bought for',
    [buy(1, 10, 100), spend(12), dispose(3), buy(1, 4, 4), buy(1, 2, 400), count(50)],
    [10, 100],
    [-12, -102],
    [-3, -202],
    [4, 4],
    [2, 400],
    [49, 9800],
    [50, 10000],
  ],
  ['a count upwards from 0', [buy(1, 10, 30), dispose(10), count(4)], [10, 30], [-10, -30], [4, 12], [4, 12]],
  ['use of what has no purchase any more', [spend(3), count(2)], [-3, 0], [5, 0], [2, 0]],
  [
    'pounds used of a stock in kilograms',
    [buy(1, 50, 100), spend(10, 'POUND')],
    [50, 100],
    [-4.53592, -9.07184],
    [45.46408, 90.92816],
  ],
  [
    'a price in another currency adds its amount alone',
    [buy(1, 10, 30), buy(1, 10, 500, 'USD')],
    [10, 30],
    [10, 500],
    [20, 60],
  ],
  [
    'thirds have six decimals',
    [buy(3, 1, 3.333333333), spend(1 / 3)],
    [3, 10],
    [-0.333333, -1.11111],
    [2.666667, 8.88889],
  ],
])('%s', (_, moved, ...changes) => {
  expect(run(...moved)).toEqual(changes);
});

test.each<[number, StockUnit, StockUnit, number | null]>([
  [1500, 'GRAM', 'KILOGRAM', 1.5],
  [100, 'POUND', 'KILOGRAM', 45.3592],
  [8, 'OUNCE', 'POUND', 0.5],
  [2, 'US_GALLON', 'LITER', 7.57082],
  [1, 'US_GALLON', 'US_FLUID_OUNCE', 128],
  [2, 'IMPERIAL_GALLON', 'IMPERIAL_FLUID_OUNCE', 320],
  [3, 'LITER', 'KILOGRAM', 3],
  [2, 'CUBIC_METER', 'LITER', 2000],
  [5, 'PIECES', 'PIECES', 5],
  [5, 'PIECES', 'KILOGRAM', null],
  [5, 'LITER', 'PIECES', null],
])('%s %s in %s: %s', (amount, from, to, converted) => {
  expect(convert(amount, from, to)).toBe(converted);
});
