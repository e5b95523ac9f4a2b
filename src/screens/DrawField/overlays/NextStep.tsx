import { StyleSheet } from 'react-native';
import {
  DrawingStateEnum,
  PolygonTypeEnum,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
} from '@/farm/fieldDrawing';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE } from '@/ui/theme';
import { getCircleState, getNextStep } from '../logic';

/** What to do next, for somebody who draws his first field */
export function NextStep() {
  const { t } = useIntl();
  const mode = useDrawFieldStore((map) => map.polygonType);
  const zoomLevel = useDrawFieldStore((map) => map.zoomLevel);
  const states = {
    [PolygonTypeEnum.Shape]: useShapeFieldStore((shape) => shape.drawingState),
    [PolygonTypeEnum.Circle]: useCircleFieldStore(getCircleState),
    [PolygonTypeEnum.Fields]: DrawingStateEnum.COMPLETE, // they are there already
    SIG_PAC_SELECT_FIELD: useDrawFieldStore((map) =>
      map.pickedParcel ? DrawingStateEnum.COMPLETE : DrawingStateEnum.EMPTY,
    ),
  };
  const step = getNextStep(mode, states[mode], zoomLevel);
  return step && <AppText style={styles.text}>{t(step)}</AppText>;
}

const styles = StyleSheet.create({ text: { marginTop: 4, fontSize: 14, color: COLOR_WHITE } });
