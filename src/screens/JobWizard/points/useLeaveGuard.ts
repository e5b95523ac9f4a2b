import { useEffect, useEffectEvent } from 'react';
import { askToConfirm } from '@/ui/askToConfirm';
import { useAppNavigation } from '@/ui/navigation';

/**
 * Asks before points go that nobody has saved, whatever leads back: the arrow, the key of the device or the browser. Of
 * screens that lie over this one it takes no notice, nor of what closes all of them at once: the points are there again
 * when he comes back.
 */
export function useLeaveGuard(hasUnsavedPoints: () => boolean, discard: () => void): void {
  const navigation = useAppNavigation();
  type Leave = Parameters<Parameters<typeof navigation.addListener<'beforeRemove'>>[1]>[0];
  const guard = useEffectEvent((event: Leave) => {
    if (!navigation.isFocused() || !hasUnsavedPoints()) return;
    event.preventDefault();
    askToConfirm('notSavedMultiLocationGuard', () => {
      discard();
      navigation.dispatch(event.data.action);
    });
  });
  useEffect(() => navigation.addListener('beforeRemove', (event) => guard(event)), [navigation]);
}
