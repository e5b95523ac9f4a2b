import { useEffect } from 'react';
import { useLocation } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { findDrawing, isAnythingDrawn, keepDrawing, resumeDrawing } from '@/farm/fieldDrawing';
import type { CompleteParams } from './params';

/**
 * The outline of a new field outlives the app: it is kept while it is drawn. The function given back takes up what was
 * being drawn when the app ended.
 */
export function useKeptDrawing({ isEditingMode, onGeometrySave }: CompleteParams) {
  const userId = useProfile().id;
  const farmId = useLocation().id;
  const isNewField = !isEditingMode && !onGeometrySave;
  const owner = { userId, farmId };
  useEffect(() => (isNewField ? keepDrawing(owner) : undefined), [isNewField, userId, farmId]);
  return async () => {
    const drawing = isNewField && (await findDrawing(owner));
    if (drawing && !isAnythingDrawn()) resumeDrawing(drawing);
  };
}
