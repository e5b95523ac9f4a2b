import { POLYGON_MIN_POINTS_COUNT } from '@/lib/fieldLimits';
import { calculateDistance, coordsToPosition, getPolygonArea, type Coords } from '@/lib/geometry';
import { roundTo } from '@/lib/numbers';
import { metersToFeet } from '@/lib/units';
import { nonNullable } from '@/lib/values';
import { POINT_SELECTOR_ICON_SIZE } from '@/ui/icons/pointSelectorSize';
import { DrawingStateEnum } from './modes';

/** In layout points from the top left corner of the map */
type ScreenPoint = { x: number; y: number };
export type MapDimensions = { width: number; height: number };
type Layout = MapDimensions & { left: number; top: number };

// ---------------------------------------------------------------- corners and rings; a ring ends with its first corner

export const coordsEqual = (a: Coords, b: Coords): boolean => a.latitude === b.latitude && a.longitude === b.longitude;

export const pointExists = (coordinate: Coords, points: readonly Coords[]): boolean =>
  points.some((point) => coordsEqual(point, coordinate));

export const makePolygon = (points: readonly Coords[]): Coords[] | null =>
  points.length < POLYGON_MIN_POINTS_COUNT ? null : [...points, points[0]];

export const getDrawingStateFromPoints = ({ length }: readonly Coords[]): DrawingStateEnum =>
  Math.min(length, DrawingStateEnum.MANY_POINTS);

/** Moves one corner; the first one is also the last of the ring. */
export function updatePolygon(ring: readonly Coords[] | null, index: number | null, coordinate: Coords) {
  if (!ring || index === null) return null;
  const isMoved = (place: number) => place === index || (index === 0 && place === ring.length - 1);
  return ring.map((corner, place) => (isMoved(place) ? coordinate : corner));
}

// ---------------------------------------------------------------- the crosshair

/** A point on the very edge is outside. */
const withinBounds = ({ x, y }: ScreenPoint, { left, top, width, height }: Layout): boolean =>
  x > left && x < left + width && y > top && y < top + height;

function getPointSelectorLayout({ width, height }: MapDimensions): Layout {
  const size = POINT_SELECTOR_ICON_SIZE;
  return { left: (width - size) / 2, top: (height - size) / 2, width: size, height: size };
}

/**
 * To a centimetre. A map that has moved to a spot reports its centre a hair beside it, and a second tap on the crosshair
 * has to find the corner that is there.
 */
const roundCoords = ({ latitude, longitude }: Coords): Coords => ({
  latitude: roundTo(latitude, 7),
  longitude: roundTo(longitude, 7),
});

/** A tap anywhere on the crosshair means the spot under its middle, any other tap the spot under the finger. */
export function getNewPoint(
  tapped: Coords,
  position: ScreenPoint,
  mapDimensions: MapDimensions | null,
  mapCenter: Coords,
): Coords {
  const isOnCrosshair = mapDimensions && withinBounds(position, getPointSelectorLayout(mapDimensions));
  return roundCoords(isOnCrosshair ? mapCenter : tapped);
}

// ---------------------------------------------------------------- circles

/** Metres, to one decimal */
export const getCircleRadius = (center: Coords, border: Coords): number =>
  roundTo(calculateDistance(center, border, { units: 'meters' }), 1);

/** In feet for farms that use them */
export const getRadiusToShow = (radius: number, isImperial: boolean): number =>
  isImperial ? roundTo(metersToFeet(radius), 1) : radius;

/**
 * How far from its border, in metres, a press still means the border of a circle. At zoom 20 a metre is a finger's
 * width; each level out more than doubles it, and between two levels it grows evenly.
 */
export function getPossibleMistakeZoneInMeters(zoom: number): number {
  if (zoom >= 20) return 1;
  const level = Math.floor(zoom);
  return roundTo(2.1 ** (19 - level) * (1 + 1.1 * (1 - (zoom - level))), 2);
}

export const getIsUserPressOnCircleBorder = (center: Coords, radius: number, pressed: Coords, zoom: number): boolean =>
  Math.abs(getCircleRadius(center, pressed) - radius) <= getPossibleMistakeZoneInMeters(zoom);

// ---------------------------------------------------------------- a new corner on an edge

const METERS_PER_DEGREE = (Math.PI / 180) * 6_371_008.8;
/** A tap farther from the outline means nothing. */
const EDGE_REACH_METERS = 20;
/** Nobody can tell which of two edges a tap means when it is as near to both. */
const SAME_DISTANCE_METERS = 0.001;

/** The spot on an edge that is nearest to a tap. Around a tap the ground is flat enough to reckon in plain metres. */
function getNearestOnEdge(start: Coords, end: Coords, tap: Coords) {
  const metersPerLongitude = METERS_PER_DEGREE * Math.cos((tap.latitude * Math.PI) / 180);
  const toMeters = (from: Coords, to: Coords) => ({
    x: (to.longitude - from.longitude) * metersPerLongitude,
    y: (to.latitude - from.latitude) * METERS_PER_DEGREE,
  });
  const edge = toMeters(start, end);
  const toTap = toMeters(start, tap);
  const share = (toTap.x * edge.x + toTap.y * edge.y) / (edge.x ** 2 + edge.y ** 2) || 0; // two corners may coincide
  const spot =
    share <= 0
      ? start
      : share >= 1
        ? end
        : {
            latitude: start.latitude + share * (end.latitude - start.latitude),
            longitude: start.longitude + share * (end.longitude - start.longitude),
          };
  const { x, y } = toMeters(spot, tap);
  return { spot, distance: Math.hypot(x, y) };
}

/** Where a tap near a finished outline adds a corner, and after which one; null when it adds none. */
export function findProjection(points: readonly Coords[], tapped: Coords) {
  const nearest = points.map((start, index) => getNearestOnEdge(start, points[(index + 1) % points.length], tapped));
  const distance = Math.min(...nearest.map((edge) => edge.distance));
  const isNearest = (edge: { distance: number }) => edge.distance - distance < SAME_DISTANCE_METERS;
  if (distance > EDGE_REACH_METERS || nearest.filter(isNearest).length !== 1) return null;
  const closestEdgeIndex = nearest.findIndex(isNearest);
  const projectedPoint = nearest[closestEdgeIndex].spot;
  return pointExists(projectedPoint, points) ? null : { projectedPoint, closestEdgeIndex };
}

// ---------------------------------------------------------------- an outline that crosses itself

type Edge = readonly [start: Coords, end: Coords];

/** Above 0 on one side of the edge, below 0 on the other */
const getSide = ([start, end]: Edge, { latitude, longitude }: Coords): number =>
  (end.longitude - start.longitude) * (latitude - start.latitude) -
  (end.latitude - start.latitude) * (longitude - start.longitude);

function getCrossing(edge: Edge, other: Edge): Coords | null {
  const [from, to] = edge.map((corner) => getSide(other, corner));
  const [left, right] = other.map((corner) => getSide(edge, corner));
  if (from * to >= 0 || left * right >= 0) return null; // they only touch, as neighbours do
  const [start, end] = edge;
  const share = from / (from - to);
  return {
    latitude: start.latitude + share * (end.latitude - start.latitude),
    longitude: start.longitude + share * (end.longitude - start.longitude),
  };
}

/** Where a line or a ring crosses itself. Such an outline has no area to trust: its parts are taken off each other. */
export function findCrossings(line: readonly Coords[]): Coords[] {
  const edges = line.slice(1).map((end, index): Edge => [line[index], end]);
  return edges.flatMap((edge, index) =>
    edges
      .slice(index + 2)
      .map((other) => getCrossing(edge, other))
      .filter(nonNullable),
  );
}

// ---------------------------------------------------------------- what comes of it

/** What was drawn: one of the two */
export type DrawnGeometry = {
  /** A closed ring */
  polygon: readonly Coords[] | null;
  circle: { center: Coords; /** Metres */ radius: number } | null;
};

/** Square metres; 0 before there is a ring */
export const getRingArea = (ring: readonly Coords[] | null): number =>
  ring ? getPolygonArea(ring.map(coordsToPosition)) : 0;
