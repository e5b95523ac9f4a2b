import { expect, test } from 'vitest';
import { findTouchedGroup, getBarGroups, getBarScales, toValueLabel } from './barChart';

const bars = { width: 8, padding: 2, colors: ['red', 'blue'] };
const plot = { width: 300, height: 105 };
const costs = (...values: number[]) =>
  values.map((y, i) => ({ x: i < 2 ? 'Hours' : 'Products', z: i % 2 ? '2023' : '2024', y }));

test.each([
  ['nothing spent', costs(0, 0, 0, 0), ['0', '5k', '10k']],
  ['less than a thousand', costs(900, 300, 0, 0), ['0', '500', '1k']],
  ['two thousands and a half', costs(2500, 0, 0, 0), ['0', '1k', '2k', '3k']],
])('the axis of values with %s', (_, data, labels) => {
  expect(getBarScales(data, plot, bars).y.ticks(3).map(toValueLabel)).toEqual(labels);
});

test('a touch selects the group whose bars lie under it', () => {
  const data = costs(1200, 900, 300, -100);
  const scales = getBarScales(data, plot, bars);
  const groups = getBarGroups(data, scales);
  expect(groups.map(({ label, center, topValue }) => [label, center, topValue])).toEqual([
    ['Hours', 75, 1200],
    ['Products', 225, 300],
  ]);
  const touched = (x: number, value: number) => findTouchedGroup(groups, scales, { x, y: scales.y(value) })?.label;
  expect(touched(75, 1100)).toBe('Hours');
  expect(touched(225, 290)).toBe('Products');
  expect(touched(225, 310)).toBeUndefined(); // above the bars
  expect(touched(225, -10)).toBeUndefined(); // below the baseline
  // Two bars of 9 pixels, and 8 beside them.
  expect([touched(75 - 17, 100), touched(75 - 18, 100)]).toEqual(['Hours', undefined]);
});
