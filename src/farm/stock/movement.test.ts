import { beforeEach, expect, test } from 'vitest';
import { InventoryMovementTypeEnum, ProductUnitEnum, StockUnit } from '@/core/schema/enums';
import type { Product } from '../products/data';
import { filtersToProductInventoryApiFilters } from './filter';
import {
  createDisposeInput,
  createPurchaseInput,
  createRecountInput,
  type EnteredMovement,
  useInventoryMovementStore,
} from './movement';
import { toRoundedText } from './movementTexts';

const { Purchase, Recount } = InventoryMovementTypeEnum;
const store = useInventoryMovementStore.getState;
const product = (name: string, unit?: ProductUnitEnum) =>
  ({ id: name, name, treatments: unit ? [{ unit }] : [] }) as unknown as Product;

beforeEach(() => store().resetStore());

test('a product that is chosen after another one has none of its numbers', () => {
  store().chooseProduct(Purchase, product('Copper', ProductUnitEnum.MilliliterPerHectare));
  expect(store().product).toMatchObject({ name: 'Copper', recommendedUnit: StockUnit.Liter });
  useInventoryMovementStore.setState({
    amount: '7',
    packageSize: '20',
    packageUnit: StockUnit.Pieces,
    currency: 'EUR',
  });
  store().chooseProduct(Recount, product('Sulfur'));
  const { date, recordKey: _, ...entered } = store();
  expect(JSON.parse(JSON.stringify(entered))).toEqual({
    movementType: Recount,
    product: { id: 'Sulfur', name: 'Sulfur' },
  });
  expect(Date.now() - Date.parse(date)).toBeLessThan(60_000);
});

test('whoever goes back and chooses the same again goes on with the same movement, until he begins another one', () => {
  const choose = () => {
    store().chooseType(Purchase);
    store().chooseProduct(Purchase, product('Copper'));
    return store();
  };
  const { recordKey } = choose();
  useInventoryMovementStore.setState({ packageSize: '20' });
  expect(choose()).toMatchObject({ recordKey, packageSize: '20' });
  store().chooseType(Recount);
  expect([choose().recordKey, store().packageSize]).toEqual([recordKey, undefined]);
  store().resetStore();
  expect(choose().recordKey).not.toBe(recordKey);
});

const date = '2026-03-05T10:00:00.000Z';
const bought = { date, packageUnit: StockUnit.Kilogram, currency: 'EUR', packageSize: '20', packagesNumber: '3' };

test.each<[Partial<EnteredMovement>, object | null]>([
  [
    { packageSize: '12,5', packagePrice: '40' },
    { packageSize: 12.5, packagePrice: 40, packagesNumber: 3 },
  ],
  [{}, { packagePrice: 0, comment: null, date }],
  [{ packageSize: '0,0' }, null],
  [{ packagesNumber: '' }, null],
  [{ packagePrice: '-1' }, null],
  [{ packageUnit: undefined }, null],
  [{ currency: undefined }, null],
])('a purchase with %j sends %j', (entered, input) => {
  const made = createPurchaseInput({ ...bought, ...entered });
  if (input) expect(made).toMatchObject(input);
  else expect(made).toBeNull();
});

test.each<[amount: string | undefined, counted: number | null, disposed: number | null]>([
  ['2,5', 2.5, 2.5],
  ['0', 0, null],
  ['-5', null, null],
  ['', null, null],
  [undefined, null, null],
])('the amount "%s" counts as %s, and is thrown away as %s', (amount, counted, disposed) => {
  const entered = { date, amount, packageUnit: StockUnit.Pound };
  expect(createRecountInput(entered)?.storeProductWeight ?? null).toBe(counted);
  expect(createDisposeInput(entered)?.productWeight ?? null).toBe(disposed);
});

test('the last day of a range counts, too', () => {
  const { dateFrom, dateTo, productName } = filtersToProductInventoryApiFilters({
    productName: 'copper',
    dateFrom: '2026-03-05',
    dateTo: '2026-03-05',
  });
  expect(new Date(dateFrom!)).toEqual(new Date(2026, 2, 5));
  expect(new Date(dateTo!)).toEqual(new Date(2026, 2, 5, 23, 59, 59));
  expect([productName, filtersToProductInventoryApiFilters({ dateTo: '2026-03-05' }).dateFrom]).toEqual([
    'copper',
    undefined,
  ]);
});

test('4 g of a stock in kilograms are not 0 kg, and what computers leave over is', () => {
  expect([0.004, -0.0123, 0.000001, 1612.500001].map(toRoundedText)).toEqual(['0.004', '-0.012', '0', '1 612.5']);
});
