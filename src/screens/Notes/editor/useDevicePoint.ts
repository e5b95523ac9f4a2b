import { useEffect, useState } from 'react';
import { usePrePromptControls } from '@/core/prompts';
import type { Field } from '@/farm/fields';
import { coordsToPoint, getFieldByCoords, type Point } from '@/lib/geometry';
import { noop } from '@/lib/values';
import { position } from '@/platform/position';

/** Where the user stands, if that is in the field and he lets the app know. Nobody is asked for it. */
export function useDevicePoint(field: Field | undefined): Point | undefined {
  const { canUseLocation } = usePrePromptControls();
  const [point, setPoint] = useState<Point>();
  useEffect(() => {
    if (!canUseLocation || !field) return;
    position.getCurrent().then((place) => {
      if (getFieldByCoords(place, [field])) setPoint(coordsToPoint(place));
    }, noop);
  }, [canUseLocation, field]);
  return point;
}
