import type { Region } from '@/lib/geometry';

type View = {
  width: number;
  height: number;
  /** Points at both edges where something lies over the map */ top: number;
  bottom: number;
};

/** The region of the whole map that shows a piece of land in what is free of it. */
export function getRegionAround(land: Region, { width, height, top, bottom }: View): Region {
  const freeHeight = Math.max(height - top - bottom, 1);
  // A degree of latitude is longer on the map the farther it lies from the equator.
  const shrink = Math.cos((land.latitude * Math.PI) / 180);
  const degreesPerPoint = Math.max(land.longitudeDelta / width, land.latitudeDelta / shrink / freeHeight);
  const latitudePerPoint = degreesPerPoint * shrink;
  return {
    longitude: land.longitude,
    longitudeDelta: degreesPerPoint * width,
    latitude: land.latitude - ((bottom - top) / 2) * latitudePerPoint,
    latitudeDelta: latitudePerPoint * height,
  };
}
