import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { noop } from '@/lib/values';
import { isAppInFront, onAppStateChange, onNetworkBack } from '@/platform/appState';

type Read = () => Promise<unknown>;

const readersInUse = new Set<() => void>();

/** Reads again what the screen in front shows: somebody else has changed something on the farm. */
export const readAgainInFront = () => readersInUse.forEach((read) => read());

/**
 * Reads again what a screen shows, each time that the screen or the app comes back to the front, when there is a network again,
 * and when a notice about a job arrives: `useKeepFresh(refetch)`. What is held stays on screen meanwhile, and when it can't be read. `atOnce` is for
 * screens that open with what others have read, perhaps long ago; `everyMs` for those that people go on looking at.
 */
export function useKeepFresh(
  read: Read,
  { atOnce = false, everyMs }: { atOnce?: boolean; everyMs?: number } = {},
): void {
  const navigation = use(NavigationContext); // none around what is no screen
  const readNow = useEffectEvent(() => void read().catch(noop));
  useEffect(() => {
    if (atOnce) readNow();
  }, [atOnce]);
  useEffect(() => {
    if (!everyMs) return undefined;
    const isLookedAt = () => isAppInFront() && (navigation?.isFocused() ?? true);
    const timer = setInterval(() => isLookedAt() && readNow(), everyMs);
    return () => clearInterval(timer);
  }, [navigation, everyMs]);
  useEffect(() => {
    const readInFront = () => {
      if (navigation?.isFocused() ?? true) readNow();
    };
    let wasLeft = !(navigation?.isFocused() ?? true); // a tab that was drawn ahead, perhaps long ago
    const removers = [
      navigation?.addListener('blur', () => {
        wasLeft = true;
      }),
      // The first time, the screen reads by itself.
      navigation?.addListener('focus', () => {
        if (wasLeft) readNow();
      }),
      onAppStateChange((state) => {
        if (state === 'active') readInFront();
      }),
      onNetworkBack(readInFront),
    ];
    readersInUse.add(readInFront);
    return () => {
      readersInUse.delete(readInFront);
      removers.forEach((remove) => remove?.());
    };
  }, [navigation]);
}
