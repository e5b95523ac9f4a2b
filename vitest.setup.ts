import { cleanup, configure } from '@testing-library/react';
import { afterAll, afterEach, vi } from 'vitest';

Object.assign(globalThis, { __DEV__: true }); // libraries come bundled, past the configuration's own
// Nothing has a size here, and FlashList would add rows until React stops it: "Maximum update depth exceeded".
Object.defineProperties(HTMLElement.prototype, { clientWidth: { value: 390 }, clientHeight: { value: 10 } });
// An American in America measures in acres, wherever the tests run.
Object.defineProperty(navigator, 'languages', { value: ['en-GB'], configurable: true });
// Here is no cache, which keeps photos until the server has them: after two seconds one would read that the device is full.
const kept = new Map<string, Response>();
const cache = {
  put: async (address: string, file: Response) => void kept.set(address, file),
  match: async (address: string) => kept.get(address)?.clone(),
  delete: async (address: string) => kept.delete(address),
};
Object.assign(globalThis, { caches: { open: async () => cache } });
// A busy machine may take its time; only a failure waits this long.
configure({ asyncUtilTimeout: 30_000 });
afterEach(cleanup);
// What the last screen still reads of its code is drawn where there is no window any more: "window is not defined".
afterAll(() => vi.dynamicImportSettled(), 120_000);
