import area from '@turf/area';
import circle from '@turf/circle';
import { polygon } from '@turf/helpers';
import {
  CIRCLE_FIELD_MAX_RADIUS,
  MAXIMUM_POLYGON_AREA_SQUARE_METERS,
  MINIMUM_POLYGON_AREA_SQUARE_METERS,
} from '../src/lib/fieldLimits';
import { badInput } from './errors';
import type { CircleInput, CoordinateInput, GeometryInput } from './schema/types';

/** What the schema calls a geometry, and what one drawn as a circle has beside it. */
export interface Outline {
  /** Closed: the first is the outer boundary, the others are holes. */
  geometry: CoordinateInput[][];
  geometryHint: { circleCenter: CoordinateInput; circleRadius: number } | null;
}

const CIRCLE_POINTS = 64;
/** The edge of a wood in a farm register has some hundred. */
const MOST_CORNERS = 5000;
/** Square metres. Pastures and woods in a land register are larger than any field that is drawn. */
const LARGEST_PARCEL = 100_000_000;

export function readOutline({ polygon: rings, circle: drawn }: GeometryInput, isParcel = false): Outline {
  if (!rings === !drawn) throw badInput('An outline is either a polygon or a circle');
  const outline = drawn ? circleOutline(drawn) : polygonOutline(rings!);
  if (areaOf(outline) < MINIMUM_POLYGON_AREA_SQUARE_METERS)
    throw badInput('An outline needs an area, also without its holes');
  const largest = isParcel ? LARGEST_PARCEL : MAXIMUM_POLYGON_AREA_SQUARE_METERS;
  if (!drawn && areaOf(outline) > largest) throw badInput('No field is as large as this');
  return outline;
}

function polygonOutline(rings: CoordinateInput[][]): Outline {
  if (rings.flat().length > MOST_CORNERS) throw badInput('This outline has too many corners');
  const geometry = rings.map((ring) => ring.map(readPoint));
  if (geometry.length === 0 || !geometry.every(isClosed))
    throw badInput('A ring needs three corners and ends where it began');
  return { geometry, geometryHint: null };
}

/** Square metres on the globe, without the holes. */
export function areaOf({ geometry, geometryHint }: Outline): number {
  if (geometryHint) return Math.PI * geometryHint.circleRadius ** 2;
  return area(polygon(geometry.map((ring) => ring.map(({ x, y }) => [x, y]))));
}

function circleOutline({ center, radius }: CircleInput): Outline {
  const circleCenter = readPoint(center);
  if (!(radius > 0 && radius <= CIRCLE_FIELD_MAX_RADIUS)) throw badInput('A circle needs a radius of at most 2 km');
  const { coordinates } = circle([center.x, center.y], radius, { steps: CIRCLE_POINTS, units: 'meters' }).geometry;
  return {
    geometry: coordinates.map((ring) => ring.map(([x, y]) => ({ x, y }))),
    geometryHint: { circleCenter, circleRadius: radius },
  };
}

/** A place on earth. One that there is not would keep everybody's map from opening. */
export function readPoint({ x, y }: CoordinateInput): CoordinateInput {
  if (!(Math.abs(x) <= 180 && Math.abs(y) <= 90)) throw badInput('There is no such place on earth');
  return { x, y };
}

const isClosed = (ring: CoordinateInput[]) =>
  ring.length >= 4 && ring[0].x === ring.at(-1)!.x && ring[0].y === ring.at(-1)!.y;
