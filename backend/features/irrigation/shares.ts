import area from '@turf/area';
import circle from '@turf/circle';
import { featureCollection, polygon } from '@turf/helpers';
import intersect from '@turf/intersect';
import length from '@turf/length';
import union from '@turf/union';
import type { Feature, MultiPolygon, Polygon } from 'geojson';
import type { Outline } from '../../geometry';

type Land = Feature<Polygon | MultiPolygon>;

const CORNERS = 64;
/** By so much the corners lie outside a circle, for an outline that is as large as the circle is. */
const OUTSIDE = Math.sqrt((2 * Math.PI) / (CORNERS * Math.sin((2 * Math.PI) / CORNERS)));

function toLand({ geometry, geometryHint }: Outline): Feature<Polygon> {
  if (!geometryHint) return polygon(geometry.map((ring) => ring.map(({ x, y }) => [x, y])));
  const { circleCenter, circleRadius } = geometryHint;
  return circle([circleCenter.x, circleCenter.y], circleRadius * OUTSIDE, { steps: CORNERS, units: 'meters' });
}

/** Metres. Nobody draws a border more exactly than that on a phone. */
const SLIVER_WIDTH = 3;
const SLIVER_SHARE = 0.1;

/** What lies along a shared border: narrow, and little of either side. */
function isSliver(overlap: Land, size: number, ...sides: number[]): boolean {
  const width = (2 * size) / length(overlap, { units: 'meters' });
  return width < SLIVER_WIDTH && sides.every((side) => size < SLIVER_SHARE * side);
}

const boundsOf = (areas: Outline[]) => {
  const points = areas.flatMap(({ geometry }) => geometry[0]);
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
  return { west: Math.min(...xs), east: Math.max(...xs), south: Math.min(...ys), north: Math.max(...ys) };
};
type Bounds = ReturnType<typeof boundsOf>;

const isApart = (a: Bounds, b: Bounds) =>
  a.east <= b.west || b.east <= a.west || a.north <= b.south || b.north <= a.south;

const isSameOutline = (a: Outline, b: Outline) => JSON.stringify(a.geometry) === JSON.stringify(b.geometry);

/** Tells how much of a field lies in a zone. Where areas of the zone overlap, the field counts once. */
export function makeShareOf(areas: Outline[]): (field: Outline) => number {
  if (areas.length === 0) return () => 0;
  const bounds = boundsOf(areas);
  let zone: Land | undefined; // most fields lie elsewhere, or are one of the areas
  return (field) => {
    if (isApart(bounds, boundsOf([field]))) return 0;
    if (areas.some((one) => isSameOutline(one, field))) return 1;
    zone ??= areas.length > 1 ? union(featureCollection(areas.map(toLand)))! : toLand(areas[0]);
    const land = toLand(field);
    const overlap = intersect(featureCollection<Polygon | MultiPolygon>([zone, land]));
    if (!overlap) return 0;
    const [size, fieldSize] = [area(overlap), area(land)];
    if (isSliver(overlap, size, fieldSize, area(zone))) return 0;
    return Math.min(1, Number((size / fieldSize).toFixed(6)));
  };
}
