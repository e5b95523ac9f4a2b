import { expect, test } from 'vitest';
import type * as Api from '@/core/graphql/api';
import { formatProductUnit, getAmountPerArea, getScale, getVolumePrecision } from './compliance';
import { getFieldCost } from './cost';
import { getMonths, getProfitDays } from './profit';
import { getHoursSeasons, getYieldSeasons } from './seasons';

// ---------------------------------------------------------------- cost

type Spent = [amount: number, currency: string][];

function makeCosts(
  hours: [Spent, Spent],
  products: [Spent, Spent],
  areaSize = 10_000,
): Api.GetAggregatedFieldCostQuery {
  const list = (spent: Spent) => spent.map(([totalCost, currency]) => ({ totalCost, areaSize, currency, month: null }));
  const labour = (spent: Spent) => ({ missingPricePerHour: false, workLogsCosts: list(spent) });
  const used = (spent: Spent) => ({ missingProductPrice: false, productsCosts: list(spent) });
  return {
    currentSeasonHours: labour(hours[0]),
    previousSeasonHours: labour(hours[1]),
    currentSeasonProducts: used(products[0]),
    previousSeasonProducts: used(products[1]),
  };
}

const NOK = (...amounts: number[]): Spent => amounts.map((amount) => [amount, 'NOK']);

test.each([
  [
    'a field of 1.6 ha',
    makeCosts([NOK(2000), []], [NOK(840), []], 16_000),
    { total: 2840, totalPerArea: 1775, currency: 'NOK', hasData: true, hours: [2000, 0], productsPerArea: [525, 0] },
  ],
  [
    'its neighbour of 0.4 ha',
    makeCosts([NOK(500), NOK(30.4, 30.4)], [NOK(210), []], 4000),
    { total: 710, totalPerArea: 1775, hours: [500, 61] },
  ],
  [
    'what was paid in another currency than the first is left out',
    makeCosts([[[100, 'EUR']], []], [NOK(999), [[7, 'EUR']]]),
    { total: 100, currency: 'EUR', products: [0, 7], hasOtherCurrency: true },
  ],
  [
    'a field without an area',
    makeCosts([NOK(50), []], [[], []], 0),
    { total: 50, totalPerArea: 0, hoursPerArea: [0, 0] },
  ],
  ['nothing was spent', makeCosts([NOK(0), []], [[], []]), { total: 0, hasData: false, hasOtherCurrency: false }],
  ['nobody has entered anything', makeCosts([[], []], [[], []]), { currency: 'SEK', hasData: false }],
])('cost of two seasons: %s', (_, answer, expected) => {
  expect(getFieldCost(answer, { isImperialUnitSystem: false, currency: 'SEK' })).toMatchObject(expected);
});

test('farms that measure in acres read their cost for an acre', () => {
  const answer = makeCosts([NOK(1000), []], [[], []], 4046.86);
  expect(getFieldCost(answer, { isImperialUnitSystem: true, currency: null }).totalPerArea).toBe(1000);
});

// ---------------------------------------------------------------- profit

test('the profit runs through the season, in the currency of the first sale', () => {
  const months = ['2024-11-01', '2024-12-01', '2025-01-01'];
  const answer = {
    sales: [
      { totalRevenue: 7200, currency: 'NOK', month: '2025-01-01' },
      { totalRevenue: 50, currency: 'EUR', month: '2024-11-01' },
    ],
    workLogs: {
      missingPricePerHour: false,
      workLogsCosts: [{ totalCost: 2000, currency: 'NOK', month: '2024-11-01' }],
    },
    products: {
      missingProductPrice: false,
      productsCosts: [
        { totalCost: 840, currency: 'NOK', month: '2024-11-01' },
        { totalCost: 10, currency: 'NOK', month: '2023-11-01' },
      ],
    },
  };
  expect(getMonths(answer, months, 'SEK')).toEqual({
    currency: 'NOK',
    hasOtherCurrency: true,
    totals: { revenue: 7200, cost: 2840, profit: 4360 },
    months: [
      { month: '2024-11-01', revenue: 0, cost: 2840, profit: -2840 },
      { month: '2024-12-01', revenue: 0, cost: 0, profit: -2840 },
      { month: '2025-01-01', revenue: 7200, cost: 0, profit: 4360 },
    ],
  });
  const nothing = { sales: [], workLogs: { ...answer.workLogs, workLogsCosts: [] }, products: { ...answer.products, productsCosts: [] } }; // prettier-ignore
  expect(getMonths(nothing, months, 'SEK')).toMatchObject({ currency: 'SEK', months: [], totals: { profit: 0 } });
});

test('a season lasts a year, and its last day is not the first of the next', () => {
  expect(getProfitDays(['2023-07-01'])).toEqual({ dateFrom: '2023-07-01', dateTo: '2024-06-30' });
});

// ---------------------------------------------------------------- yield and hours

test('seasons are compared with the best one; one of nothing has no bar, and no broken one', () => {
  const season = (totalAmount: number, ...amounts: number[]) => ({
    totalAmount,
    areaSize: 10_000,
    firstHarvestDate: '2024-08-01',
    varieties: amounts.map((amount) => ({ name: 'Gala', amount })),
  });
  const ratios = (...seasons: ReturnType<typeof season>[]) =>
    getYieldSeasons(seasons).map(({ ratio, parts }) => [ratio, ...parts.map((part) => part.ratio)]);
  expect(ratios(season(500, 400, 100), season(1000))).toEqual([[0.5, 0.8, 0.2], [1]]);
  expect(ratios(season(0, 0))).toEqual([[0, 0]]);
});

test('hours under the names of several languages are one kind of work, and less than half an hour is none', () => {
  const hours = (firstWorkLogDate: string, ...work: [string, number][]) => ({
    firstWorkLogDate,
    areaSize: 10_000,
    totalAmount: work.reduce((sum, [, amount]) => sum + amount, 0),
    hoursPerWorkType: work.map(([workType, amount]) => ({ workType, amount })),
  });
  const seasons = getHoursSeasons([
    hours('2022-05-01', ['Other', 0.3]),
    hours('2023-05-01', ['Other', 4]),
    hours('2024-05-01', ['Sprøyte', 2], ['Pruning', 5], ['Spray', 1], ['Other', 0.4]),
  ]);
  expect(
    seasons.map(({ firstDay, parts }) => [firstDay, ...parts.map(({ name, amount }) => `${name} ${amount}`)]),
  ).toEqual([
    ['2024-05-01', 'Pruning 5', 'Spray 3'],
    ['2023-05-01', 'Other 4'],
  ]);
});

// ---------------------------------------------------------------- compliance

test.each([
  [
    [37, 4],
    [0, 10, 20, 30, 40, 50],
  ],
  [[120], [0, 50, 100, 150, 200, 250]],
  [[0.37], [0, 0.1, 0.2, 0.3, 0.4, 0.5]],
  [[5], [0, 1, 2, 3, 4, 5]],
  [[0.0075], [0, 0.002, 0.004, 0.006, 0.008, 0.01]],
  [[0], [0, 0.2, 0.4, 0.6, 0.8, 1]],
  [[], [0, 0.2, 0.4, 0.6, 0.8, 1]],
])('%j are measured on a scale of %j', (amounts, scale) => expect(getScale(amounts)).toEqual(scale));

test.each([
  [0.14, 0.28, 2],
  [12.5, 20, 1],
  [0.0754, 0.1, 3],
  [5, 21.412, 2],
  [3, null, 1],
])('volumes of %d and %d are told apart', (used, most, precision) =>
  expect(getVolumePrecision(used, most)).toBe(precision),
);

test('half a pound of a substance on each acre is read so, and not as its kilograms for a hectare', () => {
  const usedAmount = (0.5 * 0.453592) / 0.4046856;
  expect(getAmountPerArea({ usedAmount }, true)).toBeCloseTo(0.5, 10);
  expect(getAmountPerArea({ usedAmount }, false)).toBe(usedAmount);
});

test('units of labels are written as people know them', () => {
  expect(['LITER_PER_HECTARE', 'POUND_PER_ACRE', 'PIECES_PER_HECTARE', null].map(formatProductUnit)).toEqual([
    'L/ha',
    'lb/ac',
    'pieces/per/hectare',
    '',
  ]);
});
