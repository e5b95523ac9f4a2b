import type { CoordinateInput } from '../../schema/types';
import type { Line, Place } from '../../seed/land';

/** What can be seen from the air. Places and lengths are metres from the scene's corner. */
export type Thing =
  | { kind: 'parcel'; rings: Place[][]; crop: Crop }
  | { kind: 'meadow'; ring: Place[]; color?: string }
  | { kind: 'glade'; ring: Place[] }
  | { kind: 'wood'; ring: Place[]; trees?: TreeKind[]; gap?: number }
  | { kind: 'trees'; line: Line; trees?: TreeKind[]; gap: number; spread?: number }
  | { kind: 'water'; ring: Place[]; shore?: number }
  | { kind: 'stream'; line: Line; width: number }
  | { kind: 'road'; line: Line; width: number; surface: 'asphalt' | 'gravel' }
  | { kind: 'building'; at: Place; size: [length: number, width: number]; turn?: number; roof: string };

export type Crop =
  | 'almond'
  | 'apple'
  | 'barley'
  | 'carrot'
  | 'fallow'
  | 'grape'
  | 'grassland'
  | 'greenhouse'
  | 'oats'
  | 'olive'
  | 'onion'
  | 'pasture'
  | 'plum'
  | 'potato'
  | 'rapeseed'
  | 'raspberry'
  | 'strawberry'
  | 'sweetCherry'
  | 'wheat';

export type TreeKind = 'spruce' | 'pine' | 'birch' | 'oak' | 'willow' | 'bush';

export type Box = [west: number, south: number, east: number, north: number];

export interface Scene {
  /** The place on earth from which all others are measured */
  corner: CoordinateInput;
  /** How far the picture reaches */
  bounds: Box;
  /** Around the fields, where people draw outlines, the picture is twice as sharp. */
  focus: Box;
  /** What lies where nothing else does */
  ground: string;
  /** From the lowest to the highest */
  things: Thing[];
}

export const makeHouse = (at: Place, size: [length: number, width: number], roof: string, turn = 0): Thing => ({
  kind: 'building',
  at,
  size,
  roof,
  turn,
});

export const box = (...[west, south, east, north]: Box): Place[] => [
  [west, south],
  [east, south],
  [east, north],
  [west, north],
];

/** Reads "wheat oats": what grows from west to east. */
export const crops = (text: string): Crop[] => text.split(' ') as Crop[];
