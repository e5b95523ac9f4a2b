import { useState } from 'react';
import { useLocationSwitcherStore } from '@/core/currentFarm';
import { lazyPiece } from '@/ui/lazyPiece';

const Sheet = lazyPiece(async () => (await import('./LocationSwitcherBottomSheet')).LocationSwitcherBottomSheet);

/** The sheet with the user's farms. Once opened it stays, so that it can slide out. */
export function FarmSwitcher() {
  const isOpen = useLocationSwitcherStore((store) => store.isOpen);
  const [wasOpened, setOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setOpened(true);
  return wasOpened && <Sheet isOpen={isOpen} />;
}
