import { useEffect, useState } from 'react';
import {
  convertLatLngToCoord,
  getSigPacFieldsByCoords,
  PARCEL_TILE_ZOOM,
  type Parcel,
  type Tile,
} from '@/farm/fieldDrawing';
import { getMapRegionZoomLevel } from '@/farm/fields';
import type { Region } from '@/lib/geometry';
import { emptyArr, wait } from '@/lib/values';

const getTile = ({ latitude, longitude }: Region) => convertLatLngToCoord(PARCEL_TILE_ZOOM, latitude, longitude);

/** The map rests until the parcels are there; a registry that never answers must not hold it for good. */
const LONGEST_WAIT_MS = 30_000;

/**
 * The registry's parcels around the centre of the map, one tile at a time. Without an answer those that are held stay;
 * the next tile, or coming back to this mode, asks again.
 */
export function useParcels(isRegistryMode: boolean, startRegion: Region | null | undefined) {
  const [settledTile, setSettledTile] = useState<Tile>();
  const [parcels, setParcels] = useState<readonly Parcel[]>(emptyArr);
  const [isLoading, setLoading] = useState(false);
  const tile = settledTile ?? (startRegion ? getTile(startRegion) : undefined);
  const [x, y] = [tile?.x, tile?.y];

  useEffect(() => {
    if (!isRegistryMode || x === undefined || y === undefined) return;
    const request = new AbortController();
    const load = async () => {
      setLoading(true);
      const asked = getSigPacFieldsByCoords(x, y, request.signal).catch(() => null);
      const answer = await Promise.race([asked, wait(LONGEST_WAIT_MS)]);
      if (request.signal.aborted) return;
      setLoading(false);
      if (answer) setParcels(answer);
    };
    void load();
    return () => {
      request.abort();
      setLoading(false);
    };
  }, [isRegistryMode, x, y]);

  const followMap = (region: Region) => {
    if (getMapRegionZoomLevel(region, false) >= PARCEL_TILE_ZOOM) setSettledTile(getTile(region));
  };
  return { parcels, isLoading, followMap };
}
