import { MINIMUM_POLYGON_AREA_SQUARE_METERS } from '@/lib/fieldLimits';
import {
  DrawingStateEnum,
  findCrossings,
  getRingArea,
  PARCEL_TILE_ZOOM,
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
import type { TextKey } from '@/i18n';
import type { Coords } from '@/lib/geometry';
import type { CompleteParams } from './params';

type Shape = ReturnType<typeof useShapeFieldStore.getState>;
type Circle = ReturnType<typeof useCircleFieldStore.getState>;

export const isParcelRegistryOffered = (country: string | null | undefined, showFieldsSelector: boolean): boolean =>
  country === CountryCodeEnum.ES && !showFieldsSelector;

/** Fields are only picked for somebody who takes them. */
export function getOfferedModes(
  hasRegistry: boolean,
  { showFieldsSelector, onFieldsSave }: Pick<CompleteParams, 'showFieldsSelector' | 'onFieldsSave'>,
): readonly DrawingMode[] {
  if (showFieldsSelector && onFieldsSave) return [...POLYGON_TYPES, PolygonTypeEnum.Fields];
  return hasRegistry ? [...POLYGON_TYPES, SIG_PAC_SELECT_FIELD] : POLYGON_TYPES;
}

/** For both drawings: nothing until they are finished, and so nothing new while the map moves */
export const getFinishedPolygon = ({ drawingState, polygon }: Shape): DrawnGeometry['polygon'] =>
  drawingState === DrawingStateEnum.COMPLETE ? polygon : null;
export const getFinishedCircle = ({ isCircleDrawingCompleted, center, radius }: Circle): DrawnGeometry['circle'] =>
  isCircleDrawingCompleted && center ? { center, radius } : null;

/** Why no field can have this outline. One that is still being drawn may get its size yet. */
export function getOutlineFault(outline: readonly Coords[], area: number, isFinished = true): TextKey | null {
  if (findCrossings(outline).length > 0) return 'fields.register.draw.outlineCrossesItself';
  if (!isSupportedPolygonArea(area)) return 'fields.register.draw.warning';
  return isFinished && area < MINIMUM_POLYGON_AREA_SQUARE_METERS ? 'fields.register.draw.outlineWithoutSize' : null;
}

/** A map about 3 km wide: from further away, a field is a speck. */
const FIELD_ZOOM = 13;

const STEPS: Record<DrawingStateEnum, TextKey> = {
  [DrawingStateEnum.EMPTY]: 'fields.register.draw.drawingState.empty',
  [DrawingStateEnum.ONE_POINT]: 'fields.register.draw.drawingState.fewPoints',
  [DrawingStateEnum.TWO_POINTS]: 'fields.register.draw.drawingState.fewPoints',
  [DrawingStateEnum.MANY_POINTS]: 'fields.register.draw.drawingState.enoughPoints',
  [DrawingStateEnum.COMPLETE]: 'fields.register.draw.isFinished',
};

/** What comes next, for somebody who draws his first field, or picks it among the registry's parcels */
export function getNextStep(mode: DrawingMode, state: DrawingStateEnum, zoomLevel: number): TextKey {
  const isPicking = mode === SIG_PAC_SELECT_FIELD;
  if (state === DrawingStateEnum.EMPTY && zoomLevel < (isPicking ? PARCEL_TILE_ZOOM : FIELD_ZOOM))
    return 'fields.register.draw.findField';
  return isPicking ? 'fields.register.draw.pickParcel' : STEPS[state];
}

/** How far a circle has come: after its centre, a second point gives it its size. */
export function getCircleState({ isCircleDrawingCompleted, center, radius }: Circle): DrawingStateEnum {
  if (isCircleDrawingCompleted) return DrawingStateEnum.COMPLETE;
  if (!center) return DrawingStateEnum.EMPTY;
  return radius > 0 ? DrawingStateEnum.MANY_POINTS : DrawingStateEnum.ONE_POINT;
}

/** Whether a field may have this outline. The registry knows how large its parcels are. */
export function isGeometrySupported(mode: DrawingMode, { polygon, circle }: DrawnGeometry): boolean {
  if (circle) return isSupportedCircleRadius(circle.radius);
  if (!polygon || mode === SIG_PAC_SELECT_FIELD) return polygon !== null;
  return getOutlineFault(polygon, getRingArea(polygon)) === null;
}
