import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { wait } from '@/lib/values';
import { keptFiles } from '../files';
import { storage } from './storage';
import { createWaitingList } from './waitingList';

type Entry = { key: string; text?: string };
const onNoRoom = vi.fn();
const openTab = (options: Partial<Parameters<typeof createWaitingList<Entry>>[1]> = {}) =>
  createWaitingList<Entry>('work', { onNoRoom, readEarlier: (kept: Entry[]) => kept, ...options });
type Tab = ReturnType<typeof openTab>;
const add = (tab: Tab, ...entries: Entry[]) => {
  tab.setState(({ waiting }) => ({ waiting: [...waiting, ...entries] }));
  return tab.untilKept();
};
const getKeys = (tab: Tab) => tab.getState().waiting.map(({ key }) => key);
const reopen = async () => {
  const tab = openTab();
  await tab.untilKept();
  return getKeys(tab);
};
/** Browsers tell it to the other tabs alone. */
const tellOthers = (key: string, newValue = localStorage.getItem(key)) =>
  dispatchEvent(new StorageEvent('storage', { key, newValue }));

beforeEach(() => localStorage.clear());
afterEach(() => vi.useRealTimers());

test('two tabs that write before they hear of each other take nothing from each other', async () => {
  const [one, other] = [openTab(), openTab()];
  await add(one, { key: 'a' }, { key: 'b' });
  await wait(5);
  await add(other, { key: 'c' });
  expect(await reopen()).toEqual(['a', 'b', 'c']);
  tellOthers('work a'); // "one" hears of its own, too, which changes nothing
  tellOthers('work b');
  tellOthers('work c');
  expect([getKeys(one), getKeys(other)]).toEqual([
    ['a', 'b', 'c'],
    ['a', 'b', 'c'],
  ]);
  other.setState(({ waiting }) => ({ waiting: waiting.filter(({ key }) => key !== 'a') }));
  await other.untilKept();
  expect(await reopen()).toEqual(['b', 'c']);
});

test.each([
  [true, ['a', 'b'], ['b']],
  [false, ['b'], ['b']],
])('what another tab has done with (staysHere: %s)', async (staysHere, held, kept) => {
  const tab = openTab({ staysHere });
  await add(tab, { key: 'a' });
  localStorage.removeItem('work a');
  tellOthers('work a');
  await add(tab, { key: 'b' });
  expect([getKeys(tab), await reopen()]).toEqual([held, kept]);
});

test('what somebody has left on the device waits for him, whoever uses it meanwhile', async () => {
  const openAs = async (person: string | undefined) => {
    const tab = openTab({ readOwner: async () => person });
    await tab.untilKept();
    return tab;
  };
  localStorage.setItem('work a', JSON.stringify({ order: 1, entry: { key: 'a' } })); // by an earlier version of the app
  await add(await openAs('Ola'), { key: 'b' });
  const kari = await openAs('Kari');
  expect(getKeys(kari)).toEqual(['a']);
  await kari.clear();
  expect(getKeys(await openAs('Ola'))).toEqual(['b']);
});

test('he finds it also where somebody else has signed out just before, without a restart of the app', async () => {
  let person = 'Ola';
  const readOwner = async () => person;
  await add(openTab({ readOwner }), { key: 'a' });
  person = 'Kari';
  const tab = openTab({ readOwner });
  await add(tab, { key: 'b' });
  await tab.clear();
  person = 'Ola';
  await tab.readAgain();
  expect(getKeys(tab)).toEqual(['a']);
});

test('the order is that of the presses, also when the clock is set back between them, over a restart', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  await add(openTab(), { key: 'start' });
  vi.setSystemTime(Date.now() - 3 * 3_600_000);
  await add(openTab(), { key: 'end' });
  expect(await reopen()).toEqual(['start', 'end']);
});

test('what an earlier run of the app has left is there at once, in its order, and before what is new', async () => {
  const entries = Array.from({ length: 20 }, (_, index) => ({ key: `${(index * 7) % 20}` })); // storage has an order of its own
  await add(openTab(), ...entries);
  const tab = openTab();
  const seen: number[] = [];
  tab.subscribe(({ waiting }) => seen.push(waiting.length));
  await add(tab, { key: 'new' });
  expect(getKeys(tab)).toEqual([...entries.map(({ key }) => key), 'new']);
  expect(seen).toEqual([1, 21, 21]);
});

test('on a full device all waits on in the open app, one hears of it once, and it is kept as soon as there is room', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const tab = openTab();
  const full = vi.spyOn(storage, 'set').mockRejectedValue(new Error('QuotaExceededError'));
  await add(tab, { key: 'quickly sent' });
  tab.setState({ waiting: [] });
  await vi.advanceTimersByTimeAsync(5000);
  expect(onNoRoom).not.toHaveBeenCalled();
  await add(tab, { key: 'start' });
  await vi.advanceTimersByTimeAsync(5000);
  expect([getKeys(tab), onNoRoom.mock.calls.length]).toEqual([['start'], 1]);
  full.mockRestore();
  await add(tab, { key: 'end' });
  expect(await reopen()).toEqual(['start', 'end']);
  expect(onNoRoom).toHaveBeenCalledOnce();
});

test('a photo that is gone by the time it is to be kept fills no device', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onNoRoom.mockClear();
  vi.stubGlobal('caches', { open: async () => ({}) });
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  const { remove } = keptFiles;
  await add(openTab({ files: { keep: ({ key }) => keptFiles.keep(key, 'blob:gone'), remove } }), { key: 'photo' });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(onNoRoom).not.toHaveBeenCalled();
  vi.unstubAllGlobals();
});

test('what an earlier version has kept is still there, and what is broken takes nothing along', async () => {
  localStorage.setItem('work', JSON.stringify([{ key: 'a' }, { key: 'b' }]));
  localStorage.setItem('work x', '{"order":');
  expect(await reopen()).toEqual(['a', 'b']);
  expect(localStorage.getItem('work')).toBeNull();
  expect(await reopen()).toEqual(['a', 'b']);
});
