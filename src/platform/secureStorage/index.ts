/** Secrets, encrypted with the platform's key store. */
export type SecureStorage = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  /**
   * From now on, where another tab of the browser removes the value, or puts one there that isn't this tab's own, the app starts
   * anew in this one.
   */
  startAnewWithout: (key: string, isOwn: () => Promise<boolean>) => void;
};
export { secureStorage } from './secureStorage';
