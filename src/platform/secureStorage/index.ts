/** Secrets, encrypted with the platform's key store. */
export type SecureStorage = {
  get: (key: string) => Promise<string | null>;
  set: (key: string, value: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
};
export { secureStorage } from './secureStorage';
