import { expect, test } from 'vitest';
import { getMonths } from './profit';

test('a field whose fruit was only sold abroad still shows what it has cost at home', () => {
  const month = '2026-12-01';
  const answer = {
    sales: [{ totalRevenue: 8, currency: 'EUR', month }],
    workLogs: { missingPricePerHour: false, workLogsCosts: [{ totalCost: 500, currency: 'NOK', month }] },
    products: { missingProductPrice: false, productsCosts: [{ totalCost: 210, currency: 'NOK', month }] },
  };
  expect(getMonths(answer, [month], 'NOK')).toMatchObject({
    currency: 'NOK',
    totals: { revenue: 0, cost: 710, profit: -710 },
  });
  expect(getMonths({ ...answer, workLogs: { ...answer.workLogs, workLogsCosts: [] } }, [month], null).currency).toBe(
    'EUR',
  );
});

test('wages count on a new farm, where neither they nor the farm have a currency yet', () => {
  const month = '2026-12-01';
  const answer = {
    sales: [{ totalRevenue: 500, currency: 'EUR', month }],
    workLogs: { missingPricePerHour: false, workLogsCosts: [{ totalCost: 160, currency: null, month }] },
    products: { missingProductPrice: false, productsCosts: [] },
  };
  expect(getMonths(answer, [month], 'EUR').totals).toEqual({ revenue: 500, cost: 160, profit: 340 });
});
