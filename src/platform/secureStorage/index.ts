/** Secrets, encrypted with the platform's key store. */
export type SecureStorage = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
  /** From now on, where another tab of the browser removes the value, the app starts anew in this one. */
  startAnewWithout: (key: string) => void;
};
export { secureStorage } from './secureStorage';
