import { DrawingStateEnum, useShapeFieldStore } from '@/farm/fieldDrawing';
import { EditControls } from './EditControls';

export function ShapeControl() {
  const drawingState = useShapeFieldStore((shape) => shape.drawingState);
  const { onUndo, setDrawingState } = useShapeFieldStore.getState();
  return (
    <EditControls
      canUndo={drawingState !== DrawingStateEnum.EMPTY}
      onUndo={onUndo}
      canApprove={drawingState === DrawingStateEnum.MANY_POINTS}
      onApprove={() => setDrawingState(DrawingStateEnum.COMPLETE)}
    />
  );
}
