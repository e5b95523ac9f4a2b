import type { Coords, Region } from '@/lib/geometry';
import type { ViewPosition } from '@/map';

/** Two kinds of markers that make room for one sign go to its two sides, or one would lie on the other. */
type Side = 'left' | 'right';
/** Gives how far a marker steps aside, or null where the next free spot is too far off: there it waits until one zooms in. */
export type StepAside = (place: Coords, side: Side) => ViewPosition | null;

/** From the middle of a hazard sign to that of a marker beside it; like all below in layout points */
const CLEARANCE = 31;
/** To the side before up or down: above a sign stands the name of its field. */
const DIRECTIONS = [0, 180, 90, 270, 45, 135, 225, 315].map((degrees) => (degrees * Math.PI) / 180);
const makeSteps = (sign: 1 | -1): ViewPosition[] =>
  [0, 12, 24, 36, 48].flatMap((length) =>
    DIRECTIONS.map((angle) => ({ x: sign * length * Math.cos(angle), y: length * Math.sin(angle) })),
  );
const steps: Record<Side, ViewPosition[]> = { left: makeSteps(-1), right: makeSteps(1) };

/** Markers lie over all that the map draws itself, also over the signs on fields that may not be entered. */
export const makeStepAside =
  (signs: readonly Coords[], { longitudeDelta }: Region, mapWidth: number): StepAside =>
  ({ latitude, longitude }, side) => {
    const scale = mapWidth / longitudeDelta;
    const stretch = 1 / Math.cos((latitude * Math.PI) / 180);
    const around = signs.map((sign) => ({
      x: (sign.longitude - longitude) * scale,
      y: (latitude - sign.latitude) * scale * stretch,
    }));
    const isClear = (step: ViewPosition) => around.every(({ x, y }) => Math.hypot(x - step.x, y - step.y) >= CLEARANCE);
    return steps[side].find(isClear) ?? null;
  };
