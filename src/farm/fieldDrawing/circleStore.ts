import { create } from 'zustand';
import { pointToCoords, type Coords } from '@/lib/geometry';
import { isCircleField } from '../fields/geometry';
import { useDrawFieldStore, type ExistingField } from './mapStore';

type Circle = { center: Coords | null; /** Metres */ radius: number };

const initialState = {
  /** The radius is fixed. Until then it follows the centre of the map. */
  isCircleDrawingCompleted: false,
  center: null as Coords | null,
  /** Metres */
  radius: 0,
  isDraggingByCenter: false,
  /** The circle after each step, the oldest first */
  history: [] as readonly Circle[],
};

type CircleState = typeof initialState;
type CircleActions = {
  /** Does nothing with a field that is no circle. */
  setExistingCircleField: (field: ExistingField) => void;
  setIsCircleDrawingCompleted: (isCompleted: boolean) => void;
  setCenter: (center: Coords) => void;
  setRadius: (radius: number) => void;
  setIsDraggingByCenter: (isDragging: boolean) => void;
  recordHistory: () => void;
  onConfirm: () => void;
  onUndo: () => void;
  resetStore: () => void;
};

const openField = ({ geometryHint }: ExistingField): Partial<CircleState> =>
  geometryHint
    ? {
        ...initialState,
        center: pointToCoords(geometryHint.circleCenter),
        radius: geometryHint.circleRadius,
        isCircleDrawingCompleted: true,
      }
    : {};

/**
 * One step back. A stored circle returns to what it was; a new one opens again around its first centre, and then goes.
 */
function undoCircle({ history }: CircleState, existingField: ExistingField | null): Partial<CircleState> {
  const stored = existingField && isCircleField(existingField) ? existingField : null;
  if (history.length === 1) return stored ? openField(stored) : initialState;
  const before = history.at(-2);
  if (!before?.center) return {};
  const isOpenAgain = !stored && history.length === 2;
  return { ...before, history: history.slice(0, -1), ...(isOpenAgain && { isCircleDrawingCompleted: false }) };
}

/** The circle being drawn */
export const useCircleFieldStore = create<CircleState & CircleActions>()((set, get) => ({
  ...initialState,
  setExistingCircleField: (field) => set(openField(field)),
  setIsCircleDrawingCompleted: (isCircleDrawingCompleted) => set({ isCircleDrawingCompleted }),
  setCenter: (center) => set({ center }),
  setRadius: (radius) => set({ radius }),
  setIsDraggingByCenter: (isDraggingByCenter) => set({ isDraggingByCenter }),
  recordHistory: () => set(({ center, radius, history }) => ({ history: [...history, { center, radius }] })),
  onConfirm: () => {
    if (!useDrawFieldStore.getState().mapCenter || get().isCircleDrawingCompleted) return;
    set({ isCircleDrawingCompleted: true });
    get().recordHistory();
  },
  onUndo: () => {
    const { existingField, setAnimateMapTo } = useDrawFieldStore.getState();
    const change = undoCircle(get(), existingField);
    set(change);
    // Back around its first centre, the circle follows the map: that has to be there, too.
    const isOpenAgain = change.isCircleDrawingCompleted === false && change.center;
    if (isOpenAgain) setAnimateMapTo({ center: isOpenAgain });
  },
  resetStore: () => set(initialState),
}));
