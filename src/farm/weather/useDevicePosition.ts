import { useEffect, useState } from 'react';
import type { Coords } from '@/lib/geometry';
import { noop } from '@/lib/values';
import { position } from '@/platform/position';

/** Where the device was when it was first asked. Undefined until that is known, and for good when nobody may know. */
export function useDevicePosition(): Coords | undefined {
  const [place, setPlace] = useState<Coords>();
  useEffect(() => {
    position.getCurrent().then(setPlace, noop);
  }, []);
  return place;
}
