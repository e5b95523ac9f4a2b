import {
  DrawingStateEnum,
  findCrossings,
  getRingArea,
  POLYGON_TYPES,
  PolygonTypeEnum,
  SIG_PAC_SELECT_FIELD,
  type DrawingMode,
  type DrawnGeometry,
  type useCircleFieldStore,
  type useShapeFieldStore,
} from '@/farm/fieldDrawing';
import { isSupportedCircleRadius, isSupportedPolygonArea } from '@/farm/fields/geometry';
import { CountryCodeEnum } from '@/core/schema/enums';

type Shape = ReturnType<typeof useShapeFieldStore.getState>;
type Circle = ReturnType<typeof useCircleFieldStore.getState>;

export const isParcelRegistryOffered = (country: string | null | undefined, showFieldsSelector: boolean): boolean =>
  country === CountryCodeEnum.ES && !showFieldsSelector;

export function getOfferedModes(hasRegistry: boolean, showFieldsSelector: boolean): readonly DrawingMode[] {
  if (showFieldsSelector) return [...POLYGON_TYPES, PolygonTypeEnum.Fields];
  return hasRegistry ? [...POLYGON_TYPES, SIG_PAC_SELECT_FIELD] : POLYGON_TYPES;
}

/** For both drawings: nothing until they are finished, and so nothing new while the map moves */
export const getFinishedPolygon = ({ drawingState, polygon }: Shape): DrawnGeometry['polygon'] =>
  drawingState === DrawingStateEnum.COMPLETE ? polygon : null;
export const getFinishedCircle = ({ isCircleDrawingCompleted, center, radius }: Circle): DrawnGeometry['circle'] =>
  isCircleDrawingCompleted && center ? { center, radius } : null;

/** Whether a field may have this outline. The registry knows how large its parcels are. */
export function isGeometrySupported(mode: DrawingMode, { polygon, circle }: DrawnGeometry): boolean {
  if (circle) return isSupportedCircleRadius(circle.radius);
  if (!polygon || mode === SIG_PAC_SELECT_FIELD) return polygon !== null;
  return isSupportedPolygonArea(getRingArea(polygon)) && findCrossings(polygon).length === 0;
}
