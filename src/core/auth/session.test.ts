import { AppState } from 'react-native';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { atSignOut } from './atSignOut';
import { forgetUser } from './leftovers';
import { getAccessToken, onSignedIn, renewAccessToken, restoreSession, signIn, signOut, useSession } from './session';
import { AUTH_DATA_STORAGE_KEY } from './tokenStorage';

const { provider, secrets, plain, showAlert, forgetWindows } = vi.hoisted(() => {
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
    provider: { authorize: vi.fn(), renewToken: vi.fn(), revokeToken: vi.fn(), USER_CANCELLED: 'USER_CANCELLED' },
    secrets: makeStorage(),
    plain: makeStorage(),
    showAlert: vi.fn(),
    forgetWindows: vi.fn(async () => {}),
  };
});
vi.mock('@/platform/identity', () => provider);
vi.mock('@/platform/secureStorage', () => ({ secureStorage: secrets }));
vi.mock('@/platform/storage', async (importOriginal) => ({
  ...(await importOriginal()),
  storage: plain,
  forgetWindows,
}));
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
  provider.revokeToken.mockResolvedValue(undefined);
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

test('secrets that a phone keeps to itself until it is unlocked are read then', async () => {
  vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  const listen = vi.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  keep(secrets, NOW + 60_000);
  vi.spyOn(secrets, 'get').mockRejectedValueOnce(new Error('User interaction is not allowed.'));
  const start = restoreSession();
  await vi.waitFor(() => expect(listen).toHaveBeenCalled());
  expect([useSession.getState().isReady, secrets.held.size]).toEqual([false, 1]);
  listen.mock.calls[0][1]('active');
  await start;
  expect(getAccessToken()).toBe('old');
  vi.restoreAllMocks();
});

test('tokens lie in the protected storage only, with their expiry in milliseconds, and are revoked at the end', async () => {
  provider.authorize.mockResolvedValue({ ...tokens('first'), idToken: 'id' });
  expect(await signIn({ prompt: 'login' })).toBe(true);
  expect(JSON.parse(secrets.held.get(AUTH_DATA_STORAGE_KEY)!).expiresAt).toBe(NOW + 3600_000);
  expect(plain.held.size).toBe(0);
  await signOut();
  expect(secrets.held.size).toBe(0);
  expect(provider.revokeToken).toHaveBeenCalledExactlyOnceWith('refresh');
});

describe('only the provider signs anybody out', () => {
  const noSignal = () => provider.renewToken.mockRejectedValue(new TypeError('Failed to fetch'));

  test('not a start without a signal, and the next try renews the token', async () => {
    noSignal();
    keep(secrets, NOW - 1);
    await restoreSession();
    expect([getAccessToken(), useSession.getState().isReady]).toEqual(['old', true]);
    provider.renewToken.mockResolvedValue(tokens('new'));
    await renewAccessToken();
    expect(getAccessToken()).toBe('new');
  });

  test('not a provider that never answers', async () => {
    provider.renewToken.mockReturnValue(new Promise(() => {}));
    keep(secrets, NOW - 1);
    const start = restoreSession();
    await vi.advanceTimersByTimeAsync(10_000);
    await start;
    expect(getAccessToken()).toBe('old');
    await vi.advanceTimersByTimeAsync(30_000);
    provider.renewToken.mockResolvedValue(tokens('new'));
    await renewAccessToken(); // doesn't wait for the one that hangs
    expect(getAccessToken()).toBe('new');
  });

  test('not a full storage', async () => {
    secrets.set.mockRejectedValue(new Error('The storage is full'));
    provider.authorize.mockResolvedValueOnce(tokens('first'));
    expect(await signIn({})).toBe(true);
    await renewAccessToken();
    expect(getAccessToken()).toBe('new');
    expect(showAlert).not.toHaveBeenCalled();
  });

  test('its refusal does, and says so', async () => {
    keep(secrets, NOW - 1);
    provider.renewToken.mockResolvedValue(null);
    await restoreSession();
    expect([getAccessToken(), secrets.held.size]).toEqual([null, 0]);
    expect(showAlert).toHaveBeenCalledExactlyOnceWith('Authentication Error', 'Unable to authenticate.');
  });
});

test('all who need a new token at once share one renewal', async () => {
  keep(secrets, NOW + 1);
  await restoreSession();
  await Promise.all([renewAccessToken(), renewAccessToken()]);
  expect(provider.renewToken).toHaveBeenCalledOnce();
});

test('a sign-in is told once, to listeners from before and after it, and no renewal is one', async () => {
  keep(secrets, NOW + 1);
  const [early, late] = [vi.fn(), vi.fn()];
  const stop = [onSignedIn(early)];
  await restoreSession();
  stop.push(onSignedIn(late));
  await renewAccessToken();
  stop.forEach((end) => end());
  expect([early, late].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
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
    await vi.advanceTimersByTimeAsync(0);
    const end = signOut();
    goOn();
    await Promise.all([renewal, end]);
    expect(getAccessToken()).toBeNull();
    expect(secrets.held.size).toBe(0);
  },
);

test('what was typed in a tab goes at its next start when he has signed out in another one, but not when the provider did that', async () => {
  provider.authorize.mockResolvedValueOnce({ ...tokens('Ola'), idToken: 'Ola' });
  await signIn({});
  provider.renewToken.mockResolvedValue(null);
  await renewAccessToken();
  await restoreSession();
  expect(forgetWindows).not.toHaveBeenCalled();
  await signOut();
  await restoreSession();
  expect(forgetWindows).toHaveBeenCalledOnce();
});

test('a cancelled sign-in says nothing, a failed one does', async () => {
  provider.authorize.mockRejectedValueOnce(Object.assign(new Error(), { code: 'USER_CANCELLED' }));
  expect(await signIn({})).toBe(false);
  expect(showAlert).not.toHaveBeenCalled();
  provider.authorize.mockRejectedValueOnce(new Error('no answer'));
  expect(await signIn({})).toBe(false);
  expect(showAlert).toHaveBeenCalledWith('Authentication Error', 'Unable to authenticate.');
});

describe('the next user', () => {
  const idTokenOf = (sub: string) => `e30.${btoa(JSON.stringify({ sub }))}.`;
  const signInAs = (name: string) => {
    provider.authorize.mockResolvedValueOnce({ ...tokens(name), idToken: idTokenOf(name) });
    return signIn({});
  };

  test('finds nothing of one whom the provider has signed out, who himself finds all in its place', async () => {
    await signInAs('Ola');
    plain.held.set('@currentLocationId', '12');
    provider.renewToken.mockResolvedValue(null);
    await renewAccessToken();
    await signInAs('Ola');
    expect(plain.held.get('@currentLocationId')).toBe('12');
    await renewAccessToken();
    await signInAs('Kari');
    expect(plain.held.has('@currentLocationId')).toBe(false);
  });

  test('begins once everything of the last one is forgotten', async () => {
    let end = () => {};
    atSignOut(() => new Promise<void>((resolve) => (end = resolve)));
    const forgetting = forgetUser();
    const signingIn = signInAs('Kari');
    await vi.advanceTimersByTimeAsync(1000);
    expect(getAccessToken()).toBeNull();
    end();
    await Promise.all([forgetting, signingIn]);
    expect(getAccessToken()).toBe('Kari');
  });
});
