import { create } from 'zustand';
import { pointToCoords, type Coords } from '@/lib/geometry';
import { POLYGON_MIN_POINTS_COUNT } from '@/lib/fieldLimits';
import { coordsEqual, findProjection, getDrawingStateFromPoints, makePolygon, updatePolygon } from './geometry';
import { useDrawFieldStore, type ExistingField } from './mapStore';
import { DrawingStateEnum } from './modes';

type Ring = readonly Coords[];

const initialState = {
  drawingState: DrawingStateEnum.EMPTY,
  /** The corners in the order of placing */
  points: [] as readonly Coords[],
  /** The same corners as a ring, from three on */
  polygon: null as Ring | null,
  draggingPointIndex: null as number | null,
  /** The ring while one of its corners is dragged */
  draggingPolygon: null as Ring | null,
  /** The ring before each change of the finished polygon, the oldest first */
  polygonHistory: [] as readonly Ring[],
};

type ShapeState = typeof initialState;
type ShapeActions = {
  setDrawingState: (drawingState: DrawingStateEnum) => void;
  setExistingShapeField: (field: ExistingField) => void;
  addPointToPolygon: (coordinate: Coords) => void;
  /** Finishes the polygon if this is its first corner. */
  closePolygon: (coordinate: Coords) => void;
  /** Adds a corner to the edge nearby, if there is one. */
  addPointToCompletedPolygon: (coordinate: Coords) => void;
  onUndo: () => void;
  setDraggingPointIndex: (index: number | null) => void;
  onDragStart: (coordinate: Coords) => void;
  onDrag: (coordinate: Coords) => void;
  onDragEnd: (coordinate: Coords) => void;
  resetStore: () => void;
};

const openRing = (ring: Ring) => ({ polygon: ring, points: ring.slice(0, -1) });

/** One step back: the last change of the finished polygon, or else its newest corner */
function undoShape({ points, polygonHistory }: ShapeState): Partial<ShapeState> {
  if (points.length === 0) return {};
  const before = polygonHistory.at(-1);
  if (before) return { ...openRing(before), polygonHistory: polygonHistory.slice(0, -1) };
  const rest = points.slice(0, -1);
  return { points: rest, polygon: makePolygon(rest), drawingState: getDrawingStateFromPoints(rest) };
}

/** The polygon being drawn */
export const useShapeFieldStore = create<ShapeState & ShapeActions>()((set, get) => ({
  ...initialState,
  setDrawingState: (drawingState) => set({ drawingState }),
  setExistingShapeField: ({ geometry }) =>
    set({ ...initialState, ...openRing(geometry[0].map(pointToCoords)), drawingState: DrawingStateEnum.COMPLETE }),

  addPointToPolygon: (coordinate) =>
    set((state) => {
      const points = [...state.points, coordinate];
      return { points, polygon: makePolygon(points), drawingState: getDrawingStateFromPoints(points) };
    }),
  closePolygon: (coordinate) =>
    set(({ polygon }) =>
      polygon && polygon.length >= POLYGON_MIN_POINTS_COUNT && coordsEqual(polygon[0], coordinate)
        ? { drawingState: DrawingStateEnum.COMPLETE }
        : {},
    ),
  addPointToCompletedPolygon: (coordinate) =>
    set(({ points, polygon, polygonHistory }) => {
      const found = findProjection(points, coordinate);
      if (!found || !polygon) return {};
      const extended = points.toSpliced(found.closestEdgeIndex + 1, 0, found.projectedPoint);
      return { points: extended, polygon: makePolygon(extended), polygonHistory: [...polygonHistory, polygon] };
    }),
  onUndo: () => {
    const before = get();
    const change = undoShape(before);
    set(change);
    const newest = change.points?.at(-1);
    if (newest && !change.polygonHistory) useDrawFieldStore.getState().setAnimateMapTo({ center: newest });
  },

  setDraggingPointIndex: (draggingPointIndex) => set({ draggingPointIndex }),
  onDragStart: (coordinate) =>
    set(({ polygon, draggingPointIndex }) => ({
      draggingPolygon: updatePolygon(polygon, draggingPointIndex, coordinate),
    })),
  onDrag: (coordinate) =>
    set(({ draggingPolygon, draggingPointIndex }) => ({
      draggingPolygon: updatePolygon(draggingPolygon, draggingPointIndex, coordinate),
    })),
  onDragEnd: (coordinate) =>
    set(({ polygon, polygonHistory, draggingPolygon, draggingPointIndex }) => {
      const moved = updatePolygon(draggingPolygon, draggingPointIndex, coordinate);
      return {
        draggingPointIndex: null,
        draggingPolygon: null,
        ...(polygon && moved && { ...openRing(moved), polygonHistory: [...polygonHistory, polygon] }),
      };
    }),
  resetStore: () => set(initialState),
}));
