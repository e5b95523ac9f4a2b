import type { PersistStorage } from 'zustand/middleware';
import { storage } from './storage';

export { storage };
/**
 * What belongs to one window of the app: a browser keeps it for a tab over its reloads, and shows it to no other tab. Once
 * that is closed, the next one that opens goes on with it.
 */
export { windowStorage } from './windowStorage';
/** For a browser where nobody is signed in any more: what its windows hold, also those that are closed */
export { forgetWindows } from './windowStorage';
export { createWaitingList } from './waitingList';
/** Whether an iPhone has just got the app. If it had it before, it still holds the secrets, perhaps of somebody else. */
export { isInstalledAnew } from './installation';

type Place = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
};

/** Keeps a store under its key as the plain record, without zustand's own wrapping. What can't be read counts as nothing. */
export const plainRecord = <State>(place: Place = storage): PersistStorage<State> => ({
  async getItem(key) {
    try {
      const state: unknown = JSON.parse((await place.get(key)) ?? 'null');
      return state && typeof state === 'object' ? { state: state as State } : null;
    } catch {
      return null;
    }
  },
  setItem: (key, { state }) => place.set(key, JSON.stringify(state)).catch(() => {}),
  removeItem: (key) => place.remove(key).catch(() => {}),
});
