import { noop } from '@/lib/values';

// Not in every browser, and never on a page without encryption
const getLocks = (): LockManager | undefined => navigator.locks;

/** Tells the other tabs that this one does it, until it calls the function given back or is closed. */
export function claim(task: string): () => void {
  let release = noop;
  const end = new Promise<void>((resolve) => {
    release = resolve;
  });
  getLocks()
    ?.request(task, () => end)
    .catch(noop);
  return release;
}

export async function isClaimed(task: string): Promise<boolean> {
  const { held = [] } = (await getLocks()?.query()) ?? {};
  return held.some(({ name }) => name === task);
}

export const waitUntilFree = async (task: string): Promise<void> => getLocks()?.request(task, noop);

/** Calls when another tab has written what `storage` keeps under a key with this beginning, or has removed it: null. */
export const onWrittenElsewhere = (prefix: string, read: (key: string, text: string | null) => void): void =>
  globalThis.window?.addEventListener('storage', ({ key, newValue }) => {
    if (key?.startsWith(prefix)) read(key.slice(prefix.length), newValue);
  });

/** Runs it as soon as no tab runs anything of that name. */
export const runAlone = async <Result>(name: string, run: () => Promise<Result>): Promise<Result> =>
  (await (getLocks()?.request(name, run) ?? run())) as Result;
