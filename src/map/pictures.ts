import { useEffect, useState } from 'react';
import { emptyArr, within } from '@/lib/values';
import { API_HOST, MAP_TILE_URL } from '@/platform/settings';
import type { Bounds } from './camera';

/** The land as seen from the air */
export type Picture = {
  /** Address of its pieces, with places for {z}, {x} and {y} */
  tiles: string;
  minzoom?: number;
  maxzoom: number;
  /** Without them it reaches around the world. */
  bounds?: Bounds;
};

const SATELLITE: Picture = { tiles: MAP_TILE_URL, maxzoom: 19 };

/** The local backend has pictures of the demo farms. Others have none, whatever they answer. */
async function askBackend(): Promise<Picture[]> {
  const answer = await fetch(`${API_HOST}/land`);
  const pictures: unknown = answer.ok && (await answer.json());
  if (!Array.isArray(pictures)) return emptyArr;
  return pictures.map((picture: Picture) => ({ ...picture, tiles: API_HOST + picture.tiles }));
}

const LONGEST_WAIT_MS = 30_000;
let asked: Promise<Picture[]> | undefined;

/** Asks once. After a failure the next map asks again. */
export const readPictures = (): Promise<Picture[]> =>
  (asked ??= MAP_TILE_URL
    ? Promise.resolve([SATELLITE])
    : within(LONGEST_WAIT_MS, askBackend()).catch(() => {
        asked = undefined;
        return emptyArr;
      }));

const overlap = ([west, south, east, north]: Bounds, other: Bounds) =>
  west < other[2] && east > other[0] && south < other[3] && north > other[1];
const contains = ([west, south, east, north]: Bounds, other: Bounds) =>
  west <= other[0] && south <= other[1] && east >= other[2] && north >= other[3];

/** The pictures of what a map shows, and whether they leave any of it bare */
export function usePictures(view: Bounds) {
  const [all, setAll] = useState<Picture[]>(emptyArr);
  useEffect(() => void readPictures().then(setAll), []);
  const pictures = all.filter(({ bounds }) => !bounds || overlap(bounds, view));
  return { pictures, isCovered: pictures.some(({ bounds }) => !bounds || contains(bounds, view)) };
}
