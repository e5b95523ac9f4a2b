import { useEffect } from 'react';
import { noop } from '@/lib/values';

/** The browser lets the screen go dark again once another tab was in front, so it is asked anew on the way back. */
export function useKeepAwake(): void {
  useEffect(() => {
    let lock: Promise<WakeLockSentinel> | undefined;
    const hold = () => {
      if (document.visibilityState !== 'visible') return;
      lock = navigator.wakeLock?.request('screen'); // not in every browser
      lock?.catch(noop); // a low battery refuses
    };
    hold();
    document.addEventListener('visibilitychange', hold);
    return () => {
      document.removeEventListener('visibilitychange', hold);
      lock?.then((held) => held.release()).catch(noop); // perhaps it is only on its way
    };
  }, []);
}
