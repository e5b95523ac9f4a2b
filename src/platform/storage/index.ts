import type { PersistStorage } from 'zustand/middleware';
import { storage } from './storage';

export { storage };
/** What belongs to one window of the app: a browser keeps it for a tab over its reloads, and shows it to no other tab. */
export { windowStorage } from './windowStorage';

/** Keeps a store under its key as the plain record, without zustand's own wrapping. What can't be read counts as nothing. */
export const plainRecord = <State>(): PersistStorage<State> => ({
  async getItem(key) {
    try {
      const state: unknown = JSON.parse((await storage.get(key)) ?? 'null');
      return state && typeof state === 'object' ? { state: state as State } : null;
    } catch {
      return null;
    }
  },
  setItem: (key, { state }) => storage.set(key, JSON.stringify(state)).catch(() => {}),
  removeItem: (key) => storage.remove(key).catch(() => {}),
});
