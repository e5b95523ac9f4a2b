/*
 * Cuts a field's outline with 26 evenly spaced level lines and gives the two outermost crossings
 * of each, 52 points in driving order.
 */
import type { FieldRecord } from '../features/fields/fields';
import type { Coordinate } from '../schema/types';

const PASSES = 26;

/** Up and down a field in straight passes: where a tractor turns round. */
export function driveThrough({ geometry: [outline] }: Pick<FieldRecord, 'geometry'>): Coordinate[] {
  const heights = outline.map(({ y }) => y);
  const south = Math.min(...heights);
  const step = (Math.max(...heights) - south) / PASSES;
  return Array.from({ length: PASSES }, (_, pass) => south + (pass + 0.5) * step).flatMap((y, pass) => {
    // An edge counts only if its ends lie on different sides of `y`, so level edges never divide
    // by zero.
    const crossings = outline.slice(1).flatMap((to, index) => {
      const from = outline[index];
      return from.y < y === to.y < y ? [] : from.x + ((y - from.y) / (to.y - from.y)) * (to.x - from.x);
    });
    const ends = [Math.min(...crossings), Math.max(...crossings)].map((x) => ({ x, y }));
    return pass % 2 ? ends.toReversed() : ends;
  });
}
