import { expect, test } from 'vitest';
import * as geometry from './geometry';

const square = (x: number, y: number, size: number) =>
  [
    [x, y],
    [x + size, y],
    [x + size, y + size],
    [x, y + size],
    [x, y],
  ].map(geometry.positionToPoints);

test('a region frames its points with a margin, a single point with the smallest span', () => {
  const region = geometry.getPointsRegion([
    { x: 10, y: 60 },
    { x: 11, y: 62 },
  ]);
  expect(region).toEqual({ latitude: 61, longitude: 10.5, latitudeDelta: 2.6, longitudeDelta: 1.3 });
  expect(geometry.getPointsRegion([{ x: 10, y: 60 }])).toMatchObject({ latitudeDelta: 0.001, longitudeDelta: 0.001 });
});

test('a region grows until a place beside it is in sight, and no further for one that is', () => {
  const region = { latitude: 60, longitude: 10, latitudeDelta: 2, longitudeDelta: 2 };
  expect(geometry.withPlace(region, { x: 10.9, y: 59.1 })).toBe(region);
  const grown = geometry.withPlace(region, { x: 13, y: 60 });
  expect([grown.longitude, grown.latitude, grown.latitudeDelta]).toEqual([11, 60, 2.6]);
  expect(grown.longitude + grown.longitudeDelta / 2).toBeGreaterThan(13);
});

test('a tap finds the first field under it, but none in its hole', () => {
  const orchard = { name: 'orchard', geometry: [square(10, 60, 0.01), square(10.004, 60.004, 0.002)] };
  const overlapping = { name: 'meadow', geometry: [square(10.007, 60, 0.01)] };
  const tap = (longitude: number, latitude: number) =>
    geometry.getFieldByCoords({ latitude, longitude }, [orchard, overlapping])?.name;
  expect([tap(10.001, 60.001), tap(10.005, 60.005), tap(10.008, 60.001), tap(10.012, 60.001)]).toEqual([
    'orchard',
    undefined,
    'orchard',
    'meadow',
  ]);
});

test('a label lies inside a bent field, where the middle of its box does not', () => {
  const bent = [
    [0, 0],
    [9, 0],
    [9, 1],
    [1, 1],
    [1, 9],
    [0, 9],
    [0, 0],
  ].map(geometry.positionToPoints);
  const center = geometry.getFieldCenter({ geometry: [bent] });
  expect(geometry.getFieldByCoords(center, [{ geometry: [bent] }])).toBeDefined();
});

test('areas are in square metres', () => {
  expect(geometry.getCircleArea(10)).toBeCloseTo(314.159, 3);
  const ring = square(10, 60, 0.001).map(geometry.pointToPosition);
  expect(geometry.getPolygonArea(ring) / 6190).toBeCloseTo(1, 1);
});
