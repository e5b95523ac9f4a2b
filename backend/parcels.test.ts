import area from '@turf/area';
import { polygon } from '@turf/helpers';
import { expect, test } from 'vitest';
import { parcelsOfTile, pickParcels } from './parcels';

test('a tile holds the parcels around its place on the map', () => {
  const [column, row] = [16047, 20362]; // 40° north, 3.7° west
  const parcels = pickParcels(column, row);
  const corners = parcels.flatMap(({ geometry }) => geometry[0]);
  expect(Math.min(...corners.map(({ x }) => x))).toBeLessThan(-3.7);
  expect(Math.max(...corners.map(({ x }) => x))).toBeGreaterThan(-3.7);
  expect(Math.min(...corners.map(({ y }) => y))).toBeLessThan(40);
  expect(Math.max(...corners.map(({ y }) => y))).toBeGreaterThan(40);
  expect(new Set(parcels.map(({ registrationNumber }) => registrationNumber)).size).toBe(parcels.length);
});

test('the surface of a parcel is that of its outline on the globe, without its pond', () => {
  const { features } = parcelsOfTile(16047, 20362)!;
  const holes = features.filter(({ geometry }) => geometry.coordinates.length > 1);
  expect(holes).toHaveLength(1);
  pickParcels(16047, 20362).forEach(({ geometry, spanishSpec }, index) => {
    if (features[index] === holes[0]) return;
    const measured = area(polygon(geometry.map((ring) => ring.map(({ x, y }) => [x, y]))));
    expect(spanishSpec.surfaceArea! / measured).toBeCloseTo(1, 2);
  });
});

test('where the registry holds nothing it answers null', () => {
  expect(parcelsOfTile(0, 0)).toBeNull();
});
