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
/** As the library has it: whatever is tapped is told, and held as the message that started the app. */
const library = vi.hoisted(() => ({ held: null as object | null, tell: (_message: object) => {} }));
vi.mock('@react-native-firebase/messaging', () => ({
  AuthorizationStatus: {},
  getMessaging: () => {},
  onNotificationOpenedApp: (_: unknown, tell: typeof library.tell) => (library.tell = tell),
  async getInitialNotification() {
    const { held } = library;
    library.held = null;
    return held;
  },
}));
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

test('a tapped message is opened once, and not for whoever signs in next', async () => {
  const open = vi.fn();
  push.onOpened(open);
  library.held = { data: { locationId: '7' } };
  library.tell(library.held);
  expect(open).toHaveBeenCalledExactlyOnceWith({ locationId: '7' });
  expect(await push.getInitialMessage()).toBeNull();
});
