import { isCircleField } from '../fields/geometry';
import { useCircleFieldStore } from './circleStore';
import { getCircleRadius, getIsUserPressOnCircleBorder, getNewPoint, pointExists } from './geometry';
import { useDrawFieldStore } from './mapStore';
import { DrawingStateEnum, MAP_ANIMATION_DURATION, PolygonTypeEnum } from './modes';
import { useShapeFieldStore } from './shapeStore';

type MapState = ReturnType<typeof useDrawFieldStore.getState>;

/**
 * How the drawings follow the map, all in one place. Whatever a person does there comes through here, and reaches the
 * drawing of the current mode; that of the other one stays as it is.
 */
useDrawFieldStore.subscribe((map, before) => {
  const hasChanged = (key: keyof MapState) => map[key] !== before[key];
  const { polygonType, existingField } = map;

  if (polygonType === PolygonTypeEnum.Shape && hasChanged('onMapPressParams')) drawShape(map);
  if (polygonType === PolygonTypeEnum.Circle) {
    if (hasChanged('onMapPressParams')) drawCircle(map);
    if (hasChanged('mapCenter') || hasChanged('polygonType')) stretchCircle(map);
    if (hasChanged('onMapLongPressParams')) openCircle(map);
  }

  if (existingField && hasChanged('existingField')) {
    if (isCircleField(existingField)) useCircleFieldStore.getState().setExistingCircleField(existingField);
    else useShapeFieldStore.getState().setExistingShapeField(existingField);
  }
});

/** A press places the next corner. On the first corner it finishes the polygon, and then adds corners to its edges. */
function drawShape({ onMapPressParams: press, mapCenter, mapDimensions, setAnimateMapTo }: MapState) {
  if (!press) return;
  const shape = useShapeFieldStore.getState();
  if (press.action === 'marker-press') return shape.closePolygon(press.coordinate);
  if (shape.drawingState === DrawingStateEnum.COMPLETE) return shape.addPointToCompletedPolygon(press.coordinate);
  if (!mapCenter) return;
  const corner = getNewPoint(press.coordinate, press.position, mapDimensions, mapCenter);
  if (pointExists(corner, shape.points)) return;
  shape.addPointToPolygon(corner);
  setAnimateMapTo({ center: corner });
}

/** The first press places the centre, the second a point of the border. A finished circle takes no presses. */
function drawCircle({ onMapPressParams: press, mapCenter, mapDimensions, setAnimateMapTo }: MapState) {
  const circle = useCircleFieldStore.getState();
  if (!press || !mapCenter || press.action === 'marker-press' || circle.isCircleDrawingCompleted) return;
  const point = getNewPoint(press.coordinate, press.position, mapDimensions, mapCenter);
  if (circle.center) {
    circle.setRadius(getCircleRadius(circle.center, point));
    circle.setIsCircleDrawingCompleted(true);
  } else {
    circle.setCenter(point);
    setAnimateMapTo({ center: point });
  }
  circle.recordHistory();
}

/** Until it is finished, the border of a circle runs through the centre of the map. */
function stretchCircle({ mapCenter }: MapState) {
  const { center, isCircleDrawingCompleted, setRadius } = useCircleFieldStore.getState();
  if (mapCenter && center && !isCircleDrawingCompleted) setRadius(getCircleRadius(center, mapCenter));
}

/** A long press on the border of a finished circle takes hold of it: the map goes there, and the border follows it. */
function openCircle({ onMapLongPressParams: press, floatPointZoomLevel, setAnimateMapTo }: MapState) {
  const circle = useCircleFieldStore.getState();
  if (!press || !circle.center || !circle.isCircleDrawingCompleted || circle.isDraggingByCenter) return;
  if (!getIsUserPressOnCircleBorder(circle.center, circle.radius, press.coordinate, floatPointZoomLevel)) return;
  setAnimateMapTo({ center: press.coordinate });
  setTimeout(() => circle.setIsCircleDrawingCompleted(false), MAP_ANIMATION_DURATION);
}
