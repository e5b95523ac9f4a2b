import { expect, test, vi } from 'vitest';
import { authorize, USER_CANCELLED } from '.';

const { showPage, opened } = vi.hoisted(() => ({ showPage: vi.fn(), opened: [] as { state: string }[] }));
vi.mock('expo-web-browser', () => ({}));
vi.mock('./signInWindow', () => import('./signInWindow.native'));
vi.mock('expo-auth-session', () => ({
  fetchDiscoveryAsync: async () => ({}),
  exchangeCodeAsync: async ({ extraParams }: { extraParams: { code_verifier: string } }) => ({
    accessToken: `for ${extraParams.code_verifier}`,
    refreshToken: 'refresh',
    issuedAt: 0,
  }),
  AuthRequest: class {
    state: string = `state ${opened.push(this)}`;
    codeVerifier = `verifier of ${this.state}`;
    async promptAsync() {
      const state: string | undefined = await showPage();
      return state ? this.parseReturnUrl(state) : { type: 'dismiss' };
    }
    parseReturnUrl = (url: string) => ({ type: url === this.state ? 'success' : 'error', url, params: { state: url } });
  },
}));

test('who fetches a code from his mail, and finds the page of his first press again, is signed in', async () => {
  await expect(authorize()).rejects.toMatchObject({ code: USER_CANCELLED }); // he has come back by the app's icon
  showPage.mockResolvedValue(opened[0].state);
  expect(await authorize()).toMatchObject({ accessToken: 'for verifier of state 1' });
  showPage.mockResolvedValue("somebody else's");
  await expect(authorize()).rejects.toThrow('Sign-in failed');
});
