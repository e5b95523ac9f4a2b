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
import { createContext, type ReactElement, use, useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  View,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import type { Coords, Region } from '@/lib/geometry';
import { noop } from '@/lib/values';
import labelFont from '../../assets/fonts/bold.ttf';
import {
  type Bounds,
  findOnView,
  getRegionBounds,
  getTopFeatureId,
  isTappable,
  MOVE_MS,
  movePlace,
  toMapZoom,
} from './camera';
import { findHand, type Hand, type Handle, LIFT, makeHolding, useHand } from './hand';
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

const IS_IPHONE = Platform.OS === 'ios';
/** As long as Android's own long press, and shorter than that of an iPhone's map, which would keep a marker where it is */
const HOLD_MS = 400;

/** Its view stands beside its place on the ground. */
type PlacedHandle = Handle & { place: Coords };

/**
 * What a marker needs of its map: `press` hands its press on, `join` keeps it above those that belong below, `move` tells
 * where a finger has taken it, and `handles` has all that can be dragged.
 */
const MarkersContext = createContext({
  press: noop as (event: MapPressEvent) => void,
  join: makeMarkerOrder(),
  move: (from: Coords, _way: ViewPosition): Coords => from,
  handles: new Set<PlacedHandle>(),
  isPinched: false,
});

const toCoords = ([longitude, latitude]: readonly number[]): Coords => ({ latitude, longitude });
const toLngLat = ({ latitude, longitude }: Coords): [number, number] => [longitude, latitude];

const readPress = ({ lngLat, point: [x, y] }: PressEvent): Omit<MapPressEvent, 'action'> => ({
  coordinate: toCoords(lngLat),
  position: { x, y },
});

/** A phone has the map at hand. */
export const prepareMap = noop;

/**
 * The fingers on a map. An iPhone's markers feel by themselves that they are held. Android's are pictures, which feel
 * nothing: there it is reckoned which one a finger is on. A second finger takes hold of the map on both.
 */
function useFingers(handles: ReadonlySet<PlacedHandle>, findUnder: (finger: ViewPosition) => Hand | undefined) {
  const [isPinched, setPinched] = useState(false);
  const [isResting, setResting] = useState(false);
  const [holding] = useState(() => makeHolding(HOLD_MS, setResting));
  useEffect(() => holding.forget, [holding]);
  // Not `locationX`: on Android it counts from whatever the finger has come to since, such as a button above the map.
  const getFirst = ({ nativeEvent }: GestureResponderEvent): ViewPosition => {
    const { pageX: x, pageY: y } = nativeEvent.touches[0]!;
    return { x, y };
  };
  const end = ({ nativeEvent }: GestureResponderEvent) => {
    holding.end();
    setPinched(nativeEvent.touches.length > 1);
  };
  return {
    isPinched: IS_IPHONE && isPinched, // else Android would draw all markers anew, for nothing
    isResting,
    isOnMarker: holding.isOnMarker,
    onTouchStart(event: GestureResponderEvent) {
      const isSecond = event.nativeEvent.touches.length > 1;
      setPinched(isSecond);
      holding.end();
      // Of the finger that has a marker an iPhone tells no more: this is another one.
      for (const { hand } of handles) hand.leave();
      if (isSecond || IS_IPHONE) return;
      const { locationX: x, locationY: y } = event.nativeEvent.touches[0]!;
      holding.begin(getFirst(event), findUnder({ x, y }));
    },
    onTouchMove: (event: GestureResponderEvent) => holding.move(getFirst(event)),
    onTouchEnd: end,
    onTouchCancel: end,
  };
}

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
  const [handles] = useState(() => new Set<PlacedHandle>());
  const { isPinched, isResting, isOnMarker, ...touches } = useFingers(handles, (finger) => {
    const onView = Array.from(handles, ({ place, left, top, ...handle }) => {
      const { x, y } = findOnView(place, shown.current, size);
      return { ...handle, left: x + left, top: y + top };
    });
    return findHand(finger, onView);
  });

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
      {...touches}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout)}
    >
      {(fontUri || fontError) && (
        <NativeMap
          mapStyle={makeMapStyle(fontUri)}
          // A still map lies in lists, where a surface of its own would not scroll along.
          androidView={isStatic ? 'texture' : 'surface'}
          contentInset={mapPadding}
          dragPan={takesTouches && !isResting}
          touchZoom={takesTouches}
          touchRotate={false}
          touchPitch={false}
          attribution={false}
          logo={false}
          compass={false}
          onPress={pressMap}
          onLongPress={({ nativeEvent }) => !isOnMarker() && onLongPress?.(readPress(nativeEvent))}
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
          {isReady && (
            <MarkersContext value={{ press: pressMarker, join, move, handles, isPinched }}>{children}</MarkersContext>
          )}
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

/** In layout points: no finger goes so far. */
const NEVER = 10_000;

type FingerProps = {
  isEnabled: boolean;
  hand: Hand;
  children: ReactElement;
};

/** An iPhone's map tells only at the end where a marker was dragged to. Here it follows the finger, and the map stays. */
function Finger({ isEnabled, hand, children }: FingerProps) {
  const hold = Gesture.Pan()
    .runOnJS(true)
    .enabled(isEnabled)
    .activateAfterLongPress(HOLD_MS)
    .minDistance(NEVER) // else a way of exactly ten points would take it at once
    .onStart(({ translationX: x, translationY: y }) => hand.take({ x, y }))
    .onUpdate(({ translationX: x, translationY: y }) => hand.carry({ x, y }))
    .onEnd(hand.leave);
  return <GestureDetector gesture={hold}>{children}</GestureDetector>;
}

/**
 * An iPhone's map keeps a pressed marker selected, and when that one goes, it presses the ground where a finger was last.
 * So it is let go soon, but not at once: the map would be told of neither.
 */
const SELECTED_MS = 200;

const MIDDLE = { x: 0.5, y: 0.5 };
const NO_OFFSET = { x: 0, y: 0 };

export function Marker(props: MarkerProps) {
  const { coordinate, anchor = MIDDLE, offset = NO_OFFSET, zIndex = 0, draggable, onPress, children } = props;
  const map = use(MarkersContext);
  const { hand, isHeld, place } = useHand(props, map.move);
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
  }, [children, isHeld]);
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

  // Android's picture of a marker ends at its view, so that has to grow. An iPhone's map takes down one that grows, and the
  // finger would lose it.
  const growth = isHeld && !IS_IPHONE ? LIFT : 1;
  const [width, height] = [size.width * growth, size.height * growth];
  const [left, top] = [offset.x - anchor.x * width, offset.y - anchor.y * height];
  const { latitude, longitude } = place;
  useEffect(() => {
    if (!draggable) return;
    const handle = { hand, place: { latitude, longitude }, left, top, width, height };
    map.handles.add(handle);
    return () => void map.handles.delete(handle);
  }, [map.handles, hand, draggable, latitude, longitude, left, top, width, height]);
  // Under the finger it stays the same one.
  const [shownRound, setShownRound] = useState(round);
  if (!isHeld && shownRound !== round) setShownRound(round);

  const view = (
    <View
      collapsable={false}
      testID={props.testID}
      accessibilityLabel={props.accessibilityLabel}
      style={growth > 1 && { width, height }}
    >
      <View
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        style={{
          alignSelf: 'flex-start',
          transform: [{ scale: isHeld ? LIFT : 1 }],
          transformOrigin: IS_IPHONE ? `${100 * anchor.x}% ${100 * anchor.y}%` : 'top left',
        }}
      >
        {children}
      </View>
    </View>
  );
  return (
    <ViewAnnotation
      key={shownRound}
      ref={annotation}
      lngLat={toLngLat(place)}
      anchor="top-left"
      offset={[left, top]}
      onPress={press}
      selected={IS_IPHONE && isSelected}
      onSelect={IS_IPHONE ? select : undefined}
      style={{ zIndex }}
    >
      {IS_IPHONE && draggable !== undefined ? (
        <Finger isEnabled={draggable && !map.isPinched} hand={hand}>
          {view}
        </Finger>
      ) : (
        view
      )}
    </ViewAnnotation>
  );
}
