import type { Feature, FeatureCollection, Position } from 'geojson';
import type { Region } from '@/lib/geometry';
import { FOOT_IN_METERS, UNIT_FEET, UNIT_KILOMETERS, UNIT_METERS, UNIT_MILES } from '@/lib/units';
import { COLOR_WHITE_10, COLOR_WHITE_20 } from '@/ui/theme';
import { LINES, type ShapeLook } from './shapeData';
import type { LayerLook } from './types';

const EARTH_RADIUS = 6378137;
const MILE = 1609.344;
/** A screen shows about this many squares across. */
const SQUARES_ACROSS = 5;
/** Every fifth line is stronger. */
const STRONG_LINE = 5;

const metricSteps = [5, 10, 20, 50, 100, 200, 500, 1000, 2000, 5000, 10_000, 20_000, 50_000, 100_000];
const imperialSteps = [20, 50, 100, 200, 500, 1000, 2000].map((feet) => feet * FOOT_IN_METERS);
const mileSteps = [1, 2, 5, 10, 20, 50].map((miles) => miles * MILE);

export type Grid = {
  data: FeatureCollection;
  /** Side of a square: a round number in this unit */
  size: number;
  unit: typeof UNIT_METERS | typeof UNIT_KILOMETERS | typeof UNIT_FEET | typeof UNIT_MILES;
};

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
const toDegrees = (radians: number) => (radians * 180) / Math.PI;
const toMercatorY = (latitude: number) => EARTH_RADIUS * Math.log(Math.tan(Math.PI / 4 + toRadians(latitude) / 2));
const fromMercatorY = (y: number) => toDegrees(2 * Math.atan(Math.exp(y / EARTH_RADIUS)) - Math.PI / 2);

function nameStep(metres: number, isImperial: boolean): Pick<Grid, 'size' | 'unit'> {
  if (!isImperial)
    return metres < 1000 ? { size: metres, unit: UNIT_METERS } : { size: metres / 1000, unit: UNIT_KILOMETERS };
  return metres < MILE
    ? { size: Math.round(metres / FOOT_IN_METERS), unit: UNIT_FEET }
    : { size: Math.round(metres / MILE), unit: UNIT_MILES };
}

/**
 * Squares of a round length on the ground: whoever sees no imagery can still read how large and how far something is.
 * They reach beyond the region on all sides, for the next move.
 */
export function makeGrid(region: Region, isImperial: boolean): Grid | null {
  // The scale of a whole degree, or the lines would drift as the map moves north and south.
  const scale = Math.cos(toRadians(Math.round(region.latitude)));
  const width = toRadians(region.longitudeDelta) * EARTH_RADIUS;
  const steps = isImperial ? [...imperialSteps, ...mileSteps] : metricSteps;
  const metres = steps.find((step) => step >= (width * scale) / SQUARES_ACROSS / 1.6);
  if (!metres) return null;

  const side = metres / scale;
  const centerX = toRadians(region.longitude) * EARTH_RADIUS;
  const centerY = toMercatorY(region.latitude);
  const height =
    toMercatorY(Math.min(region.latitude + region.latitudeDelta / 2, 85)) -
    toMercatorY(Math.max(region.latitude - region.latitudeDelta / 2, -85));
  const [firstX, lastX] = [centerX - 1.5 * width, centerX + 1.5 * width].map((x) => Math.round(x / side));
  const [firstY, lastY] = [centerY - 1.5 * height, centerY + 1.5 * height].map((y) => Math.round(y / side));

  const toPosition = (x: number, y: number): Position => [
    toDegrees((x * side) / EARTH_RADIUS),
    fromMercatorY(y * side),
  ];
  const makeLines = (isStrong: boolean): Feature => {
    const isWanted = (line: number) => (line % STRONG_LINE === 0) === isStrong;
    const range = (first: number, last: number) =>
      Array.from({ length: last - first + 1 }, (_, index) => first + index).filter(isWanted);
    const coordinates = [
      ...range(firstX, lastX).map((x) => [toPosition(x, firstY), toPosition(x, lastY)]),
      ...range(firstY, lastY).map((y) => [toPosition(firstX, y), toPosition(lastX, y)]),
    ];
    const look: ShapeLook = { strokeColor: isStrong ? COLOR_WHITE_20 : COLOR_WHITE_10, strokeWidth: 1 };
    return { type: 'Feature', geometry: { type: 'MultiLineString', coordinates }, properties: look };
  };
  return {
    data: { type: 'FeatureCollection', features: [makeLines(false), makeLines(true)] },
    ...nameStep(metres, isImperial),
  };
}

export const GRID_LAYERS: readonly LayerLook[] = [LINES];
