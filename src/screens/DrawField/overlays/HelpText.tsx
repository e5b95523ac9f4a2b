import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import { useAreaFormatter } from '@/core/currentFarm';
import {
  DrawingStateEnum,
  getRingArea,
  makePolygon,
  PolygonTypeEnum,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
} from '@/farm/fieldDrawing';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { MAXIMUM_POLYGON_AREA_SQUARE_METERS } from '@/lib/fieldLimits';
import { getCircleArea } from '@/lib/geometry';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE } from '@/ui/theme';
import { getOutlineFault } from '../logic';
import { useRadiusWarning } from '../useRadiusText';

/** How large the field is so far, or why it can't be saved */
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
    useShallow(({ points, polygon, draggingPolygon, drawingState }) => ({
      points,
      polygon: draggingPolygon ?? polygon,
      isComplete: drawingState === DrawingStateEnum.COMPLETE,
    })),
  );
  const next = useDrawFieldStore((map) => (isComplete ? null : map.mapCenter));
  const area = getRingArea(next ? makePolygon([...points, next]) : polygon);
  const fault = getOutlineFault((isComplete && polygon) || points, area, isComplete);
  if (!fault) return <Size area={area} />;
  return <Warning>{t(fault, { area: formatArea(MAXIMUM_POLYGON_AREA_SQUARE_METERS) })}</Warning>;
}

function CircleSize() {
  const radius = useCircleFieldStore((circle) => circle.radius);
  const warning = useRadiusWarning();
  return warning ? <Warning>{warning}</Warning> : <Size area={getCircleArea(radius)} />;
}

function PickedFieldsSize() {
  const { fields } = useFieldsBasedOnRoleQuery();
  const selected = useDrawFieldStore((map) => map.selectedFields);
  const picked = fields.filter(({ id }) => selected.includes(id));
  return <Size area={picked.reduce((sum, { areaSize }) => sum + areaSize, 0)} />;
}

const ParcelSize = () => <Size area={useDrawFieldStore((map) => map.pickedParcel?.surfaceArea) ?? 0} />;

function Size({ area }: { area: number }) {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  return <Note>{t('fields.register.draw.totalArea', { area: formatArea(area) })}</Note>;
}

const Note = (props: ComponentProps<typeof AppText>) => <AppText weight="bold" style={styles.text} {...props} />;
const Warning = (props: { children: string }) => <Note accessibilityRole="alert" {...props} />;

const styles = StyleSheet.create({ text: { fontSize: 16, color: COLOR_WHITE } });
