import type { storage } from './storage';

export const windowStorage: typeof storage = {
  get: async (key) => sessionStorage.getItem(key),
  set: async (key, value) => sessionStorage.setItem(key, value),
  remove: async (...keys) => keys.forEach((key) => sessionStorage.removeItem(key)),
};
