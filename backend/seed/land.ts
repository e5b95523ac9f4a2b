import type { CoordinateInput } from '../schema/types';

/** Metres east and north of the south-western corner of the farm. */
export type Place = [east: number, north: number];

export const CORNER = { x: 11.2435, y: 60.1065 };
const METRES_PER_DEGREE = 111_320;

export const toCoordinate = ([east, north]: Place, corner: CoordinateInput = CORNER): CoordinateInput => ({
  x: round(corner.x + east / (METRES_PER_DEGREE * Math.cos((corner.y * Math.PI) / 180))),
  y: round(corner.y + north / METRES_PER_DEGREE),
});

/** The same the other way round */
export const toPlace = ({ x, y }: CoordinateInput, corner: CoordinateInput = CORNER): Place => [
  (x - corner.x) * METRES_PER_DEGREE * Math.cos((corner.y * Math.PI) / 180),
  (y - corner.y) * METRES_PER_DEGREE,
];

const round = (degrees: number) => Number(degrees.toFixed(7));

export const toRing = (places: Place[]): CoordinateInput[] =>
  [...places, places[0]].map((place) => toCoordinate(place));

/** Reads "0,40 120,15": places as a drawing lists them. */
export const places = (text: string): Place[] => text.split(' ').map((place) => place.split(',').map(Number) as Place);

/** Something that runs from west to east and that fields end at: a road, a stream, the edge of a wood. */
export type Line = Place[];

/** A border between neighbours: where it meets the line south and the line north of it, and how far it bends east. */
export type Border = [south: number, north: number, bend?: number];

/** The land between two lines and two borders. `banks` is what stays free along the lines. */
export function fieldBetween(south: Line, north: Line, west: Border, east: Border, banks = [4, 4]): Place[] {
  const lower = follow(south, west[0] + 1, east[0] - 1).map(([x, y]): Place => [x, y + banks[0]]);
  const upper = follow(north, west[1] + 1, east[1] - 1).map(([x, y]): Place => [x, y - banks[1]]);
  const halfway = ([x1, y1]: Place, [x2, y2]: Place, bend = 0): Place[] =>
    bend ? [[(x1 + x2) / 2 + bend, (y1 + y2) / 2]] : [];
  return [
    ...lower,
    ...halfway(lower.at(-1)!, upper.at(-1)!, east[2]),
    ...upper.reverse(),
    ...halfway(upper.at(-1)!, lower[0], west[2]),
  ];
}

/** The part of a line between two places on it. */
function follow(line: Line, from: number, to: number): Line {
  return [heightAt(line, from), ...line.filter(([x]) => x > from && x < to), heightAt(line, to)];
}

function heightAt(line: Line, x: number): Place {
  const next = Math.max(
    1,
    line.findIndex(([corner]) => corner >= x),
  );
  const [[x1, y1], [x2, y2]] = [line[next - 1], line[next]];
  return [x, y1 + ((x - x1) / (x2 - x1)) * (y2 - y1)];
}
