import { beforeEach, expect, test, vi } from 'vitest';
import { push } from './push.native';

const system = vi.hoisted(() => ({ answer: 'denied', isAllowed: false }));
vi.mock('react-native', () => ({
  PermissionsAndroid: {
    check: async () => system.isAllowed,
    async request() {
      system.isAllowed = system.answer === 'granted';
      return system.answer;
    },
  },
}));
vi.mock('../device', () => ({ device: { androidLevel: 33 } }));
vi.mock('../firebase', () => ({ hasFirebase: () => true }));
vi.mock('@react-native-firebase/messaging', () => ({ AuthorizationStatus: {} }));
const kept = vi.hoisted(() => new Map<string, string>());
vi.mock('../storage', () => ({
  storage: {
    get: async (key: string) => kept.get(key) ?? null,
    set: async (key: string, value: string) => kept.set(key, value),
  },
}));

beforeEach(() => kept.clear());

test.each([
  ['granted', 'authorized'],
  ['never_ask_again', 'denied'],
])('on Android 13 a user who was never asked can be asked, and answers "%s"', async (answer, status) => {
  Object.assign(system, { answer, isAllowed: false });
  expect(await push.getStatus()).toBe('notDetermined');
  expect(await push.requestPermission()).toBe(status);
  expect(await push.getStatus()).toBe(status);
});
