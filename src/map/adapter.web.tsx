import type { Feature } from 'geojson';
import type * as maplibregl from 'maplibre-gl';
import { createContext, use, useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
import { createPortal, flushSync } from 'react-dom';
import type { Coords, Region } from '@/lib/geometry';
import { getRegionBounds, getTopFeatureId, isTappable, MOVE_MS, toMapZoom } from './camera';
import { drawnMarks, MARK_SCALE } from './drawnMarks';
import { findHand, type Hand, LIFT, makeHolding, TOUCH_TOLERANCE, useHand } from './hand';
import { addMapCss } from './mapCss';
import type { Picture } from './pictures';
import { findNewLooks } from './shapeData';
import { LINE_TOLERANCE, makeMapStyle, PICTURE_LOOK, PICTURE_SLOT, TILE_OVERLAP, TILE_SIZE } from './style';
import type { BareMapProps, FeatureLayersProps, MapPadding, MapPressEvent, MarkerProps } from './types';
import { type MapLibrary, useMapLibrary } from './webLibrary';

export { prepareMap } from './webLibrary';

addMapCss();

const LONG_PRESS_MS = 500;

type PointerEvent = maplibregl.MapMouseEvent | maplibregl.MapTouchEvent;

/** What the elements on a map share with it */
type WebMap = {
  library: MapLibrary;
  map: maplibregl.Map;
  isRemoved: boolean;
  layerPresses: Map<string, { press: FeatureLayersProps['onPress'] }>;
  markerPresses: Map<Element, () => MapPressEvent>;
  /** Those of the markers that can be dragged */
  hands: Map<Element, Hand>;
};
const WebMapContext = createContext<WebMap | null>(null);

function useWebMap(): WebMap {
  const webMap = use(WebMapContext);
  if (!webMap) throw new Error('Shapes and markers belong inside a MapView');
  return webMap;
}

const fillPadding = (padding: MapPadding = {}) => ({
  top: padding.top ?? 0,
  right: padding.right ?? 0,
  bottom: padding.bottom ?? 0,
  left: padding.left ?? 0,
});
const toCoords = ({ lat, lng }: maplibregl.LngLat): Coords => ({ latitude: lat, longitude: lng });
const toLngLat = ({ latitude, longitude }: Coords): [number, number] => [longitude, latitude];
const getMarkerElement = ({ originalEvent }: PointerEvent) =>
  (originalEvent.target as Element).closest('.maplibregl-marker');

/** The part of the map that nothing covers */
function getRegion(map: maplibregl.Map): Region {
  const { top, right, bottom, left } = fillPadding(map.getPadding());
  const { clientWidth, clientHeight } = map.getContainer();
  const northWest = map.unproject([left, top]);
  const southEast = map.unproject([clientWidth - right, clientHeight - bottom]);
  return {
    ...toCoords(map.getCenter()),
    latitudeDelta: northWest.lat - southEast.lat,
    longitudeDelta: southEast.lng - northWest.lng,
  };
}

/** A map hears late that its room has changed. Who moves it by then would aim with the old size: it takes the new one first. */
function takeSize(map: maplibregl.Map): maplibregl.Map {
  const { clientWidth, clientHeight } = map.getContainer();
  const canvas = map.getCanvas();
  const isRight = canvas.clientWidth === clientWidth && canvas.clientHeight === clientHeight;
  return isRight || clientWidth === 0 ? map : map.resize().redraw();
}

/** A finger or the mouse button held still. Its release is no press any more: `isHeld` tells. */
function listenToLongPresses(map: maplibregl.Map, onLongPress: (event: PointerEvent) => void) {
  const state = { isHeld: false };
  let timer: ReturnType<typeof setTimeout> | undefined;
  let start: maplibregl.Point | undefined;
  const begin = (event: PointerEvent) => {
    clearTimeout(timer);
    state.isHeld = false;
    start = event.point;
    if ('points' in event && event.points.length > 1) return;
    timer = setTimeout(() => {
      state.isHeld = true;
      onLongPress(event);
    }, LONG_PRESS_MS);
  };
  const move = (event: PointerEvent) => {
    if (start && event.point.dist(start) > TOUCH_TOLERANCE) clearTimeout(timer);
  };
  const end = () => clearTimeout(timer);
  for (const type of ['mousedown', 'touchstart'] as const) map.on(type, begin);
  for (const type of ['mousemove', 'touchmove'] as const) map.on(type, move);
  for (const type of ['mouseup', 'touchend', 'touchcancel', 'remove'] as const) map.on(type, end);
  return state;
}

/** Two fingers zoom, also when one of them has a marker: that stays where it is by then. */
function listenToHands(map: maplibregl.Map, hands: WebMap['hands']) {
  const holding = makeHolding(LONG_PRESS_MS, (isResting) => map.dragPan[isResting ? 'disable' : 'enable']());
  const findUnder = (event: PointerEvent) => {
    if (!hands.has(getMarkerElement(event)!)) return undefined;
    const { x, y } = map.getContainer().getBoundingClientRect();
    const handles = Array.from(hands).flatMap(([{ children }, hand]) =>
      // One that has just gone has no view any more.
      Array.from(children, (view) => {
        const { left, top, width, height } = view.getBoundingClientRect();
        return { hand, left: left - x, top: top - y, width, height };
      }),
    );
    return findHand(event.point, handles);
  };
  map.on('touchstart', (event) => {
    if (event.points.length > 1) holding.end();
    else holding.begin(event.point, findUnder(event));
  });
  map.on('mousedown', (event) => {
    const { button, ctrlKey } = event.originalEvent;
    if (button !== 0 || ctrlKey) return; // opens a menu, and nobody is told when the button goes up
    const hand = findUnder(event);
    if (hand) event.preventDefault(); // the map would come along
    holding.begin(event.point, hand, true);
    addEventListener('mouseup', holding.end, { once: true }); // also beside the map, which is not told of that
  });
  for (const type of ['mousemove', 'touchmove'] as const)
    map.on(type, (event: PointerEvent) => holding.move(event.point));
  map.on('touchcancel', holding.end);
  map.on('touchend', ({ originalEvent }) => {
    if (holding.end() && originalEvent.cancelable) originalEvent.preventDefault(); // a small way would count as a press, too
  });
  map.on('remove', holding.forget);
  // Windows opens its menu where a finger has held something.
  map.getCanvasContainer().addEventListener('contextmenu', (event) => {
    const isByFinger = 'pointerType' in event && event.pointerType === 'touch';
    if (isByFinger && hands.has((event.target as Element).closest('.maplibregl-marker')!)) event.preventDefault();
  });
}

/** The arrow keys move a map that has the focus, and Enter presses what has come to its middle. */
function listenToEnter(map: maplibregl.Map) {
  const canvas = map.getCanvas();
  canvas.addEventListener('keydown', ({ key }) => {
    if (key !== 'Enter') return;
    const { x, y } = map.project(map.getCenter());
    const { left, top } = canvas.getBoundingClientRect();
    const press = { bubbles: true, clientX: left + x, clientY: top + y };
    for (const type of ['mousedown', 'mouseup', 'click']) canvas.dispatchEvent(new MouseEvent(type, press));
  });
}

/** Nothing where the browser has no WebGL, or no longer gives any */
function makeMap(library: MapLibrary, options: maplibregl.MapOptions): maplibregl.Map | undefined {
  try {
    return new library.Map(options);
  } catch (error) {
    if (error instanceof library.GPUInitializationError) return undefined;
    throw error;
  }
}

export function BareMap(props: BareMapProps) {
  const library = useMapLibrary();
  return library && <LoadedMap {...props} library={library} />;
}

function LoadedMap({ library, ...props }: BareMapProps & { library: MapLibrary }) {
  const { ref, initialRegion, region, mapPadding, isStatic = false, children } = props;
  const container = useRef<HTMLDivElement>(null);
  const [webMap, setWebMap] = useState<WebMap | null>(null);
  // The map is made once; its listeners find the handlers of the latest drawing here.
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  useEffect(() => {
    const map = makeMap(library, {
      container: container.current!,
      style: makeMapStyle(),
      center: toLngLat(initialRegion),
      interactive: !isStatic,
      attributionControl: false,
      dragRotate: false,
      pitchWithRotate: false,
      touchPitch: false,
      fadeDuration: 100,
      clickTolerance: TOUCH_TOLERANCE,
      trackResize: false, // it would draw a map that is hidden by another tab, and once more when that is left
    });
    if (!map) {
      latest.current.onImpossible?.();
      return;
    }
    map.touchZoomRotate.disableRotation();
    map.keyboard.disableRotation();
    const made: WebMap = {
      library,
      map,
      isRemoved: false,
      layerPresses: new Map(),
      markerPresses: new Map(),
      hands: new Map(),
    };
    listenToHands(map, made.hands);

    let isOpened = false;
    const open = () => {
      if (isOpened || map.getContainer().clientWidth === 0) return; // a tab in the background has no size yet
      isOpened = true;
      map.setPadding(fillPadding(latest.current.mapPadding));
      map.fitBounds(getRegionBounds(latest.current.region ?? initialRegion), { duration: 0 });
    };
    open();
    const sizes = new ResizeObserver(() => {
      takeSize(map);
      open();
    });
    sizes.observe(map.getContainer());

    const longPress = listenToLongPresses(map, (event) => {
      if (getMarkerElement(event)) return;
      const { x, y } = event.point;
      latest.current.onLongPress?.({ coordinate: toCoords(event.lngLat), position: { x, y } });
    });
    listenToEnter(map);
    map.on('click', (event) => {
      if (longPress.isHeld || event.originalEvent.detail > 1) return; // the second half of a double click zooms
      const pressMarker = made.markerPresses.get(getMarkerElement(event)!);
      if (pressMarker) {
        const press = pressMarker(); // on its own line: a map that takes no presses still has markers that do
        latest.current.onPress?.(press);
        return;
      }
      const { x, y } = event.point;
      const press: MapPressEvent = { coordinate: toCoords(event.lngLat), position: { x, y }, action: 'press' };
      const layers = [...made.layerPresses.keys()];
      const features = layers.length > 0 ? map.queryRenderedFeatures(event.point, { layers }).filter(isTappable) : [];
      const topLayer = features[0]?.layer.id;
      const onTopLayer = features.filter(({ layer }) => layer.id === topLayer);
      if (topLayer) made.layerPresses.get(topLayer)?.press?.(getTopFeatureId(onTopLayer), press);
      else latest.current.onPress?.(press);
    });
    map.on('drag', () => latest.current.onPanDrag?.());
    map.on('move', () => latest.current.onRegionChange?.(getRegion(map)));
    map.on('moveend', () => latest.current.onRegionChangeComplete?.(getRegion(map)));
    // Tells the journeys that the shapes are drawn for the first time, then that all is, and where things are.
    const { dataset } = map.getContainer();
    map.on('movestart', () => delete dataset.bounds);
    map.on('idle', () => {
      dataset.bounds = JSON.stringify(map.getBounds().toArray().flat());
    });
    const tellDrawn = () => {
      const shapes = Object.entries(map.getStyle().sources).filter(([, { type }]) => type === 'geojson');
      if (shapes.length === 0 || !shapes.every(([id]) => map.isSourceLoaded(id))) return;
      map.off('render', tellDrawn);
      dataset.drawn = '';
      latest.current.onDrawn?.();
    };
    map.on('error', (event) => {
      const { sourceId = '' } = event as { sourceId?: string };
      if (map.getSource(sourceId)?.type === 'raster') latest.current.onPictureMissing?.();
      else console.error(event.error);
    });
    map.setMissingStyleImageResolver(async (name) => {
      const draw = drawnMarks[name];
      if (draw) map.addImage(name, await draw(), { pixelRatio: MARK_SCALE });
    });
    // Not the event "load": that one waits for all pictures, and on a field without signal they never come.
    map.once('style.load', () => {
      map.on('render', tellDrawn);
      // At once: the map would first be drawn without its shapes, and from then on let every label fade in.
      flushSync(() => {
        setWebMap(made);
        latest.current.onRegionChangeComplete?.(getRegion(map));
        latest.current.onMapReady?.();
      });
    });
    return () => {
      made.isRemoved = true;
      sizes.disconnect();
      setWebMap(null);
      map.remove();
    };
    // The first region and the stillness of a map are for life.
  }, []);

  useEffect(() => {
    const map = webMap?.map;
    if (map && region) takeSize(map).fitBounds(getRegionBounds(region), { duration: 0 });
  }, [webMap, region]);
  const { top, right, bottom, left } = fillPadding(mapPadding);
  useEffect(() => {
    const next = { top, right, bottom, left };
    const held = webMap && fillPadding(webMap.map.getPadding());
    // To set the same again would count as a move.
    if (held && Object.values(held).join() !== Object.values(next).join()) webMap.map.setPadding(next);
  }, [webMap, top, right, bottom, left]);

  useImperativeHandle(ref, () => {
    const getMap = () => webMap && takeSize(webMap.map);
    return {
      animateToRegion: (target, duration = MOVE_MS) =>
        getMap()?.fitBounds(getRegionBounds(target), { duration, linear: true }),
      animateCamera: ({ center, zoom }, duration = MOVE_MS) =>
        getMap()?.easeTo({ center: toLngLat(center), duration, ...(zoom !== undefined && { zoom: toMapZoom(zoom) }) }),
    };
  }, [webMap]);

  return (
    <>
      <div ref={container} style={{ position: 'absolute', inset: 0, pointerEvents: isStatic ? 'none' : undefined }} />
      {webMap && <WebMapContext value={webMap}>{children}</WebMapContext>}
    </>
  );
}

/**
 * The look of a shape is read from its state first: a press that colours one is drawn with the next frame, without sending
 * any data to the map's worker.
 */
const withStates = (paint: object = {}) =>
  Object.fromEntries(
    Object.entries(paint).map(([name, value]) => [
      name,
      Array.isArray(value) && value[0] === 'get' ? ['coalesce', ['feature-state', value[1]], value] : value,
    ]),
  );

export function FeatureLayers({ data, layers, slot, onPress }: FeatureLayersProps) {
  const webMap = useWebMap();
  const id = useId();
  const pressed = useRef({ press: onPress });
  const shown = useRef(data);
  const repainted = useRef(new Set<Feature['id']>());
  useEffect(() => {
    pressed.current.press = onPress;
  }, [onPress]);
  const isPressable = Boolean(onPress);

  useEffect(() => {
    const { map } = webMap;
    map.addSource(id, { type: 'geojson', data, tolerance: LINE_TOLERANCE, buffer: TILE_OVERLAP, promoteId: 'id' });
    shown.current = data;
    repainted.current.clear();
    const layerIds = layers.map((look, index) => {
      const layerId = `${id}${index}`;
      const paint = withStates(look.paint);
      map.addLayer({ ...look, paint, id: layerId, source: id }, slot);
      return layerId;
    });
    return () => {
      if (webMap.isRemoved) return;
      for (const layerId of layerIds) map.removeLayer(layerId);
      map.removeSource(id);
    };
  }, [webMap, id]);

  useEffect(() => {
    if (shown.current === data) return;
    const { map } = webMap;
    const changed = findNewLooks(shown.current, data);
    shown.current = data;
    const repaint = ({ id: shape, properties }: Feature) => {
      map.setFeatureState({ source: id, id: shape }, properties!);
      repainted.current.add(shape);
    };
    if (changed) return changed.forEach(repaint);
    data.features.filter((shape) => repainted.current.has(shape.id)).forEach(repaint); // their state would outlast the data
    void map.getSource<maplibregl.GeoJSONSource>(id)?.setData(data);
  }, [webMap, id, data]);

  useEffect(() => {
    if (!isPressable) return;
    const layerIds = layers.map((_, index) => `${id}${index}`);
    for (const layerId of layerIds) webMap.layerPresses.set(layerId, pressed.current);
    return () => {
      for (const layerId of layerIds) webMap.layerPresses.delete(layerId);
    };
  }, [webMap, id, isPressable]);
  return null;
}

export function PictureLayer({ tiles, ...picture }: Picture) {
  const webMap = useWebMap();
  const id = useId();
  useEffect(() => {
    const { map } = webMap;
    map.addSource(id, { type: 'raster', tiles: [tiles], tileSize: TILE_SIZE, ...picture });
    map.addLayer({ ...PICTURE_LOOK, id, source: id }, PICTURE_SLOT);
    return () => {
      if (webMap.isRemoved) return;
      map.removeLayer(id);
      map.removeSource(id);
    };
  }, [webMap, id, tiles]);
  return null;
}

const MIDDLE = { x: 0.5, y: 0.5 };
const NO_OFFSET = { x: 0, y: 0 };

export function Marker(props: MarkerProps) {
  const { anchor = MIDDLE, offset = NO_OFFSET, zIndex = 0, draggable = false, children } = props;
  const { testID, accessibilityLabel } = props;
  const webMap = useWebMap();
  const [element] = useState(() => document.createElement('div'));
  const marker = useRef<maplibregl.Marker>(null);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  const { hand, isHeld, place } = useHand(props, (from, { x, y }) => {
    const start = webMap.map.project(toLngLat(from));
    return toCoords(webMap.map.unproject([start.x + x, start.y + y]));
  });

  useEffect(() => {
    const made = new webMap.library.Marker({ element, anchor: 'top-left' })
      .setLngLat(toLngLat(latest.current.coordinate))
      .addTo(webMap.map);
    marker.current = made;
    webMap.markerPresses.set(element, () => {
      const { x, y } = webMap.map.project(made.getLngLat());
      const event: MapPressEvent = {
        coordinate: latest.current.coordinate, // the very same numbers: drawing compares them with a vertex
        position: { x, y },
        action: 'marker-press',
      };
      latest.current.onPress?.(event);
      return event;
    });
    return () => {
      webMap.markerPresses.delete(element);
      made.remove();
    };
  }, [webMap, element]);

  const { latitude, longitude } = place;
  useEffect(() => {
    marker.current?.setLngLat([longitude, latitude]);
  }, [latitude, longitude]);
  useEffect(() => {
    if (!draggable) return;
    webMap.hands.set(element, hand);
    return () => void webMap.hands.delete(element);
  }, [webMap, element, hand, draggable]);
  useEffect(() => {
    const view = marker.current!.getElement();
    view.style.zIndex = String(zIndex);
    view.dataset.testid = testID ?? '';
    if (accessibilityLabel) view.setAttribute('aria-label', accessibilityLabel);
  }, [zIndex, testID, accessibilityLabel]);

  // Lifted out of the marker's own element, which takes no room then: touches beside the view belong to its neighbours.
  const style = {
    position: 'absolute',
    width: 'max-content',
    transform: `translate(${offset.x}px, ${offset.y}px) translate(${-100 * anchor.x}%, ${-100 * anchor.y}%) scale(${isHeld ? LIFT : 1})`,
    transformOrigin: `${100 * anchor.x}% ${100 * anchor.y}%`,
    cursor: 'pointer',
  } as const;
  return createPortal(<div style={style}>{children}</div>, element);
}
