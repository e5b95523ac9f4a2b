import area from '@turf/area';
import booleanPointInPolygon from '@turf/boolean-point-in-polygon';
import circle from '@turf/circle';
import distance from '@turf/distance';
import { point as turfPoint, polygon, type Units } from '@turf/helpers';
import polylabel from 'polylabel';

/** As the server sends it: x is the longitude, y the latitude. */
export type Point = { x: number; y: number };
/** As the map takes it. */
export type Coords = { latitude: number; longitude: number };
/** As GeoJSON has it: [longitude, latitude]. */
export type Position = [longitude: number, latitude: number];
/** Centre and spans shown, in degrees. */
export type Region = Coords & { latitudeDelta: number; longitudeDelta: number };
/** The first ring is the outer boundary, the others are holes. */
export type Rings = readonly (readonly Point[])[];
type WithGeometry = { geometry: Rings };
type WithGeometries = { geometries: readonly WithGeometry[] };

/** Oslo: until the device's rough position is known, and for good when it can't be found. */
export const DEFAULT_REGION: Region = {
  latitude: 59.9139,
  longitude: 10.7522,
  latitudeDelta: 0.5,
  longitudeDelta: 0.5,
};
/** The span of a region centred on a single position */
const INITIAL_GEOLOCATION_REGION_DELTA = 0.001;
const REGION_MARGIN_FACTOR = 1.3;
const REGION_MIN_DELTA = 0.001;

// ---------------------------------------------------------------- one form into another

export const pointToPosition = (point: Point): Position => [point.x, point.y];
/** Offered under this name, too. */
export const pointToCords = pointToPosition;
export const positionToPoints = ([x, y]: readonly number[]): Point => ({ x, y });
export const coordsToPosition = (coords: Coords): Position => [coords.longitude, coords.latitude];
export const pointToCoords = (point: Point): Coords => ({ longitude: point.x, latitude: point.y });
export const coordsToPoint = (coords: Coords): Point => ({ x: coords.longitude, y: coords.latitude });
/** Offered to layers of the map. */
export const pointToGeoJSON = (point: Point) => turfPoint(pointToPosition(point));
/** Only what the server takes: a point read from it also carries its type name. */
export const makePointInput = ({ x, y }: Point): Point => ({ x, y });

// ---------------------------------------------------------------- regions; each needs at least one point

function getBounds(points: readonly Point[]) {
  let [minX, minY, maxX, maxY] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const { x, y } of points) {
    minX = Math.min(minX, x);
    minY = Math.min(minY, y);
    maxX = Math.max(maxX, x);
    maxY = Math.max(maxY, y);
  }
  return { minX, minY, width: maxX - minX, height: maxY - minY };
}

export function getPointsRegion(points: readonly Point[]): Region {
  const { minX, minY, width, height } = getBounds(points);
  return {
    latitude: minY + height / 2,
    longitude: minX + width / 2,
    latitudeDelta: height * REGION_MARGIN_FACTOR || REGION_MIN_DELTA,
    longitudeDelta: width * REGION_MARGIN_FACTOR || REGION_MIN_DELTA,
  };
}

const getOuterRing = ({ geometry }: WithGeometry) => geometry[0] ?? [];

export const getJobPointsRegion = (jobPoints: readonly { point: Point }[]) =>
  getPointsRegion(jobPoints.map(({ point }) => point));
export const getPolygonsRegion = (polygons: readonly (readonly Coords[])[]) =>
  getPointsRegion(polygons.flat().map(coordsToPoint));
export const getFieldsRegion = (fields: readonly WithGeometry[]) => getPointsRegion(fields.flatMap(getOuterRing));
export const getFieldsRegionByGeometries = (geometries: readonly Rings[]) => getPointsRegion(geometries.flat(2));
export const getIrrigationZonesRegion = (zones: readonly WithGeometries[]) =>
  getFieldsRegion(zones.flatMap((zone) => zone.geometries));
export const getIrrigationZoneRegion = (zone: WithGeometries) => getIrrigationZonesRegion([zone]);

/** The region as it is where it shows the place, else one that shows both */
export function withPlace(region: Region, place: Point): Region {
  const { latitude, longitude, latitudeDelta: height, longitudeDelta: width } = region;
  const isShown = Math.abs(place.y - latitude) < height / 2 && Math.abs(place.x - longitude) < width / 2;
  const corners = [-0.5, 0.5].map((part) => ({ x: longitude + part * width, y: latitude + part * height }));
  return isShown ? region : getPointsRegion([...corners, place]);
}

/** A few steps around a single place */
export const getSurroundings = (point: Point): Region => ({
  ...pointToCoords(point),
  latitudeDelta: INITIAL_GEOLOCATION_REGION_DELTA,
  longitudeDelta: INITIAL_GEOLOCATION_REGION_DELTA,
});

export function getCircleRegion({ center, radius }: { center: Coords; radius: number }): Region {
  const outline = circle(coordsToPosition(center), radius, { steps: 10, units: 'meters' });
  return getPointsRegion(outline.geometry.coordinates[0].map(positionToPoints));
}

export const makeRegion = ({ latitude, longitude }: Coords): Region => ({
  latitude,
  longitude,
  latitudeDelta: DEFAULT_REGION.latitudeDelta,
  longitudeDelta: DEFAULT_REGION.longitudeDelta,
});

// ---------------------------------------------------------------- centres, areas, hits

/** Where a field's label goes: the point inside its outline that is farthest from the edges. */
export function getFieldCenter(field: WithGeometry): Coords {
  const [longitude, latitude] = polylabel([getOuterRing(field).map(pointToPosition)], 0.000001);
  return { latitude, longitude };
}

/** The middle of the box around the points. */
export function getFieldCenterByPoint(points: readonly Point[]): Coords {
  const { minX, minY, width, height } = getBounds(points);
  return { latitude: minY + height / 2, longitude: minX + width / 2 };
}

/** Offered to maps of several fields: where they have their middle. */
export const getFieldCenterByGeometries = (geometries: readonly WithGeometry[]): Coords =>
  getFieldCenterByPoint(geometries.flatMap(getOuterRing));

/** Square metres inside a closed ring */
export const getPolygonArea = (ring: readonly (readonly number[])[]): number => area(polygon([ring as number[][]]));

/** Square metres, for a radius in metres */
export const getCircleArea = (radius: number): number => Math.PI * radius ** 2;

/** The first field that contains the place; its holes don't. */
export const getFieldByCoords = <Field extends WithGeometry>(coords: Coords, fields: readonly Field[]) =>
  fields.find(
    ({ geometry }) =>
      geometry.length > 0 &&
      booleanPointInPolygon(coordsToPosition(coords), polygon(geometry.map((ring) => ring.map(pointToPosition)))),
  );

/** In kilometres unless the options name another unit */
export const calculateDistance = (from: Coords, to: Coords, options?: { units?: Units }): number =>
  distance(coordsToPosition(from), coordsToPosition(to), options);
