import { useState } from 'react';
import { coordsToPoint, getFieldCenter, type Point } from '@/lib/geometry';
import { hasValidGeometry } from '../fields/geometry';
import type { WithOutline } from '../fields/types';

/** Offered to forms that hold their point by themselves: the point, and the picker that sets it. */
export function useGeolocationControls(initialPoint?: Point | null, field?: WithOutline | null) {
  const [point, setPoint] = useState(initialPoint ?? undefined);
  const [pickerVisible, setPickerVisible] = useState(false);
  return {
    pickerVisible,
    openPicker: () => setPickerVisible(true),
    closePicker: () => setPickerVisible(false),
    point,
    updatePoint: (next: Point) => setPoint(next),
    removePoint: () => setPoint(undefined),
    fieldCenter: hasValidGeometry(field) ? coordsToPoint(getFieldCenter(field)) : undefined,
  };
}
