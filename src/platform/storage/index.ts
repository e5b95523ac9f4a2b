import AsyncStorage from '@react-native-async-storage/async-storage';
import type { PersistStorage } from 'zustand/middleware';

/** Plain preferences of this device. Secrets go to `secureStorage`. */
export const storage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (...keys: string[]): Promise<void> => AsyncStorage.multiRemove(keys),
};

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
