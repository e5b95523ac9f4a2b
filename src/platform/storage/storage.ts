import AsyncStorage from '@react-native-async-storage/async-storage';
import { whenUnlocked } from './whenUnlocked';

/** Plain preferences of this device. Secrets go to `secureStorage`. */
export const storage = {
  get: (key: string): Promise<string | null> => whenUnlocked(() => AsyncStorage.getItem(key)),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  keys: (): Promise<readonly string[]> => whenUnlocked(() => AsyncStorage.getAllKeys()),
  remove: (...keys: string[]): Promise<void> => AsyncStorage.multiRemove(keys),
};
