import {
  CIRCLE_FIELD_MAX_RADIUS,
  CIRCLE_FIELD_MIN_RADIUS,
  MAXIMUM_POLYGON_AREA_SQUARE_METERS,
} from '@/core/currentFarm/fieldLimits';
import { makePointInput, type Point, type Region, type Rings } from '@/lib/geometry';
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

/** Whether two outlines are the same polygon, wherever they start and whichever way they go round. Holes don't count. */
export function isGeometriesEqual([first]: Rings, [second]: Rings): boolean {
  const getCorners = (ring: readonly Point[]) => {
    const corners = ring.map(({ x, y }) => `${x.toFixed(EQUAL_DECIMALS)} ${y.toFixed(EQUAL_DECIMALS)}`);
    return corners.length > 1 && corners[0] === corners.at(-1) ? corners.slice(1) : corners;
  };
  const [corners, others] = [getCorners(first), getCorners(second)];
  if (corners.length !== others.length) return false;
  const join = (list: string[]) => `|${list.join('|')}|`;
  return [others, others.toReversed()].some((list) => join([...list, ...list]).includes(join(corners)));
}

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
