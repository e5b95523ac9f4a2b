/*
 * Plays taps, long presses and moves of the map into the map store and then reads what the polygon
 * and circle stores made of them. Importing the index also loads the reactions that tie the three
 * together. The stores outlive a single test, so each test begins with a reset, a known map size
 * and a view of the origin. Places are given in metres around the equator, which lets a radius be
 * checked by plain subtraction.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { coordsToPoint, type Coords } from '@/lib/geometry';
import { roundTo } from '@/lib/numbers';
import { makeField } from '../fields/testing/makeField';
import {
  DrawingStateEnum,
  PolygonTypeEnum,
  SIG_PAC_SELECT_FIELD,
  useCircleFieldStore,
  useDrawFieldStore,
  useShapeFieldStore,
} from '.';

const METER = 1 / 111_195;
/** Metres east and north of a place on the equator */
const at = (x: number, y: number): Coords => ({ longitude: roundTo(x * METER, 7), latitude: roundTo(y * METER, 7) });
const beside = { x: 10, y: 10 };
/**
 * The middle of a map of 390 by 600: a press here means the centre of the map, whatever coordinate
 * it carries. A press at `beside` keeps its own.
 */
const crosshair = { x: 195, y: 300 };

const map = useDrawFieldStore.getState;
const shape = useShapeFieldStore.getState;
const circle = useCircleFieldStore.getState;
const lookAt = (x: number, y: number, zoom = 15) => {
  const span = 360 / 2 ** zoom;
  map().setMapCenter({ longitude: x * METER, latitude: y * METER, latitudeDelta: span, longitudeDelta: span });
};
const tap = (x: number, y: number, position = beside) =>
  map().setOnMapPressParams({ coordinate: at(x, y), position, action: 'press' });
const tapMarker = (coordinate: Coords) =>
  map().setOnMapPressParams({ coordinate, position: beside, action: 'marker-press' });
/**
 * A whole gesture, from picking the corner to letting go. It has to count as one change: one
 * history entry, and one undo to take it back.
 */
const drag = (index: number, x: number, y: number) => {
  shape().setDraggingPointIndex(index);
  shape().onDragStart(at(x / 2, y / 2));
  shape().onDrag(at(x, y));
  shape().onDragEnd(at(x, y));
};
const undo = () => {
  shape().onUndo();
  return [shape().drawingState, shape().points.length];
};

beforeEach(() => {
  map().resetStore();
  shape().resetStore();
  circle().resetStore();
  // Has to come before the first region, because setMapCenter reckons the zoom from the width of
  // the map.
  map().setMapDimensions({ width: 390, height: 600 });
  lookAt(0, 0);
});

const square: [number, number][] = [
  [0, 0],
  [100, 0],
  [100, 100],
  [0, 100],
];
const drawSquare = () => square.forEach(([x, y]) => tap(x, y));
const { EMPTY, TWO_POINTS, MANY_POINTS, COMPLETE } = DrawingStateEnum;

test('corner by corner, until the first one is pressed again', () => {
  tap(7, 7, crosshair);
  expect(shape().points).toEqual([at(0, 0)]);
  // A millimetre east of the first corner. Rounding to 7 decimals, about a centimetre, makes the
  // next tap on the crosshair find that corner again.
  lookAt(0.001, 0);
  tap(0, 0, crosshair);
  expect(shape().points).toHaveLength(1);
  tap(100, 0);
  // Two corners make no ring yet, so pressing the first one closes nothing.
  tapMarker(at(0, 0));
  expect(shape().drawingState).toBe(TWO_POINTS);
  tap(100, 100);
  expect(map().animateMapTo).toEqual({ center: at(100, 100) });
  tapMarker(at(100, 0));
  expect(shape().drawingState).toBe(MANY_POINTS);
  tapMarker(at(0, 0));
  expect(shape().drawingState).toBe(COMPLETE);
  expect(shape().polygon).toEqual([at(0, 0), at(100, 0), at(100, 100), at(0, 0)]);
});

test('undo takes back each change of a finished polygon, and then its corners', () => {
  drawSquare();
  shape().setDrawingState(COMPLETE);
  const finished = shape().polygon;
  drag(0, -20, -20);
  expect(shape().polygon?.at(-1)).toEqual(at(-20, -20));
  expect(shape().polygon?.[0]).toEqual(at(-20, -20));
  drag(2, 120, 120);
  // The edge from (120, 120) to (0, 100) passes through (60, 110), about 7 m from this tap. That
  // is within the reach of 20 m and makes a fifth corner; the next tap is far outside it.
  tap(60, 103);
  tap(500, 500);
  expect(shape().points).toHaveLength(5);

  // The calls run from left to right, so each row is the state after one more undo.
  expect([undo(), undo(), undo()]).toEqual([
    [COMPLETE, 4],
    [COMPLETE, 4],
    [COMPLETE, 4],
  ]);
  expect(shape().polygon).toEqual(finished);
  expect([undo(), undo(), undo(), undo(), undo()]).toEqual([
    [MANY_POINTS, 3],
    [TWO_POINTS, 2],
    [DrawingStateEnum.ONE_POINT, 1],
    [EMPTY, 0],
    [EMPTY, 0],
  ]);
});

test('a finished triangle reopens as a line', () => {
  drawSquare();
  undo();
  shape().setDrawingState(COMPLETE);
  // Three corners less one are too few for a ring, so the polygon goes as well.
  expect(undo()).toEqual([TWO_POINTS, 2]);
  expect(shape().polygon).toBeNull();
});

test('each mode keeps its drawing while others are tried', () => {
  const field = makeField();
  // Of two rings the drawing takes the first.
  map().setExistingField({ ...field, geometry: [field.geometry[0], field.geometry[0]] });
  expect(shape()).toMatchObject({ drawingState: COMPLETE, polygonHistory: [] });
  expect(shape().polygon?.map(coordsToPoint)).toEqual(field.geometry[0]);
  drag(1, 5, 5);
  const moved = shape().polygon;

  map().setPolygonType(PolygonTypeEnum.Circle);
  expect(circle().center).toBeNull();
  tap(0, 0);
  map().setPolygonType(PolygonTypeEnum.Fields);
  map().setSelectedFields('7');
  map().setPolygonType(SIG_PAC_SELECT_FIELD);
  // In this mode a tap belongs neither to the polygon nor to the open circle.
  tap(500, 500);
  lookAt(30, 0);
  map().setPolygonType(PolygonTypeEnum.Shape);
  expect(shape()).toMatchObject({ polygon: moved, polygonHistory: { length: 1 } });
  map().setPolygonType(PolygonTypeEnum.Circle);
  expect(circle()).toMatchObject({ center: at(0, 0), radius: 30 }); // up to where the map is by now
  expect(map().selectedFields).toEqual(['7']);
});

test('a circle opens from its centre, follows the map, and closes with the second tap', () => {
  map().setPolygonType(PolygonTypeEnum.Circle);
  tap(10, 0);
  expect(map().animateMapTo).toEqual({ center: at(10, 0) });
  lookAt(60, 0);
  expect(circle()).toMatchObject({ center: at(10, 0), radius: 50, isCircleDrawingCompleted: false });
  // Fixes the radius at 90 - 10 = 80. After that the centre of the map, which would now give 10,
  // no longer counts.
  tap(90, 0);
  lookAt(0, 0);
  tap(500, 0);
  tapMarker(at(10, 0));
  expect(circle()).toMatchObject({ radius: 80, isCircleDrawingCompleted: true });

  // The history holds the circle as it opened, with radius 0, and as it closed. This goes back to
  // the first entry; the next undo finds that one alone and empties the store.
  circle().onUndo();
  expect(circle()).toMatchObject({ center: at(10, 0), radius: 0, isCircleDrawingCompleted: false });
  circle().onUndo();
  expect(circle()).toMatchObject({ center: null, history: [] });
});

test('a long press on its border takes hold of a finished circle', () => {
  vi.useFakeTimers();
  map().setPolygonType(PolygonTypeEnum.Circle);
  lookAt(0, 0, 18);
  tap(0, 0);
  tap(50, 0);
  // False means that the press took hold and opened the circle again. The fake clock runs on
  // first, so that an effect behind a timer has happened by the time of reading.
  const hold = (x: number) => {
    map().setOnMapLongPressParams({ coordinate: at(x, 0), position: beside });
    vi.advanceTimersByTime(500);
    return circle().isCircleDrawingCompleted;
  };
  // The reach at level 18 is 4.41 m, so 55 misses the border at 50 and 54 meets it. The press that
  // succeeds comes last, since the others need a finished circle.
  expect(hold(55)).toBe(true);
  circle().setIsDraggingByCenter(true);
  expect(hold(54)).toBe(true);
  circle().setIsDraggingByCenter(false);
  expect(hold(54)).toBe(false);
  vi.useRealTimers();
});

const round = makeField({ geometryHint: { circleCenter: coordsToPoint(at(0, 0)), circleRadius: 70 } });

test('undo brings a stored circle back', () => {
  map().setExistingField(round);
  map().setPolygonType(PolygonTypeEnum.Circle);
  circle().setRadius(90);
  circle().recordHistory();
  circle().setCenter(at(5, 5));
  circle().recordHistory();
  // Returns to the first of two entries without opening the circle. The next undo has one entry
  // left and takes the radius of 70 from the field itself.
  circle().onUndo();
  expect(circle()).toMatchObject({ center: at(0, 0), radius: 90, isCircleDrawingCompleted: true });
  circle().onUndo();
  expect(circle()).toMatchObject({ radius: 70, isCircleDrawingCompleted: true, history: [] });
});

test('a circle that takes the place of a stored polygon can be taken back like any new one', () => {
  map().setExistingField(makeField());
  map().setPolygonType(PolygonTypeEnum.Circle);
  tap(0, 0);
  tap(50, 0);
  // The stored field is no circle, so undo opens this one again instead of leaving it complete.
  circle().onUndo();
  expect(circle()).toMatchObject({ radius: 0, isCircleDrawingCompleted: false });
  circle().onUndo();
  expect(circle().center).toBeNull();
});
