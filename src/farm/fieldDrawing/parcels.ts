import { lineString } from '@turf/helpers';
import simplify from '@turf/simplify';
import type * as Api from '@/core/graphql/api';
import type { Point, Rings } from '@/lib/geometry';
import { PARCEL_TILES_HOST } from '@/platform/settings';

/** The Spanish parcel registry serves its land-use enclosures in square tiles. */
export const PARCEL_TILE_ZOOM = 15;

/** Counted from the west and from the south */
export type Tile = { x: number; y: number; z: number };

const CODES = ['provincia', 'municipio', 'agregado', 'zona', 'poligono', 'parcela', 'recinto'] as const;
type Code = string | number;
type ParcelProperties = Record<(typeof CODES)[number] | 'uso_sigpac', Code> & { dn_surface: number };

/** In metres of the Mercator projection */
type Feature = {
  id: Code;
  properties: ParcelProperties;
  geometry: { coordinates: number[][][] };
};

type SpanishSpec = Api.FieldSpanishSpecInput;

/** An enclosure that can be picked as a field */
export type Parcel = {
  id: string;
  rings: Rings;
  /** Square metres, as the registry has them */
  surfaceArea: number;
  sigPacFieldId: string;
  spanishSpec: SpanishSpec;
};

export function convertLatLngToCoord(z: number, latitude: number, longitude: number): Tile {
  const tilesAround = 2 ** z;
  const east = longitude / 360 + 0.5;
  const north = (1 + Math.log(Math.tan((0.25 + latitude / 360) * Math.PI)) / Math.PI) / 2;
  return { x: Math.floor(east * tilesAround), y: Math.floor(north * tilesAround), z };
}

/** "28:79:0:0:12:34:1": how people name a parcel, and what becomes the field's registration number */
export const convertToSigPacFieldId = (properties: ParcelProperties): string =>
  CODES.map((code) => properties[code]).join(':');

function convertToSpanishSpec(properties: ParcelProperties, id: Code): SpanishSpec {
  return {
    provinceId: String(properties.provincia),
    municipalityId: String(properties.municipio),
    aggregateId: String(properties.agregado),
    zoneId: String(properties.zona),
    polygonId: String(properties.poligono),
    landPlotId: String(properties.parcela),
    enclosureId: String(properties.recinto),
    surfaceArea: properties.dn_surface,
    usoSigpac: String(properties.uso_sigpac),
    sigpacFieldId: String(id),
  };
}

const EARTH_RADIUS = 6_378_137;
const toDegrees = (radians: number) => (radians * 180) / Math.PI;
const fromMercator = ([x, y]: number[]): Point => ({
  x: toDegrees(x / EARTH_RADIUS),
  y: toDegrees(2 * Math.atan(Math.exp(y / EARTH_RADIUS)) - Math.PI / 2),
});

/** Corners that change an outline by less are left out. */
const TOLERANCE_METERS = 5;

/** A small enclosure would be left with fewer corners than an outline needs: it keeps them all. */
function simplifyRing(ring: number[][]): number[][] {
  const { geometry } = simplify(lineString(ring), { tolerance: TOLERANCE_METERS, highQuality: true });
  return geometry.coordinates.length < 4 ? ring : geometry.coordinates;
}

const isComplete = ({ id, properties }: Feature): boolean =>
  [id, properties.dn_surface, properties.uso_sigpac, ...CODES.map((code) => properties[code])].every(
    (value) => value !== null && value !== undefined,
  );

/** Enclosures that the registry doesn't fully describe can't become fields, and are left out. */
export const readParcels = (features: readonly Feature[]): Parcel[] =>
  features.filter(isComplete).map(({ id, properties, geometry }) => ({
    id: String(id),
    rings: geometry.coordinates.map((ring) => simplifyRing(ring).map(fromMercator)),
    surfaceArea: properties.dn_surface,
    sigPacFieldId: convertToSigPacFieldId(properties),
    spanishSpec: convertToSpanishSpec(properties, id),
  }));

/** The enclosures of one tile, or null where the registry holds none */
export async function getSigPacFieldsByCoords(x: number, y: number, signal?: AbortSignal): Promise<Parcel[] | null> {
  const address = `${PARCEL_TILES_HOST}/vectorsdg/vector/recinto@3857/${PARCEL_TILE_ZOOM}.${x}.${y}.geojson`;
  const headers = { 'Content-Type': 'application/json' };
  const answer = await fetch(address, { headers, credentials: 'omit', signal });
  const collection = (await answer.json()) as { features: Feature[] } | null;
  return collection && readParcels(collection.features);
}
