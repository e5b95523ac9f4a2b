import { separateNumber } from '@/lib/numbers';
import { createXBandScale, createYScale, type BandScale, type ValueScale } from '../scales';

/** `x` names the group, `z` the series. In every group the points come in the order of the series. */
export type BarPoint = { x: string; z: string; y: number };

export type BarConfig = {
  /** Pixels of one bar, and between the bars of a group. */
  width: number;
  padding: number;
  /** Rounds the far end of the bars. */
  rx?: number;
  /** One for each series. */
  colors: string[];
};

/** Groups stand side by side on `x`, the bars of one group on `z`. */
export type BarScales = { x: BandScale; z: BandScale; y: ValueScale };

/** From this value on the axis counts in thousands. */
const MAX_Y_AXIS_VALUE = 1000;
/** How far the axis reaches while there is nothing to show. */
const DEFAULT_Y_AXIS_VALUE = 12000;

export function getBarScales(data: readonly BarPoint[], { width, height }: Plot, bars: BarConfig): BarScales {
  const highest = Math.max(...data.map(({ y }) => y));
  const series = new Set(data.map(({ z }) => z));
  return {
    x: createXBandScale(new Set(data.map(({ x }) => x)), width),
    z: createXBandScale(series, series.size * bars.width + (series.size - 1) * bars.padding),
    y: createYScale(0, highest > 0 ? Math.floor(highest + highest / 3) : DEFAULT_Y_AXIS_VALUE, height),
  };
}

type Plot = { width: number; height: number };

/** 2500 reads "2.5k". */
export const toValueLabel = (value: number): string =>
  value >= MAX_Y_AXIS_VALUE ? `${separateNumber(value / 1000)}k` : separateNumber(value);

type BarGroup = { label: string; points: BarPoint[]; center: number; topValue: number };

/** Pixels beside a group's bars that still belong to it. */
const TOUCH_MARGIN = 8;

export const getBarGroups = (data: readonly BarPoint[], { x }: BarScales): BarGroup[] =>
  x.domain().map((label, i) => {
    const points = data.filter((point) => point.x === label);
    return {
      label,
      points,
      center: (i + 0.5) * x.bandwidth(),
      topValue: Math.max(0, ...points.map(({ y }) => y)),
    };
  });

/** The group whose bars, up to the highest of them, lie under the finger. */
export function findTouchedGroup(groups: BarGroup[], { y, z }: BarScales, touch: { x: number; y: number }) {
  const reach = (z.bandwidth() * z.domain().length) / 2 + TOUCH_MARGIN;
  const value = y.invert(touch.y);
  return groups.find(({ center, topValue }) => Math.abs(touch.x - center) <= reach && value >= 0 && value <= topValue);
}
