import { useEffect, useRef } from 'react';
import type { TrackPoint } from '@/farm/jobs/track';
import { type Coords, getPolygonsRegion } from '@/lib/geometry';
import type { MapHandle, UserPositionEvent } from '@/map';
import { DEFAULT_MAP_ZOOM } from '@/ui/constants';

/** Positions may come faster than the map can follow. */
const MOVE_EVERY_MS = 900;

/** The driver's map goes with him. It stays where a finger has moved it, until he asks for his place again. */
export function useDriverCamera(isRunning: boolean) {
  const map = useRef<MapHandle>(null);
  const place = useRef<Coords>(null);
  const movedAt = useRef(0);
  const isFollowing = useRef(true);
  return {
    map,
    letGo() {
      isFollowing.current = false;
    },
    follow({ nativeEvent: { coordinate } }: UserPositionEvent) {
      const { latitude, longitude } = coordinate;
      if (!latitude || !longitude) return; // a device without a fix
      const isFirst = !place.current;
      place.current = { latitude, longitude };
      const isDue = isFirst || (isRunning && performance.now() - movedAt.current >= MOVE_EVERY_MS);
      if (!isFollowing.current || !isDue) return;
      movedAt.current = performance.now();
      // At first the map is there at once: on a way to him it would load land and track that nobody looks at.
      if (isFirst) map.current?.animateCamera({ center: place.current, zoom: DEFAULT_MAP_ZOOM }, 0);
      else map.current?.animateCamera({ center: place.current });
    },
    findMe() {
      if (!place.current) return;
      isFollowing.current = true;
      map.current?.animateCamera({ center: place.current });
    },
  };
}

/** Whoever looks on sees all that was driven, until he moves the map himself. */
export function useOnlookerCamera(tracks: readonly (readonly TrackPoint[])[], isFollowing: boolean) {
  const map = useRef<MapHandle>(null);
  const frame = () => {
    if (isFollowing && tracks.some((track) => track.length > 0))
      map.current?.animateToRegion(getPolygonsRegion(tracks));
  };
  useEffect(frame, [tracks, isFollowing]);
  return { map, frame };
}
