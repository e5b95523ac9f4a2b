import { MAXIMUM_POLYGON_AREA_SQUARE_METERS, useAreaFormatter } from '@/core/currentFarm';
import {
  DrawingStateEnum,
  getRingArea,
  PolygonTypeEnum,
  SIG_PAC_SELECT_FIELD,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
} from '@/farm/fieldDrawing';
import { type TextKey, useIntl } from '@/i18n';
import { tellMissing } from '@/ui/forms/missing';
import { getOutlineFault } from './logic';
import { useRadiusWarning } from './useRadiusText';

const { EMPTY, ONE_POINT, TWO_POINTS, MANY_POINTS, COMPLETE } = DrawingStateEnum;
const STEPS: Record<DrawingStateEnum, TextKey> = {
  [EMPTY]: 'fields.register.draw.drawingState.empty',
  [ONE_POINT]: 'fields.register.draw.drawingState.fewPoints',
  [TWO_POINTS]: 'fields.register.draw.drawingState.fewPoints',
  [MANY_POINTS]: 'fields.register.draw.drawingState.enoughPoints',
  [COMPLETE]: 'fields.register.draw.drawingState.complete',
};

/** What the drawing needs before it can be saved, in a sentence. It is the reason for buttons to be grey. */
export function useNextStep(): string {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  const mode = useDrawFieldStore((map) => map.polygonType);
  const shapeState = useShapeFieldStore((shape) => shape.drawingState);
  const polygon = useShapeFieldStore((shape) => shape.polygon);
  const circleState = useCircleFieldStore(({ center, isCircleDrawingCompleted }) => {
    if (!center) return EMPTY;
    return isCircleDrawingCompleted ? COMPLETE : MANY_POINTS;
  });
  const radiusWarning = useRadiusWarning();
  if (mode === PolygonTypeEnum.Fields || mode === SIG_PAC_SELECT_FIELD)
    return tellMissing([t(mode === SIG_PAC_SELECT_FIELD ? 'jobs.field' : 'jobs.selectField.editTitle')])!;
  if (mode === PolygonTypeEnum.Circle)
    return circleState === COMPLETE && radiusWarning ? radiusWarning : t(STEPS[circleState]);
  const fault = shapeState === COMPLETE && polygon && getOutlineFault(polygon, getRingArea(polygon));
  return t(fault || STEPS[shapeState], { area: formatArea(MAXIMUM_POLYGON_AREA_SQUARE_METERS) });
}
