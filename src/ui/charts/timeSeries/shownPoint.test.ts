import { expect, test } from 'vitest';
import { getChartExtremes } from '../scales';
import { findShownPoint } from './shownPoint';

const points = [
  { x: '2024-05-03', y: 80 },
  { x: '2024-05-06', y: 81 },
  { x: '2024-05-09', y: 100 },
  { x: '2024-05-12', y: 5 },
];

test.each([
  ['2024-05-03', 80, false], // exactly 80 % of the highest still leaves room above it
  ['2024-05-06', 81, true],
  ['2024-05-10', undefined, true], // no value, but the line comes down from the highest
  ['2024-05-13', undefined, false],
  ['2024-05-01', undefined, false],
])('on %s the cursor shows %s', (day, y, isNearTop) => {
  expect(findShownPoint(points, day, getChartExtremes(points)!)).toEqual({ x: day, y, isNearTop });
});
