import { beforeEach, expect, test, vi } from 'vitest';
import { getAccessToken, renewAccessToken, restoreSession, signIn, signOut, useSession } from './session';
import { AUTH_DATA_STORAGE_KEY } from './tokenStorage';

const { provider, secrets, plain, showAlert } = vi.hoisted(() => {
  const makeStorage = () => {
    const held = new Map<string, string>();
    return {
      held,
      get: async (key: string) => held.get(key) ?? null,
      set: vi.fn(async (key: string, value: string) => void held.set(key, value)),
      remove: async (key: string) => void held.delete(key),
    };
  };
  return {
    provider: { authorize: vi.fn(), renewToken: vi.fn(), USER_CANCELLED: 'USER_CANCELLED' },
    secrets: makeStorage(),
    plain: makeStorage(),
    showAlert: vi.fn(),
  };
});
vi.mock('@/platform/identity', () => provider);
vi.mock('@/platform/secureStorage', () => ({ secureStorage: secrets }));
vi.mock('@/platform/storage', () => ({ storage: plain }));
vi.mock('@/platform/alert', () => ({ showAlert }));

const NOW = Date.parse('2026-05-01T10:00:00Z');
const tokens = (name: string) => ({ accessToken: name, refreshToken: 'refresh', expiresAt: NOW / 1000 + 3600 });
const keep = (storage: typeof plain, expiresAt: unknown) =>
  storage.held.set(AUTH_DATA_STORAGE_KEY, JSON.stringify({ accessToken: 'old', refreshToken: 'refresh', expiresAt }));

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  vi.resetAllMocks();
  for (const storage of [secrets, plain]) {
    storage.held.clear();
    storage.set.mockImplementation(async (key, value) => void storage.held.set(key, value));
  }
  useSession.setState({ isReady: false, authData: null });
  provider.renewToken.mockResolvedValue(tokens('new'));
});

test.each([
  ['nothing kept', () => {}, null],
  ['expires this very moment', () => keep(secrets, NOW), 'old'],
  ['kept by an earlier version', () => keep(plain, NOW + 1), 'old'],
  ['expired a moment ago', () => keep(secrets, NOW - 1), 'new'],
  ['not a record of ours', () => keep(secrets, 'soon'), null],
  ['unreadable', () => secrets.held.set(AUTH_DATA_STORAGE_KEY, '{'), null],
])('a start with tokens that are: %s', async (_, prepare, token) => {
  prepare();
  await restoreSession();
  expect(useSession.getState().isReady).toBe(true);
  expect(getAccessToken()).toBe(token);
});

test('tokens lie in the protected storage only, with their expiry in milliseconds', async () => {
  provider.authorize.mockResolvedValue({ ...tokens('first'), idToken: 'id' });
  expect(await signIn({ prompt: 'login' })).toBe(true);
  expect(JSON.parse(secrets.held.get(AUTH_DATA_STORAGE_KEY)!).expiresAt).toBe(NOW + 3600_000);
  expect(plain.held.size).toBe(0);
  await signOut();
  expect(secrets.held.size).toBe(0);
});

test('a renewal that fails changes nothing', async () => {
  keep(secrets, NOW + 1);
  await restoreSession();
  provider.renewToken.mockRejectedValue(new Error('no signal'));
  await renewAccessToken();
  expect(getAccessToken()).toBe('old');
});

test.each(['at the provider', 'on its way to the storage'])(
  'a renewal that was %s when the user signed out does not sign him in again',
  async (place) => {
    keep(secrets, NOW + 1);
    await restoreSession();
    let goOn = () => {};
    const waiting = new Promise<void>((resolve) => {
      goOn = resolve;
    });
    if (place === 'at the provider') provider.renewToken.mockReturnValue(waiting.then(() => tokens('late')));
    else secrets.set.mockImplementation((key, value) => waiting.then(() => void secrets.held.set(key, value)));
    const renewal = renewAccessToken();
    await vi.waitFor(() => expect(provider.renewToken).toHaveBeenCalled());
    await signOut();
    goOn();
    await renewal;
    expect(getAccessToken()).toBeNull();
    expect(secrets.held.size).toBe(0);
  },
);

test('a cancelled sign-in says nothing, a failed one does', async () => {
  provider.authorize.mockRejectedValueOnce(Object.assign(new Error(), { code: 'USER_CANCELLED' }));
  expect(await signIn({})).toBe(false);
  expect(showAlert).not.toHaveBeenCalled();
  provider.authorize.mockRejectedValueOnce(new Error('no answer'));
  expect(await signIn({})).toBe(false);
  expect(showAlert).toHaveBeenCalledWith('Authentication Error', 'Unable to authenticate.');
  secrets.set.mockRejectedValue(new Error('The storage is full'));
  provider.authorize.mockResolvedValueOnce(tokens('first'));
  expect(await signIn({})).toBe(false);
  expect(showAlert).toHaveBeenCalledTimes(2);
});
