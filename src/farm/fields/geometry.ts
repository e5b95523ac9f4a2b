import {
  CIRCLE_FIELD_MAX_RADIUS,
  CIRCLE_FIELD_MIN_RADIUS,
  MAXIMUM_POLYGON_AREA_SQUARE_METERS,
} from '@/lib/fieldLimits';
import { makePointInput, type Region, type Rings } from '@/lib/geometry';
import type { Field, WithOutline } from './types';

type FieldShape = WithOutline & Partial<Pick<Field, 'geometryHint'>>;

/** Fields without an outline are left out of every list and map. */
export const hasValidGeometry = <T extends WithOutline>(
  field: T | null | undefined,
): field is T & { geometry: NonNullable<T['geometry']> } => Boolean(field?.geometry && field.geometry.length > 0);

export const hasHoles = ({ geometry }: WithOutline): boolean => (geometry?.length ?? 0) > 1;

export const isCircleField = ({ geometryHint }: { geometryHint?: unknown }): boolean => Boolean(geometryHint);

/** Only what the server takes: points read from it carry their type name, too. */
export function getGeometryInputFromField({ geometry, geometryHint }: FieldShape) {
  if (!geometryHint) return { polygon: geometry?.map((ring) => ring.map(makePointInput)) ?? null, circle: null };
  const { circleCenter, circleRadius } = geometryHint;
  return { polygon: null, circle: { center: makePointInput(circleCenter), radius: circleRadius } };
}

/** Square metres */
export const getFieldAreaSize = ({ areaSize }: Pick<Field, 'areaSize'>): number => areaSize;

export const isSupportedCircleRadius = (radius: number): boolean =>
  radius >= CIRCLE_FIELD_MIN_RADIUS && radius <= CIRCLE_FIELD_MAX_RADIUS;

/** Square metres */
export const isSupportedPolygonArea = (area: number): boolean => area <= MAXIMUM_POLYGON_AREA_SQUARE_METERS;

const EQUAL_DECIMALS = 6;

/** The same for the same polygon, wherever its outline starts and whichever way it goes round. Holes don't count. */
export function getOutlineKey([ring = []]: Rings): string {
  const written = ring.map(({ x, y }) => `${x.toFixed(EQUAL_DECIMALS)} ${y.toFixed(EQUAL_DECIMALS)}`);
  const corners = written.filter((corner, index) => corner !== written.at(index - 1)); // a closed ring ends as it starts
  const start = corners.reduce((least, corner, index) => (corner < corners[least] ? index : least), 0);
  const [first, ...others] = [...corners.slice(start), ...corners.slice(0, start)];
  const [forward = '', back = ''] = [others, others.toReversed()].map((rest) => [first, ...rest].join());
  return forward < back ? forward : back;
}

export const isGeometriesEqual = (first: Rings, second: Rings): boolean =>
  getOutlineKey(first) === getOutlineKey(second);

const PHONE_WIDTH = 390;

/**
 * How close the map is: one more level halves the width shown. The levels are those of a phone: a wider map shows more
 * land at the same scale.
 */
export function getMapRegionZoomLevel(
  { longitudeDelta }: Pick<Region, 'longitudeDelta'>,
  round = true,
  mapWidth = PHONE_WIDTH,
): number {
  const zoom = Math.log2((360 / longitudeDelta) * (mapWidth / PHONE_WIDTH));
  return round ? Math.round(zoom) : zoom;
}
