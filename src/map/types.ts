import type { LayerSpecification } from '@maplibre/maplibre-gl-style-spec';
import type { FeatureCollection } from 'geojson';
import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Coords, Region } from '@/lib/geometry';

/** Where in the map view, in layout points */
export type ViewPosition = { x: number; y: number };

export type MapPressEvent = {
  coordinate: Coords;
  position: ViewPosition;
  /** A press on a marker reaches the map too, with the marker's own coordinate. */
  action: 'press' | 'marker-press';
};
export type MapLongPressEvent = Omit<MapPressEvent, 'action'>;
export type MarkerDragEvent = { coordinate: Coords };

export type UserPosition = Coords & {
  altitude?: number | null;
  heading?: number | null;
  speed?: number | null;
  accuracy?: number | null;
};
export type UserPositionEvent = { nativeEvent: { coordinate: UserPosition } };

export type MapPadding = { top?: number; right?: number; bottom?: number; left?: number };

export type MapCamera = { center: Coords; zoom?: number };

export type MapHandle = {
  animateToRegion: (region: Region, duration?: number) => void;
  /** Without a zoom the present one stays. Zoom levels count tiles of 256 pixels, as `DEFAULT_MAP_ZOOM` does. */
  animateCamera: (camera: MapCamera, duration?: number) => void;
};

/** What each platform's map offers. `MapView` adds to it what is the same on all of them. */
export type BareMapProps = {
  ref?: Ref<MapHandle>;
  initialRegion: Region;
  /** A fixed region: the map follows it. */
  region?: Region;
  /** Covered by something else: the region and the centre reported are those of the rest. */
  mapPadding?: MapPadding;
  /** A still picture that takes no touches */
  isStatic?: boolean;
  onMapReady?: () => void;
  /** All shapes are on the screen for the first time. The satellite picture may follow. */
  onDrawn?: () => void;
  onPress?: (event: MapPressEvent) => void;
  onLongPress?: (event: MapLongPressEvent) => void;
  /** A finger moves the map */
  onPanDrag?: () => void;
  onRegionChange?: (region: Region) => void;
  onRegionChangeComplete?: (region: Region) => void;
  /** This browser can't draw a map at all: nothing of it follows. */
  onImpossible?: () => void;
  /** A piece of a picture of the land could not be had; only browsers tell. */
  onPictureMissing?: () => void;
  /** Drawn as soon as the map is ready */
  children?: ReactNode;
};

export type MapViewProps = Omit<BareMapProps, 'initialRegion'> & {
  /** Without one the map opens where the device roughly is. */
  initialRegion?: Region;
  showsUserLocation?: boolean;
  onUserLocationChange?: (event: UserPositionEvent) => void;
  /** Ordinary views over the map; its children are shapes and markers. */
  overlay?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export type MarkerProps = {
  coordinate: Coords;
  /** The point of the view that lies on the coordinate, as a share of its width and height. Default: the middle. */
  anchor?: { x: number; y: number };
  /** How far it stands beside its place, in layout points */
  offset?: ViewPosition;
  zIndex?: number;
  draggable?: boolean;
  onPress?: (event: MapPressEvent) => void;
  onDragStart?: (event: MarkerDragEvent) => void;
  onDrag?: (event: MarkerDragEvent) => void;
  onDragEnd?: (event: MarkerDragEvent) => void;
  children: ReactNode;
  testID?: string;
  accessibilityLabel?: string;
};

/** How features are drawn: a layer of the style specification without its names, which the map gives. */
export type LayerLook = LayerSpecification extends infer Layer
  ? Layer extends { source: string }
    ? Omit<Layer, 'id' | 'source' | 'source-layer' | 'metadata'>
    : never
  : never;

export type FeatureLayersProps = {
  data: FeatureCollection;
  /** From the lowest to the highest; read once */
  layers: readonly LayerLook[];
  /** A slot of the style under which the layers go, above all that is there already; read once */
  slot: string;
  /** Gets the `id` among the properties of the pressed feature that lies on top (the highest `order`). */
  onPress?: (id: string, event: MapPressEvent) => void;
};
