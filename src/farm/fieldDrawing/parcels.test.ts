import { expect, test } from 'vitest';
import { parcelsOfTile } from '../../../backend/parcels';
import { convertLatLngToCoord, convertToSigPacFieldId, readParcels } from './parcels';

const properties = {
  provincia: 28,
  municipio: 79,
  agregado: 0,
  zona: 0,
  poligono: 12,
  parcela: 34,
  recinto: 1,
  dn_surface: 900,
  uso_sigpac: 'VI',
};
/** A square of so many metres with a corner in the middle of each side, a metre off the line */
const makeRing = (side: number) => [
  [0, 0],
  [side / 2, 1],
  [side, 0],
  [side - 1, side / 2],
  [side, side],
  [0, side],
  [0, 0],
];
const makeFeature = (side: number, more = {}) => ({
  id: 7,
  properties: { ...properties, ...more },
  geometry: { coordinates: [makeRing(side)] },
});

test('tiles are counted from the west and from the south', () => {
  expect(convertLatLngToCoord(15, 40, -3.7)).toEqual({ x: 16047, y: 20362, z: 15 });
});

test('a parcel has the name that people know it by, and the codes that the field keeps', () => {
  expect(convertToSigPacFieldId(properties)).toBe('28:79:0:0:12:34:1');
  const [parcel] = readParcels([makeFeature(100)]);
  expect(parcel).toMatchObject({ id: '7', surfaceArea: 900, sigPacFieldId: '28:79:0:0:12:34:1' });
  expect(parcel.spanishSpec).toMatchObject({ provinceId: '28', landPlotId: '34', usoSigpac: 'VI', sigpacFieldId: '7' });
});

test('outlines lose corners that nobody sees, but a small enclosure keeps its shape', () => {
  const [large, small] = readParcels([makeFeature(100), makeFeature(4)]);
  expect(large.rings[0]).toHaveLength(5);
  expect(small.rings[0]).toHaveLength(7);
});

test('an enclosure without all its codes is left out', () => {
  expect(readParcels([makeFeature(100, { recinto: undefined }), makeFeature(100)])).toHaveLength(1);
});

test('the parcels of a tile lie where the tile does', () => {
  const parcels = readParcels(parcelsOfTile(16047, 20362)!.features);
  const tiles = parcels.map(({ rings: [[corner]] }) => convertLatLngToCoord(15, corner.y, corner.x));
  expect(new Set(tiles.map(({ x, y }) => `${x} ${y}`))).toEqual(new Set(['16047 20362']));
});
