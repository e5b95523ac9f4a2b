import { ApolloClient, ApolloLink } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, render } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, test, vi } from 'vitest';
import { cache } from '../graphql/cache';
import { AuthProvider } from './AuthProvider';
import { useSession } from './session';

const identity = vi.hoisted(() => ({ userEmail: 'ola@farm.example', provider: 'Google', accountId: '' }));
vi.mock('./idToken', () => ({ getStoredIdentity: async () => identity }));

const METRICS = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

const signIn = (accessToken: string) =>
  useSession.setState({ isReady: true, authData: { accessToken, refreshToken: '', expiresAt: 0 } });

/** The server's answer waits until it is given. */
function openApp(accountId: string) {
  identity.accountId = accountId;
  let settle: (answer: { status: number } | Promise<never>) => void;
  vi.stubGlobal('fetch', () => new Promise((resolve) => (settle = resolve)));
  signIn('first');
  const app = render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <ApolloProvider client={new ApolloClient({ cache, link: ApolloLink.empty() })}>
        <AuthProvider>An open form</AuthProvider>
      </ApolloProvider>
    </SafeAreaProvider>,
  );
  const answer = (status: number) =>
    act(async () => settle(status ? { status } : Promise.reject(new TypeError('Failed to fetch'))));
  return { ...app, answer, getForm: () => app.queryByText('An open form') };
}

beforeEach(() => useSession.setState({ isReady: false, authData: null }));

test('the user check hides the app at first, and never again', async () => {
  const { answer, getForm } = openApp('7');
  expect(getForm()).toBeNull();
  await answer(200);
  const form = getForm();
  expect(form).not.toBeNull();
  act(() => signIn('renewed'));
  expect(getForm()).toBe(form);
  await answer(404);
  expect(getForm()).toBe(form);
});

test('a token renewed before the first answer keeps nobody waiting', async () => {
  const { answer, queryByText } = openApp('');
  const answerFirst = answer;
  act(() => signIn('renewed'));
  await answerFirst(404);
  expect(queryByText(/ola@farm.example/)).not.toBeNull();
});

test('a check that hangs lets the user in, and still counts when it answers', async () => {
  vi.useFakeTimers();
  const { answer, getForm } = openApp('');
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  vi.useRealTimers();
  expect(getForm()).not.toBeNull();
  await answer(404);
  expect(getForm()).toBeNull();
});

test('who has an account does not wait long for the check', async () => {
  const { findByText } = openApp('7');
  await findByText('An open form', undefined, { timeout: 5000 });
});

test.each([
  ['an identity without an account is shown out', '', 404, false],
  ['a rejected identity that has an account comes in', '7', 404, true],
  ['whoever the server can not check comes in', '', 500, true],
  ['a known user comes in without a signal', '7', 0, true],
  ['without a signal nobody is told that he signed in the wrong way', '', 0, true],
])('%s', async (_, accountId, status, isIn) => {
  const { answer, getForm, queryByText } = openApp(accountId);
  await answer(status);
  expect([getForm() !== null, queryByText(/ola@farm.example using a google,/) !== null]).toEqual([isIn, !isIn]);
});
