import { useEffect, useRef } from 'react';
import { getFieldsRegion, type Region } from '@/lib/geometry';
import type { MapHandle } from '@/map';
import type { Field } from '../fields/types';

type Land = Pick<Field, 'id' | 'geometry'>;

/**
 * For a map that opens on these fields: it goes wherever they are when they become others, and to `emptyRegion`, if there
 * is one, when none are left.
 */
export function useCameraOnFields(fields: readonly Land[], emptyRegion?: Region) {
  const map = useRef<MapHandle>(null);
  const region = fields.length > 0 ? getFieldsRegion(fields) : emptyRegion;
  const target = region && [...Object.values(region), ...fields.map(({ id }) => id)].join();
  const lastTarget = useRef(target);
  useEffect(() => {
    if (!region || lastTarget.current === target) return;
    lastTarget.current = target;
    map.current?.animateToRegion(region);
  }, [target]);
  return map;
}
