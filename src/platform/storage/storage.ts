import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain preferences of this device. Secrets go to `secureStorage`. */
export const storage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  keys: async (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  remove: (...keys: string[]): Promise<void> => AsyncStorage.multiRemove(keys),
};
