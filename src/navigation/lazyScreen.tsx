import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { SafeScreenContainer } from '@/ui/layout';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ScreenLoader } from '@/ui/ScreenLoader';

type AnyScreen = ComponentType<any>;

/**
 * A screen whose code is read when it is first opened, or earlier with `prepare`. Once read it is drawn at once,
 * without a loader in between.
 */
export function lazyScreen(load: () => Promise<AnyScreen>) {
  let read: AnyScreen | undefined;
  const prepare = async () => (read ??= await load());

  function LazyScreen(props: object) {
    const [Screen, setScreen] = useState(() => read);
    const [error, setError] = useState<unknown>();
    const open = () =>
      prepare().then((screen) => {
        setScreen(() => screen);
      }, setError);
    useEffect(() => {
      if (!Screen) void open();
    }, []);
    return Screen ? <Screen {...props} /> : <Waiting error={error} onRetry={open} />;
  }
  return { Screen: LazyScreen as AnyScreen, prepare };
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
