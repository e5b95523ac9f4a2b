import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** "active" while the app is in front. */
export const onAppStateChange = (receive: (state: string) => void): (() => void) => {
  const subscription = AppState.addEventListener('change', receive);
  return () => subscription.remove();
};

export const isAppInFront = (): boolean => AppState.currentState === 'active';

export function useAppState(): string {
  const [state, setState] = useState<string>(AppState.currentState);
  useEffect(() => onAppStateChange(setState), []);
  return state;
}
