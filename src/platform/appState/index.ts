import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { device } from '../device';

/** "active" while the app is in front. */
export const onAppStateChange = (receive: (state: string) => void): (() => void) => {
  const subscription = AppState.addEventListener('change', receive);
  return () => subscription.remove();
};

/** Calls when a browser has a network again. Phones don't tell: there a request is tried again before long. */
export function onNetworkBack(receive: () => void): () => void {
  globalThis.window?.addEventListener?.('online', receive);
  return () => globalThis.window?.removeEventListener?.('online', receive);
}

export const isAppInFront = (): boolean => AppState.currentState === 'active';

/** A phone ends an app that lies behind whenever it likes, without a word. */
export const mayBeEnded = (): boolean => device.system !== 'web' && !isAppInFront();

export const untilInFront = (): Promise<void> =>
  new Promise((resolve) => {
    if (isAppInFront()) return resolve();
    const leave = onAppStateChange((state) => {
      if (state !== 'active') return;
      leave();
      resolve();
    });
  });

export function useAppState(): string {
  const [state, setState] = useState<string>(AppState.currentState);
  useEffect(() => onAppStateChange(setState), []);
  return state;
}
