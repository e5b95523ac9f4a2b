import area from '@turf/area';
import bboxClip from '@turf/bbox-clip';
import circle from '@turf/circle';
import { featureCollection, polygon } from '@turf/helpers';
import intersect from '@turf/intersect';
import length from '@turf/length';
import union from '@turf/union';
import type { Feature, MultiPolygon, Polygon } from 'geojson';
import { badInput } from '../../errors';
import type { Outline } from '../../geometry';
import { measureEffort } from './effort';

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

type Bounds = [west: number, south: number, east: number, north: number];

function boundsOf({ geometry: [ring] }: Outline): Bounds {
  const bounds: Bounds = [Infinity, Infinity, -Infinity, -Infinity];
  for (const { x, y } of ring) {
    bounds[0] = Math.min(bounds[0], x);
    bounds[1] = Math.min(bounds[1], y);
    bounds[2] = Math.max(bounds[2], x);
    bounds[3] = Math.max(bounds[3], y);
  }
  return bounds;
}

const isApart = (a: Bounds, b: Bounds) => a[2] <= b[0] || b[2] <= a[0] || a[3] <= b[1] || b[3] <= a[1];

/** As much around a field as it is wide: what lies there of an area tells a sliver from a narrow bed. */
function widen([west, south, east, north]: Bounds): Bounds {
  const [width, height] = [east - west, north - south];
  return [west - width, south - height, east + width, north + height];
}

const isSameOutline = (a: Outline, b: Outline) => JSON.stringify(a.geometry) === JSON.stringify(b.geometry);

/** A second, in which nobody gets an answer. What people draw takes a fifth of it on the largest farms. */
const MOST_EFFORT = 5000;

/**
 * Tells how much of a field lies in a zone. Where areas of the zone overlap, the field counts once. Whoever compares with
 * several zones hands on what he has `spent`.
 */
export function makeShareOf(areas: Outline[], spent = { effort: 0 }): (field: Outline) => number {
  const zone = areas.map((outline) => ({ outline, bounds: boundsOf(outline) }));
  return (field) => {
    const bounds = boundsOf(field);
    const near = zone.filter((one) => !isApart(one.bounds, bounds)).map(({ outline }) => outline);
    if (near.length === 0) return 0;
    if (near.some((one) => isSameOutline(one, field))) return 1;

    const land = toLand(field);
    const pieces = near.map((one) => bboxClip(toLand(one), widen(bounds)) as Feature<Polygon>);
    spent.effort += measureEffort([...pieces, land], MOST_EFFORT);
    if (spent.effort > MOST_EFFORT) throw badInput('The outlines of this zone are too many, or too tangled');
    const watered: Land = pieces.length > 1 ? union(featureCollection(pieces))! : pieces[0];
    const overlap = intersect(featureCollection([watered, land]));
    if (!overlap) return 0;
    const [size, fieldSize] = [area(overlap), area(land)];
    if (isSliver(overlap, size, fieldSize, area(watered))) return 0;
    return Math.min(1, Number((size / fieldSize).toFixed(6)));
  };
}
