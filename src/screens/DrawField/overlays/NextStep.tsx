import { StyleSheet } from 'react-native';
import { PolygonTypeEnum, useDrawFieldStore, useShapeFieldStore } from '@/farm/fieldDrawing';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE } from '@/ui/theme';
import { getNextStep } from '../logic';

/** What to do next, for somebody who draws his first field */
export function NextStep() {
  const { t } = useIntl();
  const isShape = useDrawFieldStore((map) => map.polygonType === PolygonTypeEnum.Shape);
  const zoomLevel = useDrawFieldStore((map) => map.zoomLevel);
  const drawingState = useShapeFieldStore((shape) => shape.drawingState);
  const step = isShape && getNextStep(drawingState, zoomLevel);
  return step && <AppText style={styles.text}>{t(step)}</AppText>;
}

const styles = StyleSheet.create({ text: { marginTop: 4, fontSize: 14, color: COLOR_WHITE } });
