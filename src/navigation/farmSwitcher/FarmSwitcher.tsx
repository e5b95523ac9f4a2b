import { useLocationSwitcherStore } from '@/core/currentFarm';
import { lazyPiece, useWasOpened } from '@/ui/lazyPiece';
import { WaitingLayer } from '@/ui/overlays/WaitingLayer';

const Sheet = lazyPiece(
  async () => (await import('./LocationSwitcherBottomSheet')).LocationSwitcherBottomSheet,
  ({ isOpen, ...reading }) => {
    const close = useLocationSwitcherStore((store) => store.onLocationSwitcherClose);
    return <WaitingLayer {...reading} visible={isOpen} onRequestClose={close} />;
  },
);

/** The sheet with the user's farms. */
export function FarmSwitcher() {
  const isOpen = useLocationSwitcherStore((store) => store.isOpen);
  return useWasOpened(isOpen) && <Sheet isOpen={isOpen} />;
}
