import { expect, test } from 'vitest';
import { calculateCirclePosition, getDefaultCircleScheme } from './schema';

test('a hidden feature leaves its place in the circle empty', () => {
  const { elements } = getDefaultCircleScheme({ active: ['fields', 'hours'], hide: ['sales'] });
  expect(elements).toEqual([
    { type: 'jobs', active: false, center: false, degrees: -90 },
    { type: 'harvest', active: false, center: false, degrees: -18 },
    { type: 'hours', active: true, center: false, degrees: 126 },
    { type: 'notes', active: false, center: false, degrees: 198 },
    { type: 'fields', active: true, center: true, degrees: undefined },
  ]);
});

test.each([
  [-90, 64, -36],
  [54, 122.78, 144.9],
  [198, -31.11, 33.1],
])('a disc at %s degrees has its centre on the circle', (degrees, left, top) => {
  const place = calculateCirclePosition(degrees);
  expect(place.left).toBeCloseTo(left, 2);
  expect(place.top).toBeCloseTo(top, 2);
});
