import { MAXIMUM_POLYGON_AREA_SQUARE_METERS, useAreaFormatter } from '@/core/currentFarm';
import {
  DrawingStateEnum,
  getRingArea,
  PolygonTypeEnum,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
} from '@/farm/fieldDrawing';
import { useIntl } from '@/i18n';
import { tellMissing } from '@/ui/forms/missing';
import { getCircleState, getNextStep, getOutlineFault } from './logic';
import { useRadiusWarning } from './useRadiusText';

/** What is to be done next on the map, in a sentence; nothing where fields and parcels are picked, and one is. */
export function useHint(): string | undefined {
  const { t } = useIntl();
  const mode = useDrawFieldStore((map) => map.polygonType);
  const zoomLevel = useDrawFieldStore((map) => map.zoomLevel);
  const isParcelPicked = useDrawFieldStore((map) => map.pickedParcel !== null);
  const shapeState = useShapeFieldStore((shape) => shape.drawingState);
  const circleState = useCircleFieldStore(getCircleState);
  if (mode === PolygonTypeEnum.Fields) return undefined;
  if (mode === PolygonTypeEnum.Shape) return t(getNextStep(mode, shapeState, zoomLevel));
  if (mode === PolygonTypeEnum.Circle) return t(getNextStep(mode, circleState, zoomLevel));
  return isParcelPicked ? undefined : t(getNextStep(mode, DrawingStateEnum.EMPTY, zoomLevel));
}

/** What the drawing needs before it can be saved, in a sentence. It is the reason for buttons to be grey. */
export function useNextStep(): string {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  const hint = useHint();
  const mode = useDrawFieldStore((map) => map.polygonType);
  const isFinished = useShapeFieldStore((shape) => shape.drawingState === DrawingStateEnum.COMPLETE);
  const polygon = useShapeFieldStore((shape) => shape.polygon);
  const radiusWarning = useRadiusWarning();
  if (mode === PolygonTypeEnum.Circle && radiusWarning) return radiusWarning;
  const isOutline = mode === PolygonTypeEnum.Shape && isFinished && polygon;
  const fault = isOutline && getOutlineFault(polygon, getRingArea(polygon));
  if (fault) return t(fault, { area: formatArea(MAXIMUM_POLYGON_AREA_SQUARE_METERS) });
  return hint ?? tellMissing([t('jobs.selectField.editTitle')])!;
}
