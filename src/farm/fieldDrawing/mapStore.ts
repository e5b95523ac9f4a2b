import { create } from 'zustand';
import type { Coords, Region } from '@/lib/geometry';
import { roundTo } from '@/lib/numbers';
import type { MapCamera, MapLongPressEvent, MapPressEvent } from '@/map';
import { getMapRegionZoomLevel } from '../fields/geometry';
import type { Field } from '../fields/types';
import type { MapDimensions } from './geometry';
import { PolygonTypeEnum, type DrawingMode } from './modes';
import type { Parcel } from './parcels';

/** A field, or anything else with an outline of its kind, that is drawn anew */
export type ExistingField = Pick<Field, 'id' | 'geometry' | 'geometryHint'>;

const initialState = {
  /** Whole levels */
  zoomLevel: 0,
  /** To two decimals */
  floatPointZoomLevel: 0,
  polygonType: PolygonTypeEnum.Shape as DrawingMode,
  mapCenter: null as Region | null,
  /** In layout points */
  mapDimensions: null as MapDimensions | null,
  /** Where the camera is to go */
  animateMapTo: null as MapCamera | null,
  existingField: null as ExistingField | null,
  userFirstLocatedAt: null as Coords | null,
  userLocation: null as Coords | null,
  /** The last press: each is a record of its own, so that two on the same spot are two. */
  onMapPressParams: null as MapPressEvent | null,
  onMapLongPressParams: null as MapLongPressEvent | null,
  /** Ids, in the order of picking */
  selectedFields: [] as readonly string[],
  /** Of the registry */
  pickedParcel: null as Parcel | null,
};

type MapState = typeof initialState;
type MapActions = {
  setPolygonType: (polygonType: DrawingMode) => void;
  setMapCenter: (mapCenter: Region) => void;
  setMapDimensions: (mapDimensions: MapDimensions) => void;
  setAnimateMapTo: (animateMapTo: MapCamera) => void;
  setExistingField: (existingField: ExistingField) => void;
  setUserLocation: (position: Coords) => void;
  setOnMapPressParams: (press: MapPressEvent) => void;
  setOnMapLongPressParams: (press: MapLongPressEvent) => void;
  /** Picks a field, or puts it back. */
  setSelectedFields: (id: string) => void;
  pickParcel: (parcel: Parcel) => void;
  resetStore: () => void;
};

/** What happens on the map of the drawing screen. The drawings follow it; see `reactions.ts`. */
export const useDrawFieldStore = create<MapState & MapActions>()((set) => ({
  ...initialState,
  setPolygonType: (polygonType) => set({ polygonType }),
  setMapCenter: (mapCenter) =>
    set(({ mapDimensions }) => {
      const zoom = getMapRegionZoomLevel(mapCenter, false, mapDimensions?.width);
      return { mapCenter, zoomLevel: Math.round(zoom), floatPointZoomLevel: roundTo(zoom, 2) };
    }),
  setMapDimensions: ({ width, height }) => set({ mapDimensions: { width, height } }),
  setAnimateMapTo: (animateMapTo) => set({ animateMapTo }),
  setExistingField: (existingField) => set({ existingField }),
  setUserLocation: (position) =>
    set(({ userFirstLocatedAt }) => ({
      userLocation: position,
      userFirstLocatedAt: userFirstLocatedAt ?? position,
    })),
  setOnMapPressParams: (press) => set({ onMapPressParams: { ...press } }),
  setOnMapLongPressParams: (press) => set({ onMapLongPressParams: { ...press } }),
  setSelectedFields: (id) =>
    set(({ selectedFields }) => ({
      selectedFields: selectedFields.includes(id)
        ? selectedFields.filter((selected) => selected !== id)
        : [...selectedFields, id],
    })),
  pickParcel: (pickedParcel) => set({ pickedParcel }),
  resetStore: () => set(initialState),
}));
