import { makeQueue } from '@/lib/queue';
import type { SecureStorage } from '.';

// A browser has no key store of its own. The values lie encrypted in local storage; their key is one that no script
// can read out, kept in IndexedDB. A copied profile folder or a backup thus holds no usable token.
const DATABASE = 'tillora-keys';
const KEYS = 'keys';

const answer = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

async function loadKey(): Promise<CryptoKey> {
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(KEYS);
  const database = await answer(opening);
  try {
    const stored = await answer<CryptoKey | undefined>(database.transaction(KEYS).objectStore(KEYS).get('main'));
    if (stored) return stored;
    const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    await answer(database.transaction(KEYS, 'readwrite').objectStore(KEYS).put(key, 'main'));
    return key;
  } finally {
    database.close();
  }
}

let key: Promise<CryptoKey> | undefined;
/** Read once; a failed attempt is not kept. */
const getKey = () =>
  (key ??= loadKey().catch((error: unknown) => {
    key = undefined;
    throw error;
  }));

const toText = (bytes: Uint8Array) => btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
const toBytes = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
const toItem = (name: string) => `secure:${name}`;

/** Encrypting takes a moment: what is removed meanwhile must not come back. */
const inTurn = makeQueue();

export const secureStorage: SecureStorage = {
  async get(name) {
    const stored = localStorage.getItem(toItem(name));
    if (!stored) return null;
    const [iv, secret] = stored.split('.').map(toBytes);
    const value = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await getKey(), secret).catch(() => null);
    return value && new TextDecoder().decode(value);
  },
  set: (name, value) =>
    inTurn(async () => {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const secret = await crypto.subtle.encrypt(
        { name: 'AES-GCM', iv },
        await getKey(),
        new TextEncoder().encode(value),
      );
      localStorage.setItem(toItem(name), `${toText(iv)}.${toText(new Uint8Array(secret))}`);
    }),
  remove: (name) => inTurn(async () => localStorage.removeItem(toItem(name))),
  startAnewWithout(name, isOwn) {
    addEventListener('storage', async ({ key, newValue }) => {
      if (key === toItem(name) && (newValue === null || !(await isOwn()))) location.reload();
    });
  },
};
