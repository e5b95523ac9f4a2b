import type { NavigationContainerRef, NavigationState, PartialState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { closeLayers, countOpenLayers, onLayersChanged } from '@/lib/openLayers';
import { isBackWaiting } from '@/ui/savingScreen';
import type { Routes } from './routes';

/** How many screens and tabs the way back leads through, from the one in front. */
function countScreensBack(state: NavigationState | PartialState<NavigationState> | undefined): number {
  if (!state) return 0;
  if (state.type === 'tab') return (state.history?.length ?? 1) - 1;
  return state.routes.reduce((steps, route) => steps + countScreensBack(route.state), state.index ?? 0);
}

const getPlace = () => (history.state as { place?: number } | null)?.place ?? 0;

/**
 * The browser's back button and gesture close what lies on top, then leave the screen, and not the app with all that
 * was typed. Each screen and each open layer has an entry of its own in the browser's history, behind the app's first.
 */
function guardHistory(container: NavigationContainerRef<Routes>) {
  /** Until the browser has arrived where it was sent to, it can't be sent anywhere else. */
  let isOwnStep = false;
  const countSteps = () => countOpenLayers() + (container.isReady() ? countScreensBack(container.getRootState()) : 0);

  const followState = () => {
    if (isOwnStep) return;
    const steps = countSteps();
    for (let place = getPlace() + 1; place <= steps; place++) history.pushState({ place }, '');
    isOwnStep = getPlace() > steps;
    if (isOwnStep) history.go(steps - getPlace());
  };
  const goBack = () => {
    if (!isOwnStep) {
      const steps = countSteps() - getPlace(); // more than one after a long press on the browser's button
      const layers = Math.min(steps, countOpenLayers());
      closeLayers(layers);
      for (let left = steps - layers; left > 0; left--)
        if (!isBackWaiting(container.getCurrentRoute()?.key)) container.goBack();
    }
    isOwnStep = false;
    setTimeout(followState); // what has refused to go is still there then
  };
  return { followState, goBack };
}

export function useSystemBack(container: NavigationContainerRef<Routes>) {
  const [guard] = useState(() => guardHistory(container));
  useEffect(() => {
    addEventListener('popstate', guard.goBack);
    const unfollow = onLayersChanged(guard.followState);
    return () => {
      removeEventListener('popstate', guard.goBack);
      unfollow();
    };
  }, [guard]);
  return guard;
}
