import { ApolloClient, ApolloLink } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { cache } from '../graphql/cache';
import { useAuth } from './useAuth';

const { showPage } = vi.hoisted(() => ({ showPage: vi.fn() }));
vi.mock('expo-auth-session', () => ({
  fetchDiscoveryAsync: async () => ({}),
  AuthRequest: class {
    promptAsync = showPage;
  },
}));
vi.mock('@/platform/identity/signInWindow', () => import('@/platform/identity/signInWindow.native'));

test('on a phone two quick presses open the sign-in page once, and it can be closed', async () => {
  let close = () => {};
  showPage.mockImplementation(() => new Promise((resolve) => (close = () => resolve({ type: 'cancel' }))));
  const client = new ApolloClient({ cache, link: ApolloLink.empty() });
  const { result } = renderHook(useAuth, {
    wrapper: ({ children }) => <ApolloProvider client={client}>{children}</ApolloProvider>,
  });
  const press = () => void result.current.onSignIn();
  await act(async () => {
    press();
    await vi.waitFor(() => expect(showPage).toHaveBeenCalled());
    press();
    close();
  });
  await act(async () => {});
  expect(showPage).toHaveBeenCalledOnce();
  press();
  await vi.waitFor(() => expect(showPage).toHaveBeenCalledTimes(2));
});
