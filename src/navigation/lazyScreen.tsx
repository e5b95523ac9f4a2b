import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { noop } from '@/lib/values';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';

type AnyScreen = ComponentType<any>;

const readers: (() => Promise<unknown>)[] = [];

/** A screen whose code is read when it is first opened, or before that in a quiet moment: then it is there at once. */
export function lazyScreen(load: () => Promise<AnyScreen>): AnyScreen {
  let loaded: AnyScreen | undefined;
  const read = async () => (loaded ??= await load());
  readers.push(read);

  return function LazyScreen(props: object) {
    const [Screen, setScreen] = useState(() => loaded);
    const [error, setError] = useState<unknown>();
    const open = () => read().then((screen) => setScreen(() => screen), setError);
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

/** The first screen and its data come before all others. */
const QUIET_AFTER_MS = 3000;

const quietMoment = () =>
  new Promise<unknown>((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve);
    else setTimeout(resolve, 50); // Safari
  });

/** Reads all screens one by one while nobody waits for anything. What fails is read when it is opened. */
export function useReadScreensAhead(): void {
  useEffect(() => {
    let isOver = false;
    const readAll = async () => {
      for (const read of readers) {
        await quietMoment();
        if (isOver) return;
        await read().catch(noop);
      }
    };
    const timer = setTimeout(readAll, QUIET_AFTER_MS);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, []);
}
