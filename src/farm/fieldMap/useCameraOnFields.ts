import { useEffect, useRef } from 'react';
import { getFieldsRegion, type Region } from '@/lib/geometry';
import type { MapHandle } from '@/map';
import type { Field } from '../fields/types';

/** For a map that opens on this region: it goes along when that becomes another one, or shows something else there. */
export function useCameraOnRegion(region: Region | undefined, shownIds: readonly string[] = []) {
  const map = useRef<MapHandle>(null);
  const target = region && [...Object.values(region), ...shownIds].join();
  const lastTarget = useRef(target);
  useEffect(() => {
    if (!region || lastTarget.current === target) return;
    lastTarget.current = target;
    map.current?.animateToRegion(region);
  }, [target]);
  return map;
}

type Land = Pick<Field, 'id' | 'geometry'>;

/** The same for a map of fields. When none are left, it goes to `emptyRegion`, if there is one. */
export const useCameraOnFields = (fields: readonly Land[], emptyRegion?: Region) =>
  useCameraOnRegion(
    fields.length > 0 ? getFieldsRegion(fields) : emptyRegion,
    fields.map(({ id }) => id),
  );
