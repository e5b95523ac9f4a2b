import { expect, test } from 'vitest';
import { makeCategory, makeVariety } from '@/farm/fields/testing/makeField';
import { getRegionAround } from './map/region';
import { calcProfitChartHeight, getProfitScales, writeTick } from './profit/scales';
import { getCropRows } from './timeline/crops/rows';

test('crops of one day share a row, whatever the clock here says; only the first row of a season names it', () => {
  const sown = (name: string, sowDate: string | null, crop = 'Apple') =>
    makeVariety(name, { sowDate, varietyCategory: { ...makeCategory(crop), localizedName: crop, eppoCode: null } });
  const rows = getCropRows(
    [
      sown('Barley', '2023-01-01T00:00:00Z', 'Barley'),
      sown('Gala', '2024-04-03T00:00:00Z'),
      sown('Conference', '2024-04-03T00:00:00Z', 'Pear'),
      sown('Gala', '2024-04-03T00:00:00Z'),
      sown('Elstar', '2024-05-01T00:00:00Z'),
      sown('Unknown', null),
    ] as never,
    (day) => day.slice(0, 4),
  );
  expect(rows).toEqual([
    { id: '2024-05-01', categories: 'Apple', varieties: 'Elstar', season: '2024' },
    { id: '2024-04-03', categories: 'Apple , Pear', varieties: 'Gala + Conference', season: null },
    { id: '2023-01-01', categories: 'Barley', varieties: 'Barley', season: '2023' },
  ]);
});

test.each([
  [0, 200],
  [50, 500],
  [0, 72],
])('the field lies in the middle of what is free of the map: %d above, %d below', (top, bottom) => {
  const land = { latitude: 60, longitude: 11, latitudeDelta: 0.01, longitudeDelta: 0.01 };
  const view = { width: 400, height: 800, top, bottom };
  const region = getRegionAround(land, view);
  const toPoints = (latitude: number) =>
    ((region.latitude + region.latitudeDelta / 2 - latitude) / region.latitudeDelta) * view.height;
  expect(toPoints(land.latitude)).toBeCloseTo((top + view.height - bottom) / 2);
  expect(toPoints(60.005)).toBeGreaterThanOrEqual(top - 0.01);
  expect(toPoints(59.995)).toBeLessThanOrEqual(view.height - bottom + 0.01);
  expect(region.longitudeDelta).toBeGreaterThanOrEqual(0.01);
});

test.each([
  ['at the open stop', { isFull: false, safeTop: 0, hasData: true, alertCount: 0 }, 171],
  ['over the whole window', { isFull: true, safeTop: 24, hasData: true, alertCount: 0 }, 359],
  ['with a notice below', { isFull: false, safeTop: 0, hasData: true, alertCount: 1 }, 150],
])('height of the profit chart %s', (_, sheet, height) =>
  expect(calcProfitChartHeight({ screenHeight: 800, ...sheet })).toBe(height),
);

test('large amounts are short on the axis', () => {
  expect([0, 750, 1500, -3000, 2_000_000].map(writeTick)).toEqual(['0', '750', '1.5k', '-3k', '2kk']);
});

test('where nothing is drawn, each mark of the axis is another one', () => {
  const { y } = getProfitScales([], { revenue: false, cost: false, profit: false }, { width: 300, height: 100 });
  expect(y.ticks(7).map(writeTick)).toEqual(['-0.4', '-0.2', '0', '0.2', '0.4']);
});
