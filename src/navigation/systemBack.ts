import type { NavigationContainerRef } from '@react-navigation/native';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { isBackWaiting } from '@/ui/savingScreen';
import type { Routes } from './routes';

/** Phones hand their back button and gesture to the navigator by themselves, unless the screen in front saves. */
export function useSystemBack(container: NavigationContainerRef<Routes>) {
  useEffect(() => {
    const wait = () => isBackWaiting(container.getCurrentRoute()?.key);
    return BackHandler.addEventListener('hardwareBackPress', wait).remove;
  }, [container]);
  return { followState: () => {} };
}
