import { useLocationSwitcherStore } from '@/core/currentFarm';
import { lazyPiece, useWasOpened } from '@/ui/lazyPiece';

const Sheet = lazyPiece(async () => (await import('./LocationSwitcherBottomSheet')).LocationSwitcherBottomSheet);

/** The sheet with the user's farms. */
export function FarmSwitcher() {
  const isOpen = useLocationSwitcherStore((store) => store.isOpen);
  return useWasOpened(isOpen) && <Sheet isOpen={isOpen} />;
}
