import {
  type EventArg,
  type NavigationAction,
  NavigationContext,
  NavigationRouteContext,
  PreventRemoveContext,
} from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useId, useState } from 'react';
import { askToConfirm, type PromptName } from './askToConfirm';
import { forgetPhotosOf } from './photos/photoList';
import { isBackWaiting, useIsBackWaiting, useUnsavedReport } from './savingScreen';

/** Phones swipe a screen away by themselves, and ask nobody who is not listed here. */
function useHeldSwipe(key: string | undefined, isHeld: boolean): void {
  const id = useId();
  const held = use(PreventRemoveContext);
  const setHeld = held?.setPreventRemove;
  const tell = held?.notifyPreventRemove;
  useEffect(() => {
    if (!key || !isHeld) return;
    setHeld?.(id, key, true);
    tell?.();
    return () => {
      setHeld?.(id, key, false);
      tell?.();
    };
  }, [id, key, isHeld, setHeld, tell]);
}

type Leave = EventArg<'beforeRemove', true, { action: NavigationAction }>;

/**
 * Asks before something goes that nobody has saved, whatever leads back: the arrow, a swipe, the key of the device or the
 * browser. Of screens that lie over this one it takes no notice, nor of what closes all of them at once, nor of a save
 * that leaves the screen by itself. `hasUnsaved` is false as long as there is surely nothing.
 */
export function useLeaveGuard(
  prompt: PromptName,
  hasUnsaved: false | ((leave: NavigationAction) => boolean),
  discard?: () => void,
): void {
  const navigation = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  const isWaiting = useIsBackWaiting(); // then an iPhone's sheet takes no pull, and would hand it on to whoever is listed
  useHeldSwipe(key, hasUnsaved !== false && !isWaiting);
  useUnsavedReport(hasUnsaved !== false);
  const guard = useEffectEvent((event: Leave) => {
    const { action } = event.data;
    if (event.defaultPrevented) return; // another guard of the screen asks already
    if (!navigation?.isFocused()) return forgetPhotosOf(key!); // given up along with what lies above it
    if (isBackWaiting(key) || !hasUnsaved || !hasUnsaved(action)) return;
    event.preventDefault();
    askToConfirm(prompt, () => {
      discard?.();
      forgetPhotosOf(key!);
      navigation.dispatch(action);
    });
  });
  useEffect(() => navigation?.addListener('beforeRemove', (event) => guard(event)), [navigation]);
}

/** Whoever goes on, or back to a screen by its name, has handed on what was entered. */
const isStepBack = ({ type }: NavigationAction) => type === 'GO_BACK' || type === 'POP';

/** For a form in which something was changed */
export const useTouchedGuard = (isTouched: boolean): void => useLeaveGuard('formGuard', isTouched && isStepBack);

/** For the form of something new: `entered` is what the user has made of it, and nothing that arrives by itself. */
export function useFormGuard(entered: unknown): void {
  const now = JSON.stringify(entered);
  const [opened] = useState(now);
  useTouchedGuard(now !== opened);
}
