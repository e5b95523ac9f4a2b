import type { NavigationContainerRef } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { isBackWaiting } from '@/ui/savingScreen';
import type { Routes } from './routes';

/**
 * The browser's back button and gesture leave a screen, not the app with all that was typed. While there is a way back,
 * one entry of the browser's history stands before the app's own: the browser takes that one away.
 */
function guardHistory(container: NavigationContainerRef<Routes>) {
  let isGuarded = false;
  let isOwnStep = false;
  const followState = () => {
    const canGoBack = container.canGoBack();
    if (canGoBack === isGuarded) return;
    isGuarded = canGoBack;
    isOwnStep = !canGoBack;
    if (canGoBack) history.pushState(null, '');
    else history.back();
  };
  const goBack = () => {
    if (isOwnStep) {
      isOwnStep = false;
      return;
    }
    isGuarded = false;
    if (container.canGoBack() && !isBackWaiting(container.getCurrentRoute()?.key)) container.goBack();
    followState(); // a screen that saves, or has refused to go, is still there
  };
  return { followState, goBack };
}

export function useSystemBack(container: NavigationContainerRef<Routes>) {
  const [guard] = useState(() => guardHistory(container));
  useEffect(() => {
    addEventListener('popstate', guard.goBack);
    return () => removeEventListener('popstate', guard.goBack);
  }, [guard]);
  return guard;
}
