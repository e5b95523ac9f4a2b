import { useNavigation } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { useHasLasted } from '@/lib/useHasLasted';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { lazyPiece } from '@/ui/lazyPiece';

type LoadScreen = () => Promise<ComponentType<any>>;
type Reading = { error: unknown; onRetry: () => Promise<unknown> };

export const lazyScreen = (load: LoadScreen) => lazyPiece(load, Waiting);
export const lazyTab = (load: LoadScreen) => lazyPiece(load, WaitingTab);

/** A shorter wait looks calmer without a spinner. */
const NOTICED_MS = 300;

/** On a weak signal the code of a screen takes its time or stays away: then there is a way back, and another try. */
function Waiting(reading: Reading) {
  const canGoBack = useNavigation().canGoBack();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader headerLeft={canGoBack ? undefined : <></>} />
      <Loader {...reading} />
    </SafeScreenContainer>
  );
}

/** The farm's header stays while its tabs change. */
const WaitingTab = (reading: Reading) => (
  <SafeScreenContainer top={false} bottom={false}>
    <LocationHeader />
    <Loader {...reading} />
  </SafeScreenContainer>
);

function Loader({ error, onRetry }: Reading) {
  const isNoticed = useHasLasted(NOTICED_MS);
  return (!!error || isNoticed) && <ScreenLoader error={error} onRetry={onRetry} />;
}
