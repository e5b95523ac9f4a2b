import { afterEach, beforeEach, expect, test, vi } from 'vitest';

/** The names that open windows hold, each with the window */
let held: Map<string, object>;

/** A window of the browser: its own things are gone when it is closed. */
async function openWindow() {
  sessionStorage.clear();
  vi.resetModules();
  const self = {};
  const locks = {
    async request(name: string, _: LockOptions, hold: (lock: object | null) => unknown) {
      const isFree = !held.has(name);
      if (isFree) held.set(name, self);
      hold(isFree ? {} : null);
    },
  };
  vi.stubGlobal('navigator', { ...navigator, locks });
  const { windowStorage, forgetWindows } = await import('./windowStorage');
  const close = () => held.forEach((owner, name) => owner === self && held.delete(name));
  return { ...windowStorage, forgetWindows, close };
}

beforeEach(() => {
  held = new Map();
  localStorage.clear();
});
afterEach(() => vi.unstubAllGlobals());

test('what was typed in a window that was closed goes on in the next one, and in no other', async () => {
  const first = await openWindow();
  await first.set('form', 'A tree has died');
  const beside = await openWindow();
  expect(await beside.get('form')).toBeNull();
  first.close();
  const next = await openWindow();
  expect(await next.get('form')).toBe('A tree has died');
  expect(await (await openWindow()).get('form')).toBeNull();
  next.close();
  const last = await openWindow();
  expect(await last.get('form')).toBe('A tree has died');
  await last.remove('form');
  last.close();
  expect(await (await openWindow()).get('form')).toBeNull();
});

test('nothing that was typed in any window is left once the user has signed out in one', async () => {
  const first = await openWindow();
  await first.set('form', 'A tree has died');
  const beside = await openWindow();
  await beside.set('form', 'Another one');
  await beside.forgetWindows();
  expect(await beside.get('form')).toBeNull();
  first.close();
  expect(await (await openWindow()).get('form')).toBeNull();
});
