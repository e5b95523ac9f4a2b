import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useLayoutEffect } from 'react';
import { create } from 'zustand';
import { dismissKeyboard } from './keyboard';

/** Screens by the keys of their routes, one entry for each of their running saves. */
type SavingScreens = {
  saving: readonly string[];
  /** Those of them that show it: the way back waits with them. */
  resting: readonly string[];
  /** Those that ask before they are left: something on them may not be saved. */
  unsaved: readonly string[];
};
const useSavingScreens = create<SavingScreens>(() => ({ saving: [], resting: [], unsaved: [] }));

const NO_ROUTE = ''; // a dialog before the sign-in, or a component on its own in a test
export const useRouteKey = () => use(NavigationRouteContext)?.key ?? NO_ROUTE;

/** Lists the screen as long as `isListed` holds and the component is there. */
function useListing(list: keyof SavingScreens, isListed: boolean): void {
  const key = useRouteKey();
  useLayoutEffect(() => {
    if (!isListed) return;
    useSavingScreens.setState((screens) => ({ [list]: [...screens[list], key] }));
    return () =>
      useSavingScreens.setState((screens) => ({ [list]: screens[list].toSpliced(screens[list].indexOf(key), 1) }));
  }, [list, isListed, key]);
}

/** Tells the screen around that a save of its runs. `useSave` does it for everybody. */
export const useSavingReport = (isSaving: boolean): void => useListing('saving', isSaving);

/** Tells the navigator that something on the screen may not be saved. `useLeaveGuard` does it for everybody. */
export const useUnsavedReport = (isUnsaved: boolean): void => useListing('unsaved', isUnsaved);
export const isUnsaved = (routeKey: string): boolean => useSavingScreens.getState().unsaved.includes(routeKey);

/**
 * For the frame of a form: whether a save of its screen runs. As long as it does, the way back waits, and the frame
 * shows it: its button is `busy`, and its inputs rest.
 */
export function useScreenRest(): boolean {
  const key = useRouteKey();
  const isSaving = useSavingScreens(({ saving }) => saving.includes(key));
  useListing('resting', isSaving);
  useEffect(() => {
    if (isSaving) dismissKeyboard();
  }, [isSaving]);
  return isSaving;
}

/**
 * For what rests meanwhile: nothing in it can be pressed, or reached with the keyboard. Phones don't know `inert`, and
 * need none.
 */
export const RESTING = { inert: true, pointerEvents: 'none' } as const;

/** Whether the way back waits for a save, for the arrow or cross that leads there. */
export function useIsBackWaiting(): boolean {
  const key = useRouteKey();
  return useSavingScreens(({ resting }) => resting.includes(key));
}

/** The same for the ways back of the system, given the route in front. */
export const isBackWaiting = (routeKey: string | undefined): boolean =>
  useSavingScreens.getState().resting.includes(routeKey ?? NO_ROUTE);

export const useWaitingRoutes = (): readonly string[] => useSavingScreens(({ resting }) => resting);
