import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** Whether the screen around is the one that people look at; true where there are no screens. */
export function useIsInFront(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (tell: () => void) => {
      const removers = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)];
      return () => removers.forEach((remove) => remove?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
