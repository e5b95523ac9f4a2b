import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { getCode, readCode, readLater } from '@/ui/lazyPiece';

type AnyScreen = ComponentType<any>;

/** A screen whose code is read when it is first opened, or before that in a quiet moment: then it is there at once. */
export function lazyScreen(load: () => Promise<AnyScreen>): AnyScreen {
  readLater(load);
  return function LazyScreen(props: object) {
    const [Screen, setScreen] = useState(() => getCode(load));
    const [error, setError] = useState<unknown>();
    const open = () => readCode(load).then((screen) => setScreen(() => screen), setError);
    useEffect(() => {
      if (!Screen) void open();
    }, []);
    return Screen ? <Screen {...props} /> : <Waiting error={error} onRetry={open} />;
  };
}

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
