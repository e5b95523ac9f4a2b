import { type ComponentType, useEffect, useState } from 'react';
import { useLocationSwitcherStore } from '@/core/currentFarm';
import { noop } from '@/lib/values';

/** The sheet with the user's farms. Its code comes after the first screen, and again with a press if it stayed away. */
export function FarmSwitcher() {
  const isOpen = useLocationSwitcherStore((store) => store.isOpen);
  const [Sheet, setSheet] = useState<ComponentType>();
  useEffect(() => {
    if (Sheet) return;
    import('./LocationSwitcherBottomSheet').then((file) => setSheet(() => file.LocationSwitcherBottomSheet), noop);
  }, [isOpen]);
  return Sheet && <Sheet />;
}
