import { expect, test } from 'vitest';
import type { Point } from '@/lib/geometry';
import {
  getGeometryInputFromField,
  getMapRegionZoomLevel,
  hasValidGeometry,
  isGeometriesEqual,
  isSupportedCircleRadius,
} from './geometry';
import { makeField } from './testing/makeField';

test('a circle is sent as a circle, though it has a ring, and a hole stays a hole', () => {
  const field = makeField();
  const [outline] = field.geometry;
  const hole = outline.slice(1);
  const withTypeNames = [outline, hole].map((ring) => ring.map((point) => ({ __typename: 'Coordinate', ...point })));
  expect(getGeometryInputFromField({ geometry: withTypeNames, geometryHint: null })).toEqual({
    polygon: [outline, hole],
    circle: null,
  });
  const geometryHint = { circleCenter: outline[0], circleRadius: 50 };
  expect(getGeometryInputFromField({ ...field, geometryHint })).toEqual({
    polygon: null,
    circle: { center: outline[0], radius: 50 },
  });
  expect([{ geometry: [] }, { geometry: null }, field].map(hasValidGeometry)).toEqual([false, false, true]);
});

test('outlines are equal wherever they start and whichever way they go', () => {
  const [a, b, c, d]: Point[] = [
    { x: 1, y: 1 },
    { x: 2, y: 1 },
    { x: 2, y: 2.00000004 },
    { x: 1, y: 2 },
  ];
  const isSame = (...ring: Point[]) => isGeometriesEqual([[a, b, c, d, a]], [ring]);
  expect(isSame(c, d, a, b, c)).toBe(true);
  expect(isSame(b, a, d, { x: 2, y: 2 }, b)).toBe(true);
  expect(isSame(a, c, b, d, a)).toBe(false);
  expect(isSame(a, b, c, a)).toBe(false);
});

test('limits and zoom', () => {
  expect([9.99, 10, 2000, 2000.01].map(isSupportedCircleRadius)).toEqual([false, true, true, false]);
  const region = { longitudeDelta: 360 / 2 ** 14.5 };
  expect([getMapRegionZoomLevel(region), getMapRegionZoomLevel(region, false)]).toEqual([15, 14.5]);
});
