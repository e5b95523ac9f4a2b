import { useRoute } from '@react-navigation/native';
import { useAreaFormatter } from '@/core/currentFarm';
import {
  DrawingStateEnum,
  getRingArea,
  PolygonTypeEnum,
  SIG_PAC_SELECT_FIELD,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
} from '@/farm/fieldDrawing';
import { useIntl, type TextKey } from '@/i18n';
import { MAXIMUM_POLYGON_AREA_SQUARE_METERS } from '@/lib/fieldLimits';
import { tellMissing } from '@/ui/forms/missing';
import type { DrawFieldParams } from './params';
import { getCircleState, getNextStep, getOutlineFault } from './logic';
import { useRadiusWarning } from './useRadiusText';

/** Those who want an outline for something else than a field name it; by now these are irrigation zones. */
const ZONE_TEXTS: Partial<Record<TextKey, TextKey>> = {
  'fields.register.draw.drawingState.empty': 'irrigation.drawing.begin',
  'fields.register.draw.drawingState.enoughPoints': 'irrigation.drawing.finish',
};

/** What is to be done next on the map, in a sentence; nothing where fields and parcels are picked, and one is. */
export function useHint(): string | undefined {
  const { t } = useIntl();
  const mode = useDrawFieldStore((map) => map.polygonType);
  const zoomLevel = useDrawFieldStore((map) => map.zoomLevel);
  const isParcelPicked = useDrawFieldStore((map) => map.pickedParcel !== null);
  const shapeState = useShapeFieldStore((shape) => shape.drawingState);
  const circleState = useCircleFieldStore(getCircleState);
  const isZone = Boolean((useRoute().params as DrawFieldParams | undefined)?.title);
  if (mode === PolygonTypeEnum.Fields || (mode === SIG_PAC_SELECT_FIELD && isParcelPicked)) return undefined;
  const states = { [PolygonTypeEnum.Shape]: shapeState, [PolygonTypeEnum.Circle]: circleState };
  const step = getNextStep(mode, states[mode as keyof typeof states] ?? DrawingStateEnum.EMPTY, zoomLevel);
  return t((isZone && ZONE_TEXTS[step]) || step);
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
