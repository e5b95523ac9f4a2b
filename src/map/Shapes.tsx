import type { Coords } from '@/lib/geometry';
import { FeatureLayers } from './adapter';
import {
  makeCircleData,
  makeLineData,
  makePolygonData,
  makeShapesData,
  MANY_SHAPES_LAYERS,
  SHAPE_LAYERS,
  type Shape,
  type ShapeLook,
} from './shapeData';
import { getSlot } from './style';
import type { MapPressEvent } from './types';

type Placed = { zIndex?: number };
export type PolygonProps = ShapeLook &
  Placed & {
    /** An open or a closed ring; with fewer than three points nothing is drawn */
    coordinates: readonly Coords[];
    holes?: readonly (readonly Coords[])[];
    onPress?: (event: MapPressEvent) => void;
  };
export type PolylineProps = Omit<ShapeLook, 'fillColor'> & Placed & { coordinates: readonly Coords[] };
export type CircleProps = ShapeLook & Placed & { center: Coords; /** Metres */ radius: number };
type ShapesProps = Placed & {
  shapes: readonly Shape[];
  /** The last drawn of the pressed shapes */
  onPress?: (id: string, event: MapPressEvent) => void;
};

export function Polygon({ coordinates, holes, zIndex, onPress, ...look }: PolygonProps) {
  const data = makePolygonData(coordinates, holes, look);
  const press = onPress && ((_id: string, event: MapPressEvent) => onPress(event));
  return <FeatureLayers data={data} layers={SHAPE_LAYERS} slot={getSlot(zIndex)} onPress={press} />;
}

/** Up to this width nobody sees whether a corner is round. The track of a long day has thousands of them. */
const THIN = 2;

export function Polyline({ coordinates, zIndex, ...look }: PolylineProps) {
  const layers = (look.strokeWidth ?? 1) > THIN ? SHAPE_LAYERS : MANY_SHAPES_LAYERS;
  return <FeatureLayers data={makeLineData(coordinates, look)} layers={layers} slot={getSlot(zIndex)} />;
}

export function Circle({ center, radius, zIndex, ...look }: CircleProps) {
  return <FeatureLayers data={makeCircleData(center, radius, look)} layers={SHAPE_LAYERS} slot={getSlot(zIndex)} />;
}

/** Any number of polygons in one go */
export function Shapes({ shapes, zIndex, onPress }: ShapesProps) {
  const data = makeShapesData(shapes, Boolean(onPress));
  return <FeatureLayers data={data} layers={MANY_SHAPES_LAYERS} slot={getSlot(zIndex)} onPress={onPress} />;
}
