import type { CoordinateInput, FieldSpanishSpecInput } from './schema/types';

const EQUATOR = 40075016.686;
const EARTH_RADIUS = EQUATOR / (2 * Math.PI);
const TILES_AROUND = 2 ** 15;
/** Of a tile, in metres of the Mercator projection. */
const SIDE = EQUATOR / TILES_AROUND;

/** How a tile is divided: rows from south to north, each with its parcels from west to east, as shares of the side. */
const ROWS = [
  { height: 0.28, widths: [0.22, 0.17, 0.31, 0.3] },
  { height: 0.21, widths: [0.34, 0.2, 0.16, 0.3] },
  { height: 0.3, widths: [0.18, 0.27, 0.24, 0.31] },
  { height: 0.21, widths: [0.4, 0.25, 0.35] },
];
const LANE = 0.006;
const LAND_USES = ['VI', 'TA', 'VI', 'OV', 'FY', 'TA', 'VI', 'PS'];
const PARCEL_WITH_POND = 7;

type Ring = [x: number, y: number][];

/**
 * Stands in for the Spanish parcel registry: the parcels of one tile at zoom 15, in metres of the Mercator projection.
 * `row` counts from the south. The tile at the corner of the world is empty, which the registry answers with null.
 */
export function parcelsOfTile(column: number, row: number) {
  if (column === 0 && row === 0) return null;
  const west = column * SIDE - EQUATOR / 2;
  const south = row * SIDE - EQUATOR / 2;
  const features = layOut().map(([x1, y1, x2, y2], index) => {
    const outline = rectangle(west + x1 * SIDE, south + y1 * SIDE, west + x2 * SIDE, south + y2 * SIDE);
    const pond = rectangle(
      west + ((2 * x1 + x2) / 3) * SIDE,
      south + ((2 * y1 + y2) / 3) * SIDE,
      west + ((x1 + x2) / 2) * SIDE,
      south + ((y1 + y2) / 2) * SIDE,
    );
    const hasPond = index === PARCEL_WITH_POND;
    const flatArea = areaOf(outline) - (hasPond ? areaOf(pond) : 0);
    const [, latitude] = toDegrees(outline[0]);
    return {
      type: 'Feature',
      id: (row * TILES_AROUND + column) * 100 + index + 1,
      properties: {
        provincia: 26,
        municipio: 71,
        agregado: 0,
        zona: 0,
        poligono: (column % 100) * 100 + (row % 100),
        parcela: index + 1,
        recinto: 1,
        dn_surface: flatArea * Math.cos((latitude * Math.PI) / 180) ** 2,
        uso_sigpac: LAND_USES[index % LAND_USES.length],
      },
      geometry: { type: 'Polygon', coordinates: hasPond ? [outline, pond] : [outline] },
    };
  });
  return { type: 'FeatureCollection', features };
}

/** The same parcels as the app stores them when somebody picks them as fields. */
export function pickParcels(column: number, row: number) {
  return parcelsOfTile(column, row)!.features.map(({ id, properties, geometry }) => {
    const { provincia, municipio, agregado, zona, poligono, parcela, recinto } = properties;
    const codes = [provincia, municipio, agregado, zona, poligono, parcela, recinto].map(String);
    const [provinceId, municipalityId, aggregateId, zoneId, polygonId, landPlotId, enclosureId] = codes;
    const spanishSpec: FieldSpanishSpecInput = {
      provinceId,
      municipalityId,
      aggregateId,
      zoneId,
      polygonId,
      landPlotId,
      enclosureId,
      surfaceArea: properties.dn_surface,
      usoSigpac: properties.uso_sigpac,
      sigpacFieldId: String(id),
    };
    const ring: CoordinateInput[] = geometry.coordinates[0].map(toDegrees).map(([x, y]) => ({ x, y }));
    return { geometry: [ring], spanishSpec, registrationNumber: codes.join(':') };
  });
}

/** West, south, east and north edge of every parcel, as shares of the tile. */
function layOut(): [number, number, number, number][] {
  let y = 0;
  return ROWS.flatMap(({ height, widths }) => {
    const south = y;
    let x = 0;
    y += height;
    return widths.map((width): [number, number, number, number] => {
      const west = x;
      x += width;
      return [west + LANE, south + LANE, x - LANE, y - LANE];
    });
  });
}

const rectangle = (x1: number, y1: number, x2: number, y2: number): Ring => [
  [x1, y1],
  [x2, y1],
  [x2, y2],
  [x1, y2],
  [x1, y1],
];

const areaOf = ([[x1, y1], , [x2, y2]]: Ring) => (x2 - x1) * (y2 - y1);

const toDegrees = ([x, y]: [x: number, y: number]): [x: number, y: number] => [
  ((x / EARTH_RADIUS) * 180) / Math.PI,
  ((2 * Math.atan(Math.exp(y / EARTH_RADIUS)) - Math.PI / 2) * 180) / Math.PI,
];
