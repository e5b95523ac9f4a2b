import type { Feature, Polygon } from 'geojson';

interface Side {
  west: number;
  east: number;
  south: number;
  north: number;
}

const sidesOf = ({ geometry }: Feature<Polygon>): Side[] =>
  geometry.coordinates.flatMap((ring) =>
    ring.slice(1).map(([x, y], index) => {
      const [fromX, fromY] = ring[index];
      const [west, east] = x < fromX ? [x, fromX] : [fromX, x];
      const [south, north] = y < fromY ? [y, fromY] : [fromY, y];
      return { west, east, south, north };
    }),
  );

/** Corners that take as long as one crossing */
const CORNERS_IN_CROSSING = 8;

/**
 * How long it takes to lay these outlines over each other, counted in crossings of their sides. Sides that come close may
 * cross. Beyond `most` nobody needs to know it.
 */
export function measureEffort(outlines: Feature<Polygon>[], most: number): number {
  const sides = outlines.flatMap(sidesOf).toSorted((a, b) => a.west - b.west);
  let effort = sides.length / CORNERS_IN_CROSSING - sides.length; // each side meets the next one in their corner
  for (const [index, { east, south, north }] of sides.entries())
    for (let next = index + 1; next < sides.length && sides[next].west <= east; next++) {
      if (sides[next].south <= north && south <= sides[next].north) effort++;
      if (effort > most) return effort;
    }
  return effort;
}
