import { expect, test } from 'vitest';
import type { ConsumptionUnit } from '@/core/schema/enums';
import { countTanks, type JobConsumption, sumUp } from './sums';

type Entry = [amount: number | null, tank: number | null, unit: ConsumptionUnit];

const make = (water: Entry | null, ...products: Entry[]): JobConsumption => {
  const entry = ([amount, tank, unit]: Entry) => ({ amount, tank, lastTank: null, unit });
  const product = { id: 'p', name: 'Delan', createdAt: null, discriminator: null };
  return {
    useFixedUnits: {
      water: water && entry(water),
      products: products.map((one) => ({ product, varietyCategory: null, ...entry(one) })),
    },
  };
};

test.each<[string, JobConsumption | undefined, string]>([
  ['nothing is known yet', undefined, '0 LITER, 0 a tank'],
  [
    'kilograms count as litres',
    make([900, 300, 'LITER'], [1.2, 0.4, 'KILOGRAM']),
    '901.2 LITER, 300.4 a tank, 3 tanks',
  ],
  ['the last tank is not full', make([1000, 400, 'LITER'], [3, 1.2, 'KILOGRAM']), '1003 LITER, 401.2 a tank, 3 tanks'],
  ['less than one tank', make([150, 400, 'LITER']), '150 LITER, 400 a tank, 1 tanks'],
  [
    'fertilizer is weighed',
    make(null, [800, 300, 'KILOGRAM'], [400, 150, 'LITER']),
    '1200 KILOGRAM, 450 a tank, 3 tanks',
  ],
  ['slurry in cubic metres', make(null, [30, 10, 'CUBIC_METER']), '30000 LITER, 10000 a tank, 3 tanks'],
  [
    'what is counted fills no tank',
    make([500, 500, 'LITER'], [20_000, 20_000, 'PIECES']),
    '500 LITER, 500 a tank, 1 tanks',
  ],
  ['pieces alone', make(null, [20_000, null, 'PIECES']), '0 null, null a tank'],
  ['pieces before litres', make(null, [20_000, null, 'PIECES'], [2, 1, 'LITER']), '2 LITER, 1 a tank, 2 tanks'],
  ['no machine', make(null, [3, null, 'KILOGRAM'], [2, null, 'LITER']), '5 KILOGRAM, null a tank'],
  ['one product is not known', make([500, 250, 'LITER'], [null, null, 'LITER']), '500 LITER, 250 a tank, 2 tanks'],
])('all that goes into the tank: %s', (_, consumption, expected) => {
  const sums = sumUp(consumption);
  const tanks = countTanks(sums);
  expect(`${sums.amount} ${sums.unit}, ${sums.tank} a tank${tanks ? `, ${tanks} tanks` : ''}`).toBe(expected);
});
