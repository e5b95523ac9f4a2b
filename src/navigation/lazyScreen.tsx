import { useNavigation } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { useHasLasted } from '@/lib/useHasLasted';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { lazyPiece } from '@/ui/lazyPiece';

export const lazyScreen = (load: () => Promise<ComponentType<any>>) => lazyPiece(load, Waiting);

/** A shorter wait looks calmer without a spinner. */
const NOTICED_MS = 300;

/** On a weak signal the code of a screen takes its time or stays away: then there is a way back, and another try. */
function Waiting({ error, onRetry }: { error: unknown; onRetry: () => Promise<unknown> }) {
  const canGoBack = useNavigation().canGoBack();
  const isNoticed = useHasLasted(NOTICED_MS);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader headerLeft={canGoBack ? undefined : <></>} />
      {(!!error || isNoticed) && <ScreenLoader error={error} onRetry={onRetry} />}
    </SafeScreenContainer>
  );
}
