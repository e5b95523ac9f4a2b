/*
 * Checks the geometry functions by themselves, without stores or a map. Near the equator a degree
 * of longitude is as long as one of latitude, so most expected values can be worked out in metres
 * on a square with sides of 100 m.
 */
import { expect, test } from 'vitest';
import type { Coords } from '@/lib/geometry';
import { roundTo } from '@/lib/numbers';
import * as geometry from './geometry';
import { DrawingStateEnum } from './modes';

const METER = 1 / 111_195; // degrees of latitude, and of longitude on the equator
/** Metres east and north of a place on the equator */
const at = (x: number, y: number): Coords => ({ longitude: roundTo(x * METER, 7), latitude: roundTo(y * METER, 7) });
const square = [at(0, 0), at(100, 0), at(100, 100), at(0, 100)];

test('a ring needs three corners and stays closed when its first one moves', () => {
  expect(geometry.makePolygon(square.slice(0, 2))).toBeNull();
  const triangle = geometry.makePolygon(square.slice(0, 3))!;
  expect(triangle).toEqual([square[0], square[1], square[2], square[0]]);
  const moved = at(-5, -5);
  expect(geometry.updatePolygon(triangle, 0, moved)).toEqual([moved, square[1], square[2], moved]);
  expect(geometry.updatePolygon(triangle, 2, moved)).toEqual([square[0], square[1], moved, square[0]]);
  // The update builds a new ring and leaves the old one untouched.
  expect(triangle[0]).toBe(square[0]);
  expect(geometry.updatePolygon(triangle, null, moved)).toBeNull();
});

test('however many corners there are, only a decision completes the drawing', () => {
  // Up to MANY_POINTS the count itself is the state, so the values of the enum have to match the
  // number of corners.
  const states = [0, 1, 2, 3, 7].map((count) => geometry.getDrawingStateFromPoints(Array(count).fill(square[0])));
  const { EMPTY, ONE_POINT, TWO_POINTS, MANY_POINTS } = DrawingStateEnum;
  expect(states).toEqual([EMPTY, ONE_POINT, TWO_POINTS, MANY_POINTS, MANY_POINTS]);
});

test('a tap on the crosshair places the centre of the map', () => {
  const mapDimensions = { width: 390, height: 600 }; // the crosshair, 48 wide, begins at 171
  const center = { ...at(0, 0), latitudeDelta: 1, longitudeDelta: 1 };
  const place = (x: number, size: typeof mapDimensions | null = mapDimensions) =>
    geometry.getNewPoint(at(9, 9), { x, y: 310 }, size, center);
  // The bounds are strict: 171 lies on the edge and counts as outside. Without the size of the map
  // there is no crosshair to hit.
  expect(place(171.5)).toEqual(at(0, 0));
  expect(place(171)).toEqual(at(9, 9));
  expect(place(195, null)).toEqual(at(9, 9));
});

// The square is passed without repeating its first corner; edge 3 runs from (0, 100) back to (0,
// 0).
test.each([
  ['beside the middle of an edge', at(40, -10), 0, at(40, 0)],
  ['beside the closing edge', at(8, 30), 3, at(0, 30)],
])('a tap %s adds a corner there', (_, tap, edge, corner) => {
  const found = geometry.findProjection(square, tap)!;
  expect(found.closestEdgeIndex).toBe(edge);
  expect(found.projectedPoint.longitude).toBeCloseTo(corner.longitude, 8);
  expect(found.projectedPoint.latitude).toBeCloseTo(corner.latitude, 8);
});

// The first is past the reach of 20 m. The others have two edges equally near: (10, 10) is 10 m
// from both, and at or outside a corner that corner is the nearest spot on both its edges.
test.each([
  ['25 m away', at(50, -25)],
  ['in the corner, as near to both edges', at(10, 10)],
  ['outside a corner', at(-3, -2)],
  ['on a corner', at(100, 100)],
])('a tap %s adds none', (_, tap) => {
  expect(geometry.findProjection(square, tap)).toBeNull();
});

test('two corners on one spot leave the other edges as they are', () => {
  // Edge 0 has no length, and 0 / 0 is NaN. It has to be taken as 0, or NaN would spread through
  // Math.min and no edge would be found.
  expect(geometry.findProjection([square[0], ...square], at(50, 5))?.closestEdgeIndex).toBe(1);
});

test('an outline crosses itself where two of its edges do, and not where they touch', () => {
  const [a, b, c, d] = square;
  const [middle] = geometry.findCrossings([a, c, b, d]); // before it is closed
  expect(middle.latitude).toBeCloseTo(at(50, 50).latitude, 7);
  expect(middle.longitude).toBeCloseTo(at(50, 50).longitude, 7);
  expect(geometry.findCrossings([a, b, d, c, a])).toHaveLength(1); // through its closing edge
  expect(geometry.findCrossings([a, b, c, d, a])).toEqual([]);
  expect(geometry.findCrossings([a, b, c, at(50, 0), d, a])).toEqual([]); // a corner on the first edge
});

test('the border of a circle can be met more easily the farther out the map is', () => {
  // At 18.4, for example: 2.1 * (1 + 1.1 * 0.6) = 3.486, rounded to 3.49.
  const zones = [21, 20, 19.5, 19, 18.4, 18, 17.3, 17, 16.6, 16, 15, 14].map(geometry.getPossibleMistakeZoneInMeters);
  expect(zones).toEqual([1, 1, 1.55, 2.1, 3.49, 4.41, 7.81, 9.26, 13.34, 19.45, 40.84, 85.77]);
  const isBorder = (distance: number, zoom: number) =>
    geometry.getIsUserPressOnCircleBorder(at(0, 0), 50, at(distance, 0), zoom);
  // These presses are 4, 5 and 19 m off the border; the reach is 4.41 m at zoom 18 and 19.45 m at
  // zoom 16.
  expect([isBorder(54, 18), isBorder(55, 18), isBorder(31, 16)]).toEqual([true, false, true]);
});

test('a radius has one decimal, and feet where the farm uses them', () => {
  expect(geometry.getCircleRadius(at(0, 0), at(0, 12.34))).toBe(12.3);
  expect([geometry.getRadiusToShow(100, true), geometry.getRadiusToShow(100, false)]).toEqual([328.1, 100]);
});
