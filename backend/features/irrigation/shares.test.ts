import { expect, test } from 'vitest';
import { areaOf, readOutline } from '../../geometry';
import { toCoordinate, toRing, type Place } from '../../seed/land';
import { makeShareOf } from './shares';

const box = (west: number, south: number, width: number, height = width): Place[] => [
  [west, south],
  [west + width, south],
  [west + width, south + height],
  [west, south + height],
];
const land = (...rings: Place[][]) => readOutline({ polygon: rings.map(toRing) });
const round = (center: Place, radius: number) => readOutline({ circle: { center: toCoordinate(center), radius } });

/** Two hectares: 200 m by 100 m. */
const field = land(box(0, 0, 200, 100));
const radiusOf = (share: number) => Math.sqrt((share * areaOf(field)) / Math.PI);

test.each([
  ['all of it, made from its own outline', [field], field, 1],
  ['all of it and more', [land(box(-50, -50, 400))], field, 1],
  ['nothing of a field elsewhere', [land(box(500, 0, 100))], field, 0],
  ['the western half', [land(box(-100, 0, 200, 100))], field, 0.5],
  ['a circle inside, as large as it is: a quarter', [round([100, 50], radiusOf(1 / 4))], field, 0.25],
  ['half of a circle that reaches over the border', [round([100, 0], radiusOf(1 / 4))], field, 0.125],
  ['a round field in a circle twice as large', [round([0, 0], 100)], round([0, 0], 50), 1],
  ['a round field with a circle half as large in it', [round([0, 0], 50)], round([0, 0], 50 * Math.SQRT2), 0.5],
  ['what lies around a hole of the zone', [land(box(0, 0, 200, 100), box(50, 0, 100, 50))], field, 0.75],
  ['only land: the field has a hole', [land(box(0, 0, 100))], land(box(0, 0, 200, 100), box(10, 10, 50)), 7500 / 17500],
  ['several areas', [land(box(0, 0, 20, 100)), land(box(100, 0, 40, 100))], field, 0.3],
  ['areas that overlap, once', [land(box(0, 0, 100)), land(box(50, 0, 100))], field, 0.75],
  ['no sliver along a shared border', [land(box(199, 0, 100))], field, 0],
  ['a hose along a hedge, however narrow', [land(box(20, 0, 2, 100))], field, 0.01],
  ['a bed that is narrow itself', [land(box(0, 0, 60))], land(box(59, 0, 2, 60)), 0.5],
])('a zone covers %s', (_, areas, of, share) => {
  expect(makeShareOf(areas)(of)).toBeCloseTo(share, 2.5);
});

test('a circle is as large as it is, not as the corners that draw it: records show two decimals', () => {
  const quarter = makeShareOf([round([100, 50], radiusOf(1 / 4))])(field);
  expect(quarter).toBeCloseTo(0.25, 5);
});

test('a tangle of outlines is refused before it keeps everybody waiting', () => {
  /** Each corner is joined to the one that lies almost opposite. */
  const star = (west: number): Place[] =>
    Array.from({ length: 51 }, (_, index) => {
      const turn = (index * 25 * 2 * Math.PI) / 51;
      return [west + 60 * Math.cos(turn), 50 + 60 * Math.sin(turn)];
    });
  const stars = Array.from({ length: 300 }, (_, index) => land(star(index / 2)));
  expect(() => makeShareOf(stars)(field)).toThrow('tangled');
  const spent = { effort: 0 }; // one field that lies in many zones
  expect(() => stars.map((one) => makeShareOf([one], spent)(field))).toThrow('tangled');
});

test('a zone may be made of all fields of a large farm, and be drawn around them', () => {
  const plots = Array.from({ length: 500 }, (_, index) =>
    land(box((index % 25) * 40, Math.floor(index / 25) * 40, 41)),
  );
  const ofPlots = makeShareOf(plots.slice(0, 250));
  const around = makeShareOf([round([500, 400], 700)]);
  expect(plots.map(ofPlots).filter((share) => share === 1)).toHaveLength(250);
  expect(plots.map(around).filter((share) => share === 1)).toHaveLength(500);
});
