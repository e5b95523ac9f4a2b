import { StyleSheet } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import {
  CIRCLE_FIELD_MAX_RADIUS,
  CIRCLE_FIELD_MIN_RADIUS,
  MAXIMUM_POLYGON_AREA_SQUARE_METERS,
  useAreaFormatter,
  useLocation,
} from '@/core/currentFarm';
import {
  DrawingStateEnum,
  getRingArea,
  makePolygon,
  PolygonTypeEnum,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
} from '@/farm/fieldDrawing';
import { isSupportedCircleRadius, isSupportedPolygonArea, useFieldsBasedOnRoleQuery } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { getCircleArea } from '@/lib/geometry';
import { metersToFeet } from '@/lib/units';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE } from '@/ui/theme';
import { useRadiusUnit } from '../useRadiusText';

/** How large the field is so far, or what is wrong with its size */
export function HelpText() {
  const mode = useDrawFieldStore((map) => map.polygonType);
  if (mode === PolygonTypeEnum.Shape) return <PolygonSize />;
  if (mode === PolygonTypeEnum.Circle) return <CircleSize />;
  if (mode === PolygonTypeEnum.Fields) return <PickedFieldsSize />;
  return <ParcelSize />;
}

/** Until it is finished, as if the next corner were at the centre of the map */
function PolygonSize() {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  const { points, polygon, isComplete } = useShapeFieldStore(
    useShallow(({ points, polygon, drawingState }) => ({
      points,
      polygon,
      isComplete: drawingState === DrawingStateEnum.COMPLETE,
    })),
  );
  const next = useDrawFieldStore((map) => (isComplete ? null : map.mapCenter));
  const area = getRingArea(next ? makePolygon([...points, next]) : polygon);
  if (isSupportedPolygonArea(area)) return <Size area={area} />;
  return <Note>{t('fields.register.draw.warning', { area: formatArea(MAXIMUM_POLYGON_AREA_SQUARE_METERS) })}</Note>;
}

function CircleSize() {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const unit = useRadiusUnit();
  const { center, radius } = useCircleFieldStore(useShallow(({ center, radius }) => ({ center, radius })));
  if (!center || isSupportedCircleRadius(radius)) return <Size area={getCircleArea(radius)} />;
  const format = (limit: number) => `${isImperialUnitSystem ? Math.round(metersToFeet(limit)) : limit} ${unit}`;
  const limits = { minRadius: format(CIRCLE_FIELD_MIN_RADIUS), maxRadius: format(CIRCLE_FIELD_MAX_RADIUS) };
  return <Note>{t('fields.register.draw.warningRadius', limits)}</Note>;
}

function PickedFieldsSize() {
  const { fields } = useFieldsBasedOnRoleQuery();
  const selected = useDrawFieldStore((map) => map.selectedFields);
  const picked = fields.filter(({ id }) => selected.includes(id));
  return <Size area={picked.reduce((sum, { areaSize }) => sum + areaSize, 0)} />;
}

const ParcelSize = () => <Size area={useShapeFieldStore((shape) => shape.fieldAreaSize) ?? 0} />;

function Size({ area }: { area: number }) {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  return <Note>{t('fields.register.draw.totalArea', { area: formatArea(area) })}</Note>;
}

const Note = (props: { children: string }) => <AppText weight="bold" style={styles.text} {...props} />;

const styles = StyleSheet.create({ text: { fontSize: 16, color: COLOR_WHITE } });
