export type Analytics = {
  logScreen: (name: string) => void;
  logEvent: (name: string, details?: Record<string, string | number>) => void;
  setUserId: (id: string | null) => void;
  setUserProperty: (name: string, value: string | null) => void;
  /** Forgets what was gathered on this device. */
  reset: () => Promise<void>;
};
export { analytics } from './analytics';
