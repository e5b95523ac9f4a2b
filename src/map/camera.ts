import type { Coords, Region } from '@/lib/geometry';
import type { ViewPosition } from './types';

export type Bounds = [west: number, south: number, east: number, north: number];

/** How long the camera takes to get somewhere unless told otherwise, in milliseconds */
export const MOVE_MS = 500;

export const getRegionBounds = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): Bounds => [
  longitude - longitudeDelta / 2,
  Math.max(latitude - latitudeDelta / 2, -85),
  longitude + longitudeDelta / 2,
  Math.min(latitude + latitudeDelta / 2, 85),
];

/** Where a finger takes a place on a map that shows these bounds. Within one view the degrees are even enough. */
export const movePlace = (
  { latitude, longitude }: Coords,
  { x, y }: ViewPosition,
  [west, south, east, north]: Bounds,
  { width, height }: { width: number; height: number },
): Coords => ({
  latitude: latitude - (y / height) * (north - south),
  longitude: longitude + (x / width) * (east - west),
});

/** Where a place lies on a map that shows these bounds */
export const findOnView = (
  { latitude, longitude }: Coords,
  [west, south, east, north]: Bounds,
  { width, height }: { width: number; height: number },
): ViewPosition => ({
  x: ((longitude - west) / (east - west)) * width,
  y: ((north - latitude) / (north - south)) * height,
});

/** The app's zoom levels count tiles of 256 pixels, the map's own tiles of 512. */
export const toMapZoom = (zoom: number) => zoom - 1;

type PressedFeature = { properties?: { id?: unknown; order?: number; tappable?: boolean } | null };

export const isTappable = ({ properties }: PressedFeature) => properties?.tappable !== false;

/** Of features under one finger, the one drawn last */
export function getTopFeatureId(features: readonly PressedFeature[]): string {
  const order = (feature: PressedFeature) => feature.properties?.order ?? 0;
  const top = features.reduce((highest, feature) => (order(feature) > order(highest) ? feature : highest));
  return String(top.properties?.id ?? '');
}
