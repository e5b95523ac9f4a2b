import { useCircleFieldStore } from './circleStore';
import { type DrawingOwner, forgetDrawing, type KeptDrawing, writeDrawing } from './keptRecord';
import { useDrawFieldStore } from './mapStore';
import { DrawingStateEnum } from './modes';
import { useShapeFieldStore } from './shapeStore';

/** Whether something was drawn that nobody has saved. A stored outline is none as long as it stays as it was. */
export function isAnythingDrawn(): boolean {
  const { points, drawingState, polygonHistory } = useShapeFieldStore.getState();
  const { center, history } = useCircleFieldStore.getState();
  if (!useDrawFieldStore.getState().existingField) return points.length > 0 || center !== null;
  const isShapeChanged = drawingState !== DrawingStateEnum.COMPLETE || polygonHistory.length > 0;
  return (points.length > 0 && isShapeChanged) || history.length > 0;
}

/**
 * Keeps the outline of a new field on this device while it is drawn: phones close an app that lies behind another one, and
 * browsers reload their pages. It ends with the function given back.
 */
export function keepDrawing(owner: DrawingOwner): () => void {
  const write = () => {
    if (!isAnythingDrawn()) return forgetDrawing();
    const { polygonType, mapCenter } = useDrawFieldStore.getState();
    return writeDrawing({
      ...owner,
      keptAt: Date.now(),
      mode: polygonType,
      region: mapCenter,
      shape: useShapeFieldStore.getState(),
      circle: useCircleFieldStore.getState(),
    });
  };
  const stops = [useShapeFieldStore.subscribe(write), useCircleFieldStore.subscribe(write)];
  return () => {
    stops.forEach((stop) => stop());
    forgetDrawing();
  };
}

export function resumeDrawing({ mode, shape, circle }: KeptDrawing): void {
  useDrawFieldStore.getState().setPolygonType(mode);
  useShapeFieldStore.setState(shape);
  useCircleFieldStore.setState(circle);
  const newest = shape.points?.at(-1) ?? circle.center;
  if (newest) useDrawFieldStore.getState().setAnimateMapTo({ center: newest }); // the next corner starts from there
}
