import type { Line, Place } from '../../seed/land';

/** North is up on a canvas, where numbers grow downwards. */
export const toCanvas = ([east, north]: Place): Place => [east, -north];

export function toPath(...rings: Place[][]): Path2D {
  const path = new Path2D();
  for (const ring of rings) {
    path.moveTo(...toCanvas(ring[0]));
    for (const place of ring) path.lineTo(...toCanvas(place));
    path.closePath();
  }
  return path;
}

/** A line as water and wheels go: round at its corners */
export function toCurve(line: Line): Path2D {
  const path = new Path2D();
  const points = line.map(toCanvas);
  path.moveTo(...points[0]);
  for (let index = 1; index < points.length - 1; index++) {
    const [[x, y], [nextX, nextY]] = [points[index], points[index + 1]];
    path.quadraticCurveTo(x, y, (x + nextX) / 2, (y + nextY) / 2);
  }
  path.lineTo(...points.at(-1)!);
  return path;
}

/** The same for something that closes, such as a lake or a wood */
export function toRoundPath(ring: Place[]): Path2D {
  const path = new Path2D();
  const points = ring.map(toCanvas);
  points.forEach(([x, y], index) => {
    const [nextX, nextY] = points[(index + 1) % points.length];
    if (index === 0) path.moveTo((points.at(-1)![0] + x) / 2, (points.at(-1)![1] + y) / 2);
    path.quadraticCurveTo(x, y, (x + nextX) / 2, (y + nextY) / 2);
  });
  path.closePath();
  return path;
}

export function getBox(places: Place[]) {
  const [easts, norths] = [places.map(([east]) => east), places.map(([, north]) => north)];
  return { west: Math.min(...easts), east: Math.max(...easts), south: Math.min(...norths), north: Math.max(...norths) };
}

/** The direction of the longest side, in which people drive */
export function getDirection(ring: Place[]): number {
  const sides = ring.map(([east, north], index) => {
    const [nextEast, nextNorth] = ring[(index + 1) % ring.length];
    return [nextEast - east, nextNorth - north] as const;
  });
  const [east, north] = sides.reduce((longest, side) =>
    Math.hypot(...side) > Math.hypot(...longest) ? side : longest,
  );
  return Math.atan2(-north, east);
}
