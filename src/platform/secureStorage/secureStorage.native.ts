import * as SecureStore from 'expo-secure-store';
import { whenUnlocked } from '../storage/whenUnlocked';
import type { SecureStorage } from '.';

/** The key store takes letters, digits and ".-_" only. */
const toStoreKey = (key: string) => key.replace(/[^\w.-]/g, '_');

export const secureStorage: SecureStorage = {
  get: (key) => whenUnlocked(() => SecureStore.getItemAsync(toStoreKey(key))),
  set: (key, value) =>
    SecureStore.setItemAsync(toStoreKey(key), value, {
      // A job that is tracked in the pocket must be able to renew its token while the phone is locked.
      keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    }),
  remove: (key) => SecureStore.deleteItemAsync(toStoreKey(key)),
  startAnewWithout: () => {}, // there is only one app
};
