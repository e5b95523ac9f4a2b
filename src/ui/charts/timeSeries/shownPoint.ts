import type { Extremes, Point } from '../scales';

/** What stands beside the cursor. Without a `y` the day has no value. */
export type ShownPoint = { x: string; y?: number; isNearTop: boolean };

const NEAR_TOP = 0.8;

/** The point of a day. Where the day has none, the last one before it tells where the line runs. */
export function findShownPoint(points: readonly Point[], day: string, { yMax }: Extremes): ShownPoint {
  const ofDay = points.findLast(({ x }) => x === day);
  const placing = ofDay ?? points.findLast(({ x }) => x <= day);
  return { x: day, y: ofDay?.y, isNearTop: (placing?.y ?? 0) > yMax * NEAR_TOP };
}
