import { useNavigation } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { lazyPiece } from '@/ui/lazyPiece';

export const lazyScreen = (load: () => Promise<ComponentType<any>>) => lazyPiece(load, Waiting);

/** Without a signal the code of a screen may stay away: then there is a way back, and another try. */
function Waiting({ error, onRetry }: { error: unknown; onRetry: () => Promise<unknown> }) {
  const canGoBack = useNavigation().canGoBack();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader headerLeft={canGoBack ? undefined : <></>} />
      {!!error && <ScreenLoader error={error} onRetry={onRetry} />}
    </SafeScreenContainer>
  );
}
