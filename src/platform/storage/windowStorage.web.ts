import { noop } from '@/lib/values';
import type { storage } from './storage';

const ID = 'window';
const PREFIX = 'window ';
/** What was pressed in a dead spot needs the same room. */
const LONGEST_COPY = 200_000;

const nameCopy = (id: string, key: string) => `${PREFIX}${id} ${key}`;

/** Whether the present window has this name from now on, until it is closed. */
const take = (id: string, options: LockOptions = { ifAvailable: true }): Promise<boolean> =>
  new Promise((resolve) => {
    const hold = (lock: Lock | null) => {
      resolve(lock !== null);
      return lock ? new Promise(noop) : undefined;
    };
    navigator.locks.request(PREFIX + id, options, hold).catch(() => resolve(false));
  });

/** What the last window held when it was closed goes on in this one, under its name. Older leftovers go. */
async function takeOver(): Promise<string | undefined> {
  const copies = Object.keys(localStorage).filter((key) => key.startsWith(PREFIX));
  const ids = [...new Set(copies.map((key) => key.split(' ')[1]))].sort().reverse();
  let taken: string | undefined;
  for (const id of ids) {
    if (!(await take(id))) continue; // it is open beside this one
    for (const copy of copies.filter((key) => key.startsWith(nameCopy(id, '')))) {
      if (taken) localStorage.removeItem(copy);
      else sessionStorage.setItem(copy.slice(nameCopy(id, '').length), localStorage.getItem(copy)!);
    }
    taken ??= id;
  }
  return taken;
}

/** The name of this window; undefined where one can't tell whether others are open. */
async function nameWindow(): Promise<string | undefined> {
  if (!navigator.locks) return undefined;
  const known = sessionStorage.getItem(ID);
  if (known) {
    void take(known, {}); // a page that is left, or the tab that this one was duplicated from, may still have it
    return known;
  }
  let id = await takeOver();
  if (!id) {
    id = `${Date.now()}-${Math.random().toString(36).slice(2)}`;
    await take(id);
  }
  sessionStorage.setItem(ID, id);
  return id;
}

let naming: Promise<string | undefined> | undefined;
const getName = () => (naming ??= nameWindow().catch(() => undefined));

/** A browser forgets what a window holds when it is closed, also by itself. Therefore a copy lies beside it. */
export const windowStorage: Omit<typeof storage, 'keys'> = {
  async get(key) {
    await getName();
    return sessionStorage.getItem(key);
  },
  async set(key, value) {
    sessionStorage.setItem(key, value);
    const id = await getName();
    if (!id) return;
    if (value.length < LONGEST_COPY) localStorage.setItem(nameCopy(id, key), value);
    else localStorage.removeItem(nameCopy(id, key));
  },
  async remove(...keys) {
    keys.forEach((key) => sessionStorage.removeItem(key));
    const id = await getName();
    if (id) keys.forEach((key) => localStorage.removeItem(nameCopy(id, key)));
  },
};

export async function forgetWindows(): Promise<void> {
  for (const key of Object.keys(sessionStorage)) if (key !== ID) sessionStorage.removeItem(key);
  for (const key of Object.keys(localStorage)) if (key.startsWith(PREFIX)) localStorage.removeItem(key);
}
