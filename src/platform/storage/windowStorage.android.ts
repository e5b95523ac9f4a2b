import { storage } from './storage';

/** Android has 6 MB in all, also for what was pressed in a dead spot, and reads nothing that is longer than 2 MB. */
const LONGEST = 1_000_000;

export const windowStorage: typeof storage = {
  ...storage,
  set: (key, value) => (value.length < LONGEST ? storage.set(key, value) : storage.remove(key)),
};
export const forgetWindows = async (): Promise<void> => {};
