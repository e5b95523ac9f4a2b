import { scaleBand, scaleLinear, scaleUtc, type ScaleBand, type ScaleLinear, type ScaleTime } from 'd3-scale';

/** `x` is a day ("yyyy-MM-dd") in time charts, a group's label in bar charts. A series comes sorted by `x`. */
export type Point = { x: string; y: number };
export type Extremes = { xMin: string; xMax: string; yMin: number; yMax: number };

type TimeScale = ScaleTime<number, number>;
export type ValueScale = ScaleLinear<number, number>;
export type BandScale = ScaleBand<string>;

export function getChartExtremes(points: readonly Point[]): Extremes | undefined {
  const [first] = points;
  if (!first) return undefined;
  const values = points.map(({ y }) => y);
  return { xMin: first.x, xMax: points[points.length - 1].x, yMin: Math.min(...values), yMax: Math.max(...values) };
}

/** Offered to charts of several series. */
export function mergeExtremes(...records: (Extremes | undefined)[]): Extremes | undefined {
  const held = records.filter((record) => record !== undefined);
  if (held.length === 0) return undefined;
  return held.reduce((a, b) => ({
    xMin: a.xMin < b.xMin ? a.xMin : b.xMin,
    xMax: a.xMax > b.xMax ? a.xMax : b.xMax,
    yMin: Math.min(a.yMin, b.yMin),
    yMax: Math.max(a.yMax, b.yMax),
  }));
}

/** Days stand at midnight UTC in every chart, so that no clock change moves one. */
export const createXScale = (xMin: string, xMax: string, width: number): TimeScale =>
  scaleUtc([new Date(xMin), new Date(xMax)], [0, width]);

export const dayAt = (scale: TimeScale, position: number): string => toUtcDay(scale.invert(position));

const toUtcDay = (moment: Date): string => moment.toISOString().slice(0, 10);

/** The highest value keeps 5 % of head room and `top` pixels. */
export const createYScale = (yMin: number, yMax: number, height: number, top = 5): ValueScale =>
  scaleLinear([yMin, yMax * 1.05], [height, top]);

export const createXBandScale = (values: Iterable<string>, width: number): BandScale =>
  scaleBand(values, [0, width]).round(true);

/** About `count` days at round calendar steps, each once. */
export const getDayTicks = (scale: TimeScale, count: number): string[] => [
  ...new Set(scale.ticks(count).map(toUtcDay)),
];

export const generateExactNumberOfTicks = (min: number, max: number, count: number): number[] =>
  Array.from({ length: count }, (_, i) => (i === 0 ? min : min + (i * (max - min)) / (count - 1)));

type PathMaker = (points: readonly Point[]) => string;
const px = (position: number) => Math.round(position * 1000) / 1000;

export const createLineGenerator =
  (xScale: TimeScale, yScale: ValueScale): PathMaker =>
  (points) =>
    points.map(({ x, y }, i) => `${i === 0 ? 'M' : 'L'}${px(xScale(new Date(x)))},${px(yScale(y))}`).join('');

/** Keeps each value until the day of the next one. */
export const createStepLineGenerator =
  (xScale: TimeScale, yScale: ValueScale): PathMaker =>
  (points) =>
    points
      .map(({ x, y }, i) => [px(xScale(new Date(x))), px(yScale(y)), i])
      .map(([x, y, i]) => (i === 0 ? `M${x},${y}` : `H${x}V${y}`))
      .join('');
