import { noop } from '@/lib/values';

// Not in every browser, and never on a page without encryption
const getLocks = (): LockManager | undefined => globalThis.navigator?.locks;

/**
 * Safari before 26 lets a page that was left, but lies in its memory for "Back", go on holding its locks, and hands it those that
 * it waits for: the next page would wait for them in vain. Whoever comes back gets a new page, since others may have taken them:
 * drafts and runs are kept as over a reload.
 */
const leaving = new AbortController();
const { signal } = leaving;
const left = new Promise<void>((resolve) => signal.addEventListener('abort', () => resolve()));
globalThis.addEventListener?.('pagehide', () => leaving.abort());
globalThis.addEventListener?.('pageshow', ({ persisted }) => persisted && location.reload());

/** Tells the other tabs that this one does it, until it calls the function given back or is closed. */
export function claim(task: string): () => void {
  let release = noop;
  const end = new Promise<void>((resolve) => {
    release = resolve;
  });
  getLocks()
    ?.request(task, { signal }, () => Promise.race([end, left]))
    .catch(noop);
  return release;
}

/** The same, but behind it leaves the task to the others: a tab gets no positions there. */
export function claimInFront(task: string): () => void {
  let release = noop;
  const follow = () => {
    release();
    release = document.hidden ? noop : claim(task);
  };
  follow();
  document.addEventListener('visibilitychange', follow);
  return () => {
    document.removeEventListener('visibilitychange', follow);
    release();
  };
}

/**
 * Takes what one tab at a time can have: asks the others for it, and fails when none leaves it soon. `onWanted` is called when
 * another one asks in turn. Gives the function that leaves it.
 */
export const borrow = (thing: string, longestMs: number, onWanted: () => void): Promise<() => void> =>
  new Promise((resolve, reject) => {
    const locks = getLocks();
    if (!locks) return resolve(noop);
    const channel = new BroadcastChannel(thing);
    channel.onmessage = onWanted; // also while this one waits: it may be the next
    const hold = () =>
      new Promise<void>((release) => {
        void left.then(release);
        resolve(() => {
          channel.close();
          release();
        });
      });
    const patience = new AbortController(); // by hand: Safari before 17.4 can't join two signals
    const giveUp = () => patience.abort();
    setTimeout(giveUp, longestMs);
    void left.then(giveUp);
    locks.request(thing, { signal: patience.signal }, hold).catch((error: unknown) => {
      channel.close();
      reject(error);
    });
    channel.postMessage('wanted');
  });

export async function isClaimed(task: string): Promise<boolean> {
  const { held = [] } = (await getLocks()?.query()) ?? {};
  return held.some(({ name }) => name === task);
}

export const waitUntilFree = async (task: string): Promise<void> => getLocks()?.request(task, { signal }, noop);

/** Calls when another tab has written what `storage` keeps under a key with this beginning, or has removed it: null. */
export const onWrittenElsewhere = (prefix: string, read: (key: string, text: string | null) => void): void =>
  globalThis.window?.addEventListener('storage', ({ key, newValue }) => {
    if (key?.startsWith(prefix)) read(key.slice(prefix.length), newValue);
  });

/** What this tab alone remembers, also when the browser ends it and begins it anew. Unlike in `windowStorage`, no next one does. */
export const tabMemory = {
  get: async (key: string): Promise<string | null> => sessionStorage.getItem(key),
  set: async (key: string, text: string): Promise<void> => sessionStorage.setItem(key, text),
  remove: async (key: string): Promise<void> => sessionStorage.removeItem(key),
};

/** Runs it as soon as no tab runs anything of that name. */
export const runAlone = async <Result>(name: string, run: () => Promise<Result>): Promise<Result> =>
  (await (getLocks()?.request(name, { signal }, () => Promise.race([run(), left])) ?? run())) as Result;
