import { atSignOut } from '@/core/auth/atSignOut';
import type { Region } from '@/lib/geometry';
import { noop } from '@/lib/values';
import { windowStorage } from '@/platform/storage';
import type { useCircleFieldStore } from './circleStore';
import type { DrawingMode } from './modes';
import type { useShapeFieldStore } from './shapeStore';

const KEY = 'fieldDrawing';
/** Land that was drawn in the evening is still there in the morning. Later nobody expects it. */
const KEPT_MS = 12 * 60 * 60 * 1000;

export type DrawingOwner = { userId: string; farmId: string };

/** The outline of a new field, as this device keeps it */
export type KeptDrawing = DrawingOwner & {
  keptAt: number;
  mode: DrawingMode;
  /** Where the map was */
  region: Region | null;
  shape: Partial<ReturnType<typeof useShapeFieldStore.getState>>;
  circle: Partial<ReturnType<typeof useCircleFieldStore.getState>>;
};

/** Without room for it the drawing lives in memory alone. */
export const writeDrawing = (drawing: KeptDrawing): void =>
  void windowStorage.set(KEY, JSON.stringify(drawing)).catch(noop);

export const forgetDrawing = (): void => void windowStorage.remove(KEY).catch(noop);
atSignOut(forgetDrawing);

/** What the user was drawing on this farm when the app ended */
export async function findDrawing({ userId, farmId }: DrawingOwner): Promise<KeptDrawing | undefined> {
  const drawing = JSON.parse((await windowStorage.get(KEY)) ?? 'null') as KeptDrawing | null;
  if (drawing && drawing.userId !== userId) forgetDrawing(); // that one has signed out in another tab
  const isHis = drawing?.userId === userId && drawing.farmId === farmId;
  return isHis && Date.now() - drawing.keptAt < KEPT_MS ? drawing : undefined;
}
