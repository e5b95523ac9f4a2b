import { ApolloClient, ApolloLink, type OperationVariables } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook, screen } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { NEVER, of } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import { useIntl } from '@/i18n';
import { switchLocale } from '@/i18n/store';
import { marketing } from '@/platform/marketing';
import { supportChat } from '@/platform/supportChat';
import { openPhotoList } from '@/ui/photos/photoList';
import { cache } from '../graphql/cache';
import { atSignOut } from './atSignOut';
import { getAccessToken, useSession } from './session';
import { AUTH_DATA_ID_TOKEN, AUTH_DATA_STORAGE_KEY } from './tokenStorage';
import { useAuth } from './useAuth';

const kept = vi.hoisted(() => new Map<string, string>());
const storage = vi.hoisted(() => ({
  get: async (key: string) => kept.get(key) ?? null,
  set: async (key: string, value: string) => void kept.set(key, value),
  remove: async (...keys: string[]) => keys.forEach((key) => kept.delete(key)),
}));
vi.mock('@/platform/secureStorage', () => ({ secureStorage: storage }));
vi.mock('@/platform/storage', async (importOriginal) => ({ ...(await importOriginal()), storage }));
const revokeToken = vi.hoisted(() => vi.fn(async (_token: string) => {}));
vi.mock('@/platform/identity', () => ({ revokeToken }));

const makeIdToken = (metadata: object) =>
  `e30.${btoa(JSON.stringify({ sub: 'auth0|1', 'https://tillora.example/user_metadata': metadata }))}.`;

const USER_KEYS = ['@currentLocationId', 'auth-castilla-leon', '@prePrompt/statuses_v2'];

function open({ idToken = makeIdToken({ accountId: 7 }), isOnline = true } = {}) {
  kept.set(AUTH_DATA_ID_TOKEN, idToken);
  for (const key of [AUTH_DATA_STORAGE_KEY, ...USER_KEYS]) kept.set(key, 'something');
  useSession.setState({ authData: { accessToken: 'token', refreshToken: 'refresh', expiresAt: 0 } });
  const sent: { variables: OperationVariables; token: string | null }[] = [];
  const isRevoked = () => revokeToken.mock.calls.length > 0;
  const link = new ApolloLink(({ variables }) => {
    sent.push({ variables, token: isRevoked() ? null : getAccessToken() });
    return isOnline ? of({ data: { deleteUserDeviceToken: null } }) : NEVER;
  });
  const client = new ApolloClient({ cache, link });
  const wrapper = ({ children }: PropsWithChildren) => <ApolloProvider client={client}>{children}</ApolloProvider>;
  return { sent, auth: renderHook(useAuth, { wrapper }).result };
}

beforeEach(() => {
  vi.restoreAllMocks();
  revokeToken.mockReset().mockResolvedValue();
  kept.clear();
  document.body.replaceChildren();
});

test('a signed-out device gets no more messages, and holds nothing of the user', async () => {
  const { auth, sent } = open();
  const forgetDraft = vi.fn();
  atSignOut(forgetDraft);
  await act(() => switchLocale('es'));
  await act(() => auth.current.onSignOut());
  expect(sent).toEqual([{ variables: { accountId: '7', token: expect.any(String) }, token: 'token' }]);
  expect([...kept.keys()]).toEqual([]);
  expect(forgetDraft).toHaveBeenCalledOnce();
  expect(revokeToken).toHaveBeenCalledExactlyOnceWith('refresh');
  expect(auth.current).toMatchObject({ isAuthenticated: false, processing: false });
  expect(renderHook(useIntl).result.current.currentLocale).toBe('en'); // the next user's profile may have none
  expect(document.querySelector('dialog')).toBeNull();
});

test('whoever has photos that the server lacks is asked before they are lost', async () => {
  const { auth } = open();
  const photos = openPhotoList('job 1', [], []);
  photos.setState({ images: [{ localId: 'a' }] });
  const leaveAndPress = (answer: string) =>
    act(async () => {
      const signOut = auth.current.onSignOut();
      (await screen.findByRole('button', { name: answer })).click();
      await signOut;
    });
  await leaveAndPress('Cancel');
  expect(auth.current).toMatchObject({ isAuthenticated: true, processing: false });
  expect(photos.getState().images).toHaveLength(1);
  await leaveAndPress('Discard');
  expect(auth.current.isAuthenticated).toBe(false);
  expect(photos.getState().images).toEqual([]);
});

test('one failing service keeps none of the others from forgetting the user', async () => {
  const { auth } = open();
  vi.spyOn(supportChat, 'logOut').mockRejectedValue(new Error('chat'));
  const clearIdentity = vi.spyOn(marketing, 'clearIdentity').mockImplementation(() => {
    throw new Error('marketing');
  });
  await act(() => auth.current.onSignOut());
  expect(clearIdentity).toHaveBeenCalled();
  expect([...kept.keys()]).toEqual([]);
  expect(document.querySelectorAll('dialog')).toHaveLength(1);
  expect(document.querySelector('dialog')?.textContent).toContain('Unable to sign out at the moment.');
});

test.each([
  ['without a signal', { isOnline: false }],
  ['without an account', { idToken: makeIdToken({}) }],
])('signs out quietly %s', async (_, options) => {
  vi.useFakeTimers();
  const { auth } = open(options);
  await act(async () => {
    const signOut = auth.current.onSignOut();
    await vi.runAllTimersAsync();
    await signOut;
  });
  vi.useRealTimers();
  expect(auth.current).toMatchObject({ isAuthenticated: false, processing: false });
  expect(document.querySelector('dialog')).toBeNull();
});
