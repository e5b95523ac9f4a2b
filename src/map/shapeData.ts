import circle from '@turf/circle';
import type { Feature, FeatureCollection, Geometry, Position } from 'geojson';
import { coordsToPosition, pointToPosition, type Coords, type Rings } from '@/lib/geometry';
import type { LayerLook } from './types';

export type ShapeLook = {
  fillColor?: string;
  strokeColor?: string;
  strokeWidth?: number;
  /** Lies under the line and shows on both sides of it: of the opposite tone, it keeps the line in sight on any ground. */
  edgeColor?: string;
  /** Of each side */
  edgeWidth?: number;
};

/** One of many shapes that are drawn together; `rings` as the server sends a field's geometry */
export type Shape = ShapeLook & {
  id: string;
  rings: Rings;
  /** False lets a press through to what lies below. */
  tappable?: boolean;
};

const CIRCLE_STEPS = 96;
/** Nobody sees it, but a finger meets it. */
const TOUCHABLE_FILL = 'rgba(0, 0, 0, 0.01)';

const AREAS: LayerLook = {
  type: 'fill',
  filter: ['has', 'fillColor'],
  paint: { 'fill-color': ['get', 'fillColor'], 'fill-antialias': false },
};
/** The map prepares each way of drawing once: whoever draws lines in this one has it ready sooner. */
export const LINES: LayerLook = {
  type: 'line',
  filter: ['has', 'strokeColor'],
  paint: { 'line-color': ['get', 'strokeColor'], 'line-width': ['get', 'strokeWidth'] },
};
const EDGES: LayerLook = {
  type: 'line',
  filter: ['has', 'edgeColor'],
  paint: { 'line-color': ['get', 'edgeColor'], 'line-width': ['get', 'edgeWidth'] },
};
/** Each feature carries its own look, so that one source and a few layers draw any number of shapes. */
export const SHAPE_LAYERS: readonly LayerLook[] = [
  AREAS,
  EDGES,
  { ...LINES, layout: { 'line-cap': 'round', 'line-join': 'round' } },
];
/** Nobody sees the corners of many thin outlines, but round ones take half of the time to draw them all. */
export const MANY_SHAPES_LAYERS: readonly LayerLook[] = [AREAS, EDGES, LINES];

/** A ring as GeoJSON wants it: its first position again at the end */
function closeRing(ring: Position[]): Position[] {
  const [first] = ring;
  const last = ring.at(-1);
  return !first || (first[0] === last?.[0] && first[1] === last[1]) ? ring : [...ring, first];
}

const makeCollection = (features: Feature[]): FeatureCollection => ({ type: 'FeatureCollection', features });

function makeFeature(geometry: Geometry, look: ShapeLook): Feature {
  const { fillColor, strokeColor, strokeWidth = 1, edgeColor, edgeWidth = 1 } = look;
  const properties = {
    ...(fillColor && { fillColor }),
    ...(strokeColor && strokeWidth > 0 && { strokeColor, strokeWidth }),
    ...(edgeColor && { edgeColor, edgeWidth: strokeWidth + 2 * edgeWidth }),
  };
  return { type: 'Feature', geometry, properties };
}

export function makePolygonData(
  coordinates: readonly Coords[],
  holes: readonly (readonly Coords[])[] = [],
  look: ShapeLook,
): FeatureCollection {
  if (coordinates.length < 3) return makeCollection([]);
  const rings = [coordinates, ...holes].map((ring) => closeRing(ring.map(coordsToPosition)));
  return makeCollection([makeFeature({ type: 'Polygon', coordinates: rings }, look)]);
}

export function makeLineData(coordinates: readonly Coords[], look: ShapeLook): FeatureCollection {
  if (coordinates.length < 2) return makeCollection([]);
  return makeCollection([makeFeature({ type: 'LineString', coordinates: coordinates.map(coordsToPosition) }, look)]);
}

export function makeCircleData(center: Coords, radius: number, look: ShapeLook): FeatureCollection {
  if (!(radius > 0)) return makeCollection([]);
  const { geometry } = circle(coordsToPosition(center), radius, { steps: CIRCLE_STEPS, units: 'meters' });
  return makeCollection([makeFeature(geometry, look)]);
}

const geometries = new WeakMap<object, Geometry>();
/** The same for the same rings, so that one look tells that an outline has not changed. A single one may come in a new list. */
function getGeometry(rings: Rings): Geometry {
  const key = rings.length === 1 ? rings[0] : rings;
  const held = geometries.get(key);
  if (held) return held;
  const made: Geometry = { type: 'Polygon', coordinates: rings.map((ring) => closeRing(ring.map(pointToPosition))) };
  geometries.set(key, made);
  return made;
}

export function makeShapesData(shapes: readonly Shape[], isPressable: boolean): FeatureCollection {
  const features = shapes.map(({ id, rings, tappable = true, ...look }, order): Feature => {
    const { geometry, properties } = makeFeature(getGeometry(rings), {
      ...look,
      fillColor: look.fillColor ?? (isPressable ? TOUCHABLE_FILL : undefined),
    });
    return { type: 'Feature', id, geometry, properties: { ...properties, id, order, tappable } };
  });
  return makeCollection(features);
}

/**
 * Those of the shapes that look otherwise than before. Nothing when others have come, gone or moved, or when they have no
 * names of their own: then all of them are drawn anew.
 */
export function findNewLooks(before: FeatureCollection, { features }: FeatureCollection): Feature[] | undefined {
  const isSame = ({ id, geometry, properties }: Feature, index: number) => {
    const last = before.features[index];
    return (
      id !== undefined &&
      id === last.id &&
      geometry === last.geometry &&
      properties!.tappable === last.properties!.tappable &&
      Object.keys(properties!).join() === Object.keys(last.properties!).join() // else other layers draw it
    );
  };
  if (features.length !== before.features.length || !features.every(isSame)) return undefined;
  if (new Set(features.map(({ id }) => id)).size < features.length) return undefined;
  return features.filter(({ properties }, index) =>
    Object.entries(properties!).some(([name, value]) => value !== before.features[index].properties![name]),
  );
}
