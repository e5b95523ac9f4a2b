import { makeQueue } from '@/lib/queue';
import type { Tokens } from '@/platform/identity';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';

export const AUTH_DATA_STORAGE_KEY = '@authData';
export const AUTH_DATA_ID_TOKEN = '@idToken';

/** As it lies on the device: `expiresAt` in milliseconds, where the running app counts in seconds. */
type StoredAuthData = { accessToken: string; refreshToken: string; expiresAt: number };

// Earlier versions of the app kept tokens in the plain storage.
const read = async (key: string) => (await secureStorage.get(key)) ?? (await storage.get(key));

/** A token on its way to the storage must not arrive after the sign-out that removes it. */
const inTurn = makeQueue();

const write = (key: string, value: string) =>
  inTurn(() => secureStorage.set(key, value)).then(
    () => ({ isSuccess: true }),
    () => ({ isSuccess: false }),
  );

const remove = (key: string) => inTurn(() => Promise.allSettled([secureStorage.remove(key), storage.remove(key)]));

export const storeAuthDataToStore = (authData: Tokens) =>
  write(AUTH_DATA_STORAGE_KEY, JSON.stringify({ ...authData, expiresAt: authData.expiresAt * 1000 }));

export const storeAuthIdTokenToStore = (idToken: string) => write(AUTH_DATA_ID_TOKEN, idToken);

export const removeStoredAuthData = () => remove(AUTH_DATA_STORAGE_KEY);

export const removeStoredTokens = () => Promise.all([removeStoredAuthData(), remove(AUTH_DATA_ID_TOKEN)]);

function isStoredValueValid(value: unknown): value is StoredAuthData {
  if (typeof value !== 'object' || value === null) return false;
  const { accessToken, refreshToken, expiresAt } = value as Partial<StoredAuthData>;
  return typeof accessToken === 'string' && typeof refreshToken === 'string' && typeof expiresAt === 'number';
}

/** Fails where the device doesn't give it out, which may be so for a while only. */
export async function getAuthDataFromStorage(): Promise<StoredAuthData | undefined> {
  const text = await read(AUTH_DATA_STORAGE_KEY);
  try {
    const value: unknown = JSON.parse(text ?? 'null');
    if (!isStoredValueValid(value)) return undefined;
    const { accessToken, refreshToken, expiresAt } = value;
    return { accessToken, refreshToken, expiresAt };
  } catch {
    await remove(AUTH_DATA_STORAGE_KEY);
    return undefined;
  }
}

export const getIdTokenFromStorage = (): Promise<string | null> => read(AUTH_DATA_ID_TOKEN).catch(() => null);

/** Whether the last user has left. One whom the provider has signed out, or whose token can't be read now, may come back. */
export const hasSignedOut = async (): Promise<boolean> => !(await read(AUTH_DATA_ID_TOKEN).catch(() => true));
