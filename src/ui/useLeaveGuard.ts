import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { askToConfirm, type PromptName } from './askToConfirm';
import { useAppNavigation } from './navigation';
import { isBackWaiting } from './savingScreen';

/**
 * Asks before something goes that nobody has saved, whatever leads back: the arrow, the key of the device or the browser.
 * Of screens that lie over this one it takes no notice, nor of what closes all of them at once, nor of a save that leaves
 * the screen by itself.
 */
export function useLeaveGuard(prompt: PromptName, hasUnsaved: () => boolean, discard?: () => void): void {
  const navigation = useAppNavigation();
  const { key } = useRoute();
  type Leave = Parameters<Parameters<typeof navigation.addListener<'beforeRemove'>>[1]>[0];
  const guard = useEffectEvent((event: Leave) => {
    if (!navigation.isFocused() || isBackWaiting(key) || !hasUnsaved()) return;
    event.preventDefault();
    askToConfirm(prompt, () => {
      discard?.();
      navigation.dispatch(event.data.action);
    });
  });
  useEffect(() => navigation.addListener('beforeRemove', (event) => guard(event)), [navigation]);
}
