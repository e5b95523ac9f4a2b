import { useEffect, useState } from 'react';
import type { Coords } from '@/lib/geometry';
import { noop } from '@/lib/values';
import { position } from '@/platform/position';

/** Where the device was when it was asked: once, or anew every so many milliseconds. Undefined as long as nobody may know. */
export function useDevicePosition(everyMs?: number): Coords | undefined {
  const [place, setPlace] = useState<Coords>();
  useEffect(() => {
    const ask = () => void position.getCurrent().then(setPlace, noop);
    ask();
    if (!everyMs) return;
    const timer = setInterval(ask, everyMs);
    return () => clearInterval(timer);
  }, [everyMs]);
  return place;
}
