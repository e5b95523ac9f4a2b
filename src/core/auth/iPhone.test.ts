import { beforeEach, expect, test, vi } from 'vitest';
import { createWaitingList } from '@/platform/storage';
import { forgetRemovedApp } from './leftovers';
import { getAccessToken, restoreSession, useSession } from './session';
import { AUTH_DATA_STORAGE_KEY } from './tokenStorage';

/** It gives nothing from the moment when it was turned on until it is unlocked, and keeps secrets of apps that are gone. */
const phone = vi.hoisted(() => {
  const state = { isUnlocked: true, isInFront: true };
  const makeStore = () => {
    const held = new Map<string, string>();
    const whenAllowed = async <Result>(work: () => Result) => {
      if (!state.isUnlocked) throw new Error('User interaction is not allowed.');
      return work();
    };
    return {
      held,
      read: (key: string) => whenAllowed(() => held.get(key) ?? null),
      readKeys: () => whenAllowed(() => [...held.keys()]),
      remove: async (...keys: string[]) => keys.forEach((key) => held.delete(key)),
    };
  };
  return Object.assign(state, { secrets: makeStore(), plain: makeStore() });
});
vi.mock('expo-secure-store', () => ({
  getItemAsync: phone.secrets.read,
  setItemAsync: async (key: string, value: string) => void phone.secrets.held.set(key, value),
  deleteItemAsync: phone.secrets.remove,
}));
vi.mock('@react-native-async-storage/async-storage', () => ({
  default: {
    getItem: phone.plain.read,
    getAllKeys: phone.plain.readKeys,
    setItem: async (key: string, value: string) => void phone.plain.held.set(key, value),
    multiRemove: async (keys: string[]) => phone.plain.remove(...keys),
  },
}));
vi.mock('@/platform/secureStorage', () => import('@/platform/secureStorage/secureStorage.native'));
vi.mock('@/platform/storage/installation', () => import('@/platform/storage/installation.ios'));
vi.mock('@/platform/identity', () => ({}));
vi.mock('@/platform/appState', () => ({ isAppInFront: () => phone.isInFront, onAppStateChange: () => () => {} }));

beforeEach(() => {
  vi.useFakeTimers();
  const tokens = { accessToken: 'token', refreshToken: 'refresh', expiresAt: Date.now() + 86_400_000 };
  phone.secrets.held.set(AUTH_DATA_STORAGE_KEY.replace('@', '_'), JSON.stringify(tokens));
});

test('whoever installs the app again is not taken for the one who had it before', async () => {
  await forgetRemovedApp();
  await restoreSession();
  expect([getAccessToken(), phone.secrets.held.size]).toEqual([null, 0]);
});

test('a position that starts the app on a locked phone signs nobody out, and forgets nothing that waits', async () => {
  useSession.setState({ isReady: false });
  Object.assign(phone, { isUnlocked: false, isInFront: false });
  phone.plain.held.set('pressed 1', JSON.stringify({ order: 1, entry: { key: '1' } }));
  const usePressed = createWaitingList<{ key: string }>('pressed', { onNoRoom: () => {}, readEarlier: () => [] });
  void restoreSession();
  await vi.advanceTimersByTimeAsync(3600_000);
  expect([useSession.getState().isReady, usePressed.getState().isRead]).toEqual([false, false]);
  Object.assign(phone, { isUnlocked: true, isInFront: true });
  await vi.advanceTimersByTimeAsync(1000);
  expect(getAccessToken()).toBe('token');
  expect(usePressed.getState().waiting).toEqual([{ key: '1' }]);
});
