import {
  Camera,
  GeoJSONSource,
  Images,
  Layer,
  Map as NativeMap,
  RasterSource,
  ViewAnnotation,
  type CameraRef,
  type LayerProps,
  type PressEvent,
  type PressEventWithFeatures,
  type ViewAnnotationRef,
  type ViewStateChangeEvent,
} from '@maplibre/maplibre-react-native';
import { useAssets } from 'expo-asset';
import {
  createContext,
  type ReactElement,
  type ReactNode,
  use,
  useEffect,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Platform, StyleSheet, View, type LayoutChangeEvent, type NativeSyntheticEvent } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import type { Coords, Region } from '@/lib/geometry';
import { noop } from '@/lib/values';
import labelFont from '../../assets/fonts/bold.ttf';
import { type Bounds, getRegionBounds, getTopFeatureId, isTappable, MOVE_MS, movePlace, toMapZoom } from './camera';
import badge from './marks/badge.png';
import hazard from './marks/hazard.png';
import monitoring from './marks/monitoring.png';
import warning from './marks/warning.png';
import { makeMarkerOrder } from './markerOrder';
import type { Picture } from './pictures';
import { LINE_TOLERANCE, makeMapStyle, PICTURE_LOOK, PICTURE_SLOT, TILE_OVERLAP, TILE_SIZE } from './style';
import type { BareMapProps, FeatureLayersProps, MapPressEvent, MarkerProps, ViewPosition } from './types';

/** What the map draws beside texts and outlines: the drawings as files, since a phone's map takes no vectors */
const PICTURES = { badge, hazard, monitoring, warning };
/** A press on a marker is reported twice, as its own and as the map's, in either order and within this time. */
const SAME_PRESS_MS = 40;
/** Half a finger's width would reach into the neighbouring field. */
const HITBOX = { top: 2, right: 2, bottom: 2, left: 2 };

/**
 * What a marker needs of its map: `press` hands its press on, `join` keeps it above those that belong below, and `move`
 * tells where a finger has taken it.
 */
const MarkersContext = createContext({
  press: noop as (event: MapPressEvent) => void,
  join: makeMarkerOrder(),
  move: (from: Coords, _way: ViewPosition): Coords => from,
});

const toCoords = ([longitude, latitude]: readonly number[]): Coords => ({ latitude, longitude });
const toLngLat = ({ latitude, longitude }: Coords): [number, number] => [longitude, latitude];

const readPress = ({ lngLat, point: [x, y] }: PressEvent): Omit<MapPressEvent, 'action'> => ({
  coordinate: toCoords(lngLat),
  position: { x, y },
});

/** A phone has the map at hand. */
export const prepareMap = noop;

export function BareMap(props: BareMapProps) {
  const { ref, initialRegion, region, mapPadding = {}, isStatic = false, children } = props;
  const { onMapReady, onDrawn, onPress, onLongPress, onPanDrag, onRegionChange, onRegionChangeComplete } = props;
  const camera = useRef<CameraRef>(null);
  const mapPress = useRef<ReturnType<typeof setTimeout>>(undefined);
  const markerPressedAt = useRef(0);
  const [size, setSize] = useState({ width: 1, height: 1 });
  const [isReady, setIsReady] = useState(false);
  const [fontFiles, fontError] = useAssets(labelFont); // a full phone has no room for it: then the map goes without names
  const fontUri = fontFiles?.[0].localUri ?? undefined;
  const [firstView] = useState(() => ({ bounds: getRegionBounds(region ?? initialRegion) }));
  const [join] = useState(makeMarkerOrder);
  const shown = useRef<Bounds>(firstView.bounds);
  const move = (from: Coords, way: ViewPosition) => movePlace(from, way, shown.current, size);

  useImperativeHandle(ref, () => ({
    animateToRegion: (target, duration = MOVE_MS) =>
      camera.current?.fitBounds(getRegionBounds(target), { duration, easing: 'ease' }),
    animateCamera: ({ center, zoom }, duration = MOVE_MS) =>
      camera.current?.easeTo({
        center: toLngLat(center),
        duration,
        ...(zoom !== undefined && { zoom: toMapZoom(zoom) }),
      }),
  }));
  useEffect(() => {
    if (isReady && region) camera.current?.fitBounds(getRegionBounds(region), { duration: 0 });
  }, [isReady, region]);

  /** The part of the map that nothing covers; the event's bounds are those of the whole view. */
  const readRegion = ({ center, bounds: [west, south, east, north] }: ViewStateChangeEvent): Region => {
    const { top = 0, right = 0, bottom = 0, left = 0 } = mapPadding;
    return {
      ...toCoords(center),
      latitudeDelta: (north - south) * (1 - (top + bottom) / size.height),
      longitudeDelta: (east - west) * (1 - (left + right) / size.width),
    };
  };
  const pressMap = ({ nativeEvent }: NativeSyntheticEvent<PressEvent | PressEventWithFeatures>) => {
    if (performance.now() - markerPressedAt.current < SAME_PRESS_MS) return;
    mapPress.current = setTimeout(() => onPress?.({ ...readPress(nativeEvent), action: 'press' }), SAME_PRESS_MS);
  };
  const pressMarker = (event: MapPressEvent) => {
    markerPressedAt.current = performance.now();
    clearTimeout(mapPress.current);
    onPress?.(event);
  };

  const takesTouches = !isStatic;
  return (
    <View
      style={StyleSheet.absoluteFill}
      pointerEvents={takesTouches ? 'auto' : 'none'}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout)}
    >
      {(fontUri || fontError) && (
        <NativeMap
          mapStyle={makeMapStyle(fontUri)}
          // A still map lies in lists, where a surface of its own would not scroll along.
          androidView={isStatic ? 'texture' : 'surface'}
          contentInset={mapPadding}
          dragPan={takesTouches}
          touchZoom={takesTouches}
          touchRotate={false}
          touchPitch={false}
          attribution={false}
          logo={false}
          compass={false}
          onPress={pressMap}
          onLongPress={({ nativeEvent }) => onLongPress?.(readPress(nativeEvent))}
          onRegionIsChanging={({ nativeEvent }) => {
            shown.current = nativeEvent.bounds;
            if (nativeEvent.userInteraction) onPanDrag?.();
            onRegionChange?.(readRegion(nativeEvent));
          }}
          onRegionDidChange={({ nativeEvent }) => {
            shown.current = nativeEvent.bounds;
            onRegionChangeComplete?.(readRegion(nativeEvent));
          }}
          onDidFinishLoadingStyle={() => {
            if (isReady) return;
            setIsReady(true);
            onMapReady?.();
            onDrawn?.(); // within a frame or two
          }}
        >
          <Camera ref={camera} initialViewState={firstView} maxZoom={22} />
          <Images images={PICTURES} />
          {isReady && <MarkersContext value={{ press: pressMarker, join, move }}>{children}</MarkersContext>}
        </NativeMap>
      )}
    </View>
  );
}

export function FeatureLayers({ data, layers, slot, onPress }: FeatureLayersProps) {
  const id = useId();
  const press = (event: NativeSyntheticEvent<PressEventWithFeatures>) => {
    const features = event.nativeEvent.features.filter(isTappable);
    if (features.length === 0) return; // goes on to the map
    event.stopPropagation();
    onPress?.(getTopFeatureId(features), { ...readPress(event.nativeEvent), action: 'press' });
  };
  return (
    <GeoJSONSource
      id={id}
      data={data}
      tolerance={LINE_TOLERANCE}
      buffer={TILE_OVERLAP}
      hitbox={HITBOX}
      onPress={onPress && press}
    >
      {layers.map((look, index) => (
        <Layer key={index} {...({ ...look, id: `${id}${index}`, beforeId: slot } as LayerProps)} />
      ))}
    </GeoJSONSource>
  );
}

export function PictureLayer({ tiles, minzoom, maxzoom }: Picture) {
  const id = useId();
  return (
    <RasterSource id={id} tiles={[tiles]} tileSize={TILE_SIZE} minzoom={minzoom} maxzoom={maxzoom}>
      <Layer {...PICTURE_LOOK} id={`${id}0`} beforeId={PICTURE_SLOT} />
    </RasterSource>
  );
}

const IS_IPHONE = Platform.OS === 'ios';
/**
 * In layout points: more than a thumb rolls while it presses, and less than it takes until the map itself begins to move.
 * Then the map no longer does.
 */
const GRIP = 6;
/** Shorter than the map's own long press, which would keep the marker where it is. */
const HOLD_MS = 400;

type FingerProps = {
  isEnabled: boolean;
  onTake: () => void;
  /** Gets how far the finger is from where it took hold. */
  onMove: (way: ViewPosition) => void;
  onLeave: (way: ViewPosition) => void;
  children: ReactElement;
};

/** An iPhone's map drags a marker only after a long press, and tells where to at the end: there it follows the finger. */
function Finger({ isEnabled, onTake, onMove, onLeave, children }: FingerProps) {
  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(isEnabled)
    .minDistance(GRIP)
    .onStart(onTake)
    .onUpdate(({ translationX: x, translationY: y }) => onMove({ x, y }))
    .onEnd(({ translationX: x, translationY: y }) => onLeave({ x, y }));
  // Drawing asks people to hold a corner before they move it.
  const hold = Gesture.LongPress().runOnJS(true).enabled(isEnabled).minDuration(HOLD_MS);
  return <GestureDetector gesture={Gesture.Simultaneous(hold, drag)}>{children}</GestureDetector>;
}

/**
 * An iPhone's map keeps a pressed marker selected, and when that one goes, it presses the ground where a finger was last.
 * So it is let go soon, but not at once: the map would be told of neither.
 */
const SELECTED_MS = 200;

const MIDDLE = { x: 0.5, y: 0.5 };
const NO_OFFSET = { x: 0, y: 0 };

export function Marker(props: MarkerProps) {
  const {
    coordinate,
    anchor = MIDDLE,
    offset = NO_OFFSET,
    zIndex = 0,
    draggable,
    onPress,
    onDragStart,
    onDrag,
    onDragEnd,
    children,
  } = props;
  const map = use(MarkersContext);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const annotation = useRef<ViewAnnotationRef>(null);
  const [round, setRound] = useState(0);
  useEffect(() => map.join(zIndex, () => setRound((last) => last + 1)), [map.join, zIndex]);
  useEffect(() => {
    // Android shows a picture of them. Asked for at once, it would be taken before they have changed.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => annotation.current?.refresh());
    });
    return () => cancelAnimationFrame(frame);
  }, [children]);
  const pressedAt = useRef(-Infinity);
  const press = ({ nativeEvent }: NativeSyntheticEvent<PressEvent>) => {
    pressedAt.current = performance.now();
    // The marker's own numbers, not those of the finger: drawing compares them with a vertex.
    const event: MapPressEvent = { ...readPress(nativeEvent), coordinate, action: 'marker-press' };
    onPress?.(event);
    map.press(event);
  };

  const [isSelected, setSelected] = useState(false);
  useEffect(() => {
    if (!isSelected) return;
    const release = setTimeout(() => setSelected(false), SELECTED_MS);
    return () => clearTimeout(release);
  }, [isSelected]);
  const select = (event: NativeSyntheticEvent<PressEvent>) => {
    setSelected(true);
    // A finger just beside the marker selects it without a press. The map also selects it again when its size changes.
    if (performance.now() - pressedAt.current > 2 * SELECTED_MS) press(event);
  };
  const drag =
    (tell: MarkerProps['onDrag']) =>
    ({ nativeEvent }: NativeSyntheticEvent<PressEvent>) =>
      tell?.({ coordinate: toCoords(nativeEvent.lngLat) });

  // Under the finger it stays the same one and looks as before: the map takes one of another size down, and the finger
  // would lose it.
  const [held, setHeld] = useState<{ place: Coords; children: ReactNode; round: number }>();
  const takenAt = useRef(coordinate);
  const take = () => {
    takenAt.current = coordinate;
    setHeld({ place: coordinate, children, round });
    onDragStart?.({ coordinate });
  };
  const carry = (way: ViewPosition) => {
    const place = map.move(takenAt.current, way);
    setHeld((last) => last && { ...last, place });
    onDrag?.({ coordinate: place });
  };
  const leave = (way: ViewPosition) => {
    setHeld(undefined);
    onDragEnd?.({ coordinate: map.move(takenAt.current, way) });
  };

  const view = (
    <View
      collapsable={false}
      testID={props.testID}
      accessibilityLabel={props.accessibilityLabel}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      {held ? held.children : children}
    </View>
  );
  return (
    <ViewAnnotation
      key={held?.round ?? round}
      ref={annotation}
      lngLat={toLngLat(held?.place ?? coordinate)}
      anchor="top-left"
      offset={[offset.x - anchor.x * size.width, offset.y - anchor.y * size.height]}
      draggable={draggable && !IS_IPHONE}
      onPress={press}
      selected={IS_IPHONE && isSelected}
      onSelect={IS_IPHONE ? select : undefined}
      onDragStart={drag(onDragStart)}
      onDrag={drag(onDrag)}
      onDragEnd={drag(onDragEnd)}
      style={{ zIndex }}
    >
      {IS_IPHONE && draggable !== undefined ? (
        <Finger isEnabled={draggable} onTake={take} onMove={carry} onLeave={leave}>
          {view}
        </Finger>
      ) : (
        view
      )}
    </ViewAnnotation>
  );
}
