import { StyleSheet } from 'react-native';
import {
  DrawingStateEnum,
  PolygonTypeEnum,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
} from '@/farm/fieldDrawing';
import { PointSelectorIcon } from '@/ui/icons';
import { CenterView } from '@/ui/layout';

/** The crosshair, as long as there is something to place with it */
export function PointMapCenterSelector() {
  const mode = useDrawFieldStore((map) => map.polygonType);
  const isShapeOpen = useShapeFieldStore((shape) => shape.drawingState !== DrawingStateEnum.COMPLETE);
  const isCircleOpen = useCircleFieldStore((circle) => !circle.isCircleDrawingCompleted);
  const isShown = (mode === PolygonTypeEnum.Shape && isShapeOpen) || (mode === PolygonTypeEnum.Circle && isCircleOpen);
  return (
    isShown && (
      <CenterView style={styles.overlay}>
        <PointSelectorIcon />
      </CenterView>
    )
  );
}

const styles = StyleSheet.create({ overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
