import { expect, test } from 'vitest';
import { dateToApiFormat, getNoon } from '@/lib/dates';
import { formatJobDay, getCompletedDate, sumProduct, sumWater } from './logic';

const zone = (water: number | null, ...used: [productId: string, amount: number | null][]) =>
  ({
    consumption: {
      useFixedUnits: {
        water: water === null ? null : { amount: water },
        products: used.map(([id, amount]) => ({ product: { id }, amount, unit: 'KILOGRAM' })),
      },
    },
  }) as unknown as Parameters<typeof sumWater>[0][number];

test('the water of all zones, as far as it is known', () =>
  expect(sumWater([zone(250.5), zone(null), zone(300)]).toFixed(3)).toBe('550.500'));

test.each([
  ['in two zones', [zone(1, ['product', 2]), zone(1, ['product', 3], ['other', 9])], 5],
  ['under the name that it had: the copy of the job', [zone(1, ['copy', 2])], 2],
  ['that takes no part', [zone(1, ['other', 9])], 0],
  ['of which one zone doesn’t know its plants', [zone(1, ['product', 2]), zone(1, ['product', null])], null],
])('a product %s', (_, zones, amount) => {
  const treatment = { id: 'copy', originalProduct: { id: 'product' } } as Parameters<typeof sumProduct>[0];
  expect(sumProduct(treatment, zones).amount).toBe(amount);
});

test('noon is on its own day, also where the world is hours ahead', () => {
  expect(formatJobDay({ completedDate: dateToApiFormat(getNoon('2024-01-10')), dueDate: '2024-01-08' })).toBe(
    '10/01/2024',
  );
  expect(formatJobDay({ completedDate: null, dueDate: '2024-01-08' })).toBe('08/01/2024');
});

test.each([
  ['2024-05-10', '2024-05-10'],
  ['2024-05-31', '2024-05-15'],
  [null, '2024-05-15'],
])('planned for %s and ticked off on 15 May, it was done on %s', (dueDate, day) =>
  expect(getCompletedDate(dueDate, new Date(2024, 4, 15, 9))).toBe(dateToApiFormat(getNoon(day))),
);
