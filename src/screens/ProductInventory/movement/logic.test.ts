import { expect, test } from 'vitest';
import { InventoryMovementTypeEnum, StockUnit } from '@/core/schema/enums';
import type { StockRecord } from '@/farm/stock/data';
import type { EnteredMovement } from '@/farm/stock/movement';
import { completeMovement, getForecast } from './logic';

const { Purchase, Recount, Dispose, Consumption } = InventoryMovementTypeEnum;

const stockOf = (productWeight: number, plannedJobsProductWeight: number) =>
  ({ productWeight, plannedJobsProductWeight, productUnit: StockUnit.Pound, currency: 'USD' }) as StockRecord;
const date = new Date().toISOString();

test.each<[string, StockRecord | null, Partial<EnteredMovement>, figures: string]>([
  ['a purchase', stockOf(10, 4), { movementType: Purchase, packageSize: '2.5', packagesNumber: '2' }, '10 5 4 11'],
  [
    'half a package more',
    stockOf(270, 24),
    { movementType: Purchase, packageSize: '12,5', packagesNumber: '3' },
    '270 37.5 24 283.5',
  ],
  ['packages of 1.1', null, { movementType: Purchase, packageSize: '1.1', packagesNumber: '3' }, '0 3.3 0 3.3'],
  ['small packages', null, { movementType: Purchase, packageSize: '0.125', packagesNumber: '8' }, '0 1 0 1'],
  ['too little for the jobs', stockOf(-2.5, 3), { movementType: Purchase }, '-2.5! 0 3 -5.5!'],
  ['more than there is', stockOf(5, 1), { movementType: Dispose, amount: '7.567' }, '5 7.57! 1 -3.57!'],
  ['nothing thrown away', stockOf(5, 1), { movementType: Dispose, amount: '-3' }, '5 0 1 4'],
  ['nothing counted yet', stockOf(5, 1), { movementType: Recount, amount: '' }, '5 1 4'],
  ['nothing found', stockOf(5, 1), { movementType: Recount, amount: '0' }, '0 1 -1!'],
  ['use by a job', stockOf(5, 1), { movementType: Consumption }, ''],
])('the forecast of %s', (_, stock, entered, figures) => {
  const rows = getForecast({ date, ...entered }, stock);
  expect(rows.map(({ amount, isWarning }) => `${amount}${isWarning ? '!' : ''}`).join(' ')).toBe(figures);
});

const surroundings = {
  stock: null,
  units: [StockUnit.Kilogram, StockUnit.Liter],
  farmCurrency: null,
  countryCurrency: 'NOK',
};

test.each<[string, Partial<EnteredMovement>, object, unit: StockUnit, currency: string]>([
  ['the first unit and the money of the country', {}, {}, 'KILOGRAM', 'NOK'],
  ['euros where the country is unknown', {}, { countryCurrency: null }, 'KILOGRAM', 'EUR'],
  ['what was picked', { packageUnit: StockUnit.Liter, currency: 'SEK' }, {}, 'LITER', 'SEK'],
  [
    'the money of the farm, whatever was picked before it had one',
    { currency: 'SEK' },
    { farmCurrency: 'DKK' },
    'KILOGRAM',
    'DKK',
  ],
  [
    'those of the stock',
    { packageUnit: StockUnit.Liter },
    { stock: stockOf(1, 1), farmCurrency: 'DKK' },
    'POUND',
    'USD',
  ],
])('a movement has %s', (_, entered, more, packageUnit, currency) => {
  expect(completeMovement({ date, ...entered }, { ...surroundings, ...more })).toMatchObject({ packageUnit, currency });
});

test('the unit of the first use is proposed where the farm measures in it', () => {
  const product = (recommendedUnit: StockUnit) => ({
    date,
    product: { recommendedUnit } as EnteredMovement['product'],
  });
  const getUnit = (unit: StockUnit) => completeMovement(product(unit), surroundings).packageUnit;
  expect([getUnit(StockUnit.Liter), getUnit(StockUnit.Pound)]).toEqual(['LITER', 'KILOGRAM']);
});
