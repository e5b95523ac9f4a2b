import {
  getCircleRegion,
  getFieldsRegion,
  getFieldsRegionByGeometries,
  getIrrigationZoneRegion,
  getPolygonsRegion,
  withPlace,
  type Coords,
  type Point,
  type Region,
  type Rings,
} from '@/lib/geometry';

type InitialRegionSources = {
  geometryInput?: {
    polygon?: readonly Coords[] | null;
    circle?: { center: Coords; radius: number } | null;
  } | null;
  fields?: readonly { geometry: Rings }[];
  irrigationZone?: { geometries: readonly { geometry: Rings }[] } | null;
  geometries?: readonly Rings[];
  /** What has to be in sight as well, wherever it stands */
  place?: Point | null;
};

function getInitialRegion({
  geometryInput,
  fields,
  irrigationZone,
  geometries,
}: InitialRegionSources): Region | undefined {
  if (geometryInput?.polygon) return getPolygonsRegion([geometryInput.polygon]);
  if (geometryInput?.circle) return getCircleRegion(geometryInput.circle);
  if (fields?.length) return getFieldsRegion(fields);
  if (irrigationZone?.geometries.length) return getIrrigationZoneRegion(irrigationZone);
  return geometries?.length ? getFieldsRegionByGeometries(geometries) : undefined;
}

/** The first of these that there is; without any, the map keeps its own region. */
export function useInitialMapRegion({ place, ...sources }: InitialRegionSources): { initialRegion?: Region } {
  const region = getInitialRegion(sources);
  return region ? { initialRegion: place ? withPlace(region, place) : region } : {};
}
