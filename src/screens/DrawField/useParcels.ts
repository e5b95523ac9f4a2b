import { useEffect, useState } from 'react';
import {
  convertLatLngToCoord,
  getSigPacFieldsByCoords,
  PARCEL_TILE_ZOOM,
  useDrawFieldStore,
  type Parcel,
  type Tile,
} from '@/farm/fieldDrawing';
import type { Region } from '@/lib/geometry';
import { emptyArr, wait } from '@/lib/values';

const getTile = ({ latitude, longitude }: Region) => convertLatLngToCoord(PARCEL_TILE_ZOOM, latitude, longitude);

const LONGEST_WAIT_MS = 15_000;

/**
 * The registry's parcels around the centre of the map, one tile at a time. Without an answer those that are held stay;
 * the next tile, or coming back to this mode, asks again.
 */
export function useParcels(isRegistryMode: boolean, startRegion: Region | null | undefined) {
  const [settledTile, setSettledTile] = useState<Tile>();
  const [parcels, setParcels] = useState<readonly Parcel[]>(emptyArr);
  const [request, setRequest] = useState<'running' | 'failed'>();
  const [retries, setRetries] = useState(0);
  const tile = settledTile ?? (startRegion ? getTile(startRegion) : undefined);
  const [x, y] = [tile?.x, tile?.y];

  useEffect(() => {
    if (!isRegistryMode || x === undefined || y === undefined) return;
    const controller = new AbortController();
    const load = async () => {
      setRequest('running');
      const asked = getSigPacFieldsByCoords(x, y, controller.signal).catch(() => undefined);
      const answer = await Promise.race([asked, wait(LONGEST_WAIT_MS)]);
      if (controller.signal.aborted) return;
      setRequest(answer === undefined ? 'failed' : undefined);
      if (answer) setParcels(answer);
    };
    void load();
    return () => {
      controller.abort();
      setRequest(undefined);
    };
  }, [isRegistryMode, x, y, retries]);

  return {
    parcels,
    isLoading: request === 'running',
    retry: request === 'failed' ? () => setRetries(retries + 1) : undefined,
    /** Once the store knows how close the map has come */
    followMap: (region: Region) => {
      if (useDrawFieldStore.getState().floatPointZoomLevel >= PARCEL_TILE_ZOOM) setSettledTile(getTile(region));
    },
  };
}
