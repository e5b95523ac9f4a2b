import {
  AuthRequest,
  exchangeCodeAsync,
  fetchDiscoveryAsync,
  refreshAsync,
  revokeAsync,
  type DiscoveryDocument,
} from 'expo-auth-session';
import * as WebBrowser from 'expo-web-browser';
import { within } from '@/lib/values';
import { AUTH0_AUDIENCE, AUTH0_CLIENT_ID, AUTH0_CUSTOM_DOMAIN } from '../settings';
import { redirectUri } from './redirectUri';
import { signInWindow } from './signInWindow';

export type Tokens = {
  accessToken: string;
  refreshToken: string;
  /** Seconds since 1970 */
  expiresAt: number;
  idToken?: string;
};
export const USER_CANCELLED = 'USER_CANCELLED';

const issuer = AUTH0_CUSTOM_DOMAIN.includes('://') ? AUTH0_CUSTOM_DOMAIN : `https://${AUTH0_CUSTOM_DOMAIN}`;
const LONGEST_WAIT_MS = 30_000;
let discovery: Promise<DiscoveryDocument> | undefined;
/** Asked once; a failed attempt is not kept. */
const discover = () =>
  (discovery ??= within(LONGEST_WAIT_MS, fetchDiscoveryAsync(issuer)).catch((error: unknown) => {
    discovery = undefined;
    throw error;
  }));

/**
 * Where the sign-in window returns to the app: hands the answer over to the page that opened it and closes.
 * True in that window, which then has nothing to draw.
 */
export const finishSignInWindow = (): boolean => WebBrowser.maybeCompleteAuthSession().type === 'success';

/** Fetches the provider's addresses beforehand: browsers block a window that opens too long after the press. */
export const prepareSignIn = () => void discover().catch(() => {});

/** Brings the window of a sign-in that goes on to the front. False where there is none. */
export const showSignInWindow = signInWindow.show;

/** Signs in at the identity provider. Nothing when it gives no refresh token; a cancelled sign-in fails with USER_CANCELLED. */
export async function authorize(parameters: Record<string, string> = {}): Promise<Tokens | undefined> {
  signInWindow.open();
  try {
    return await askProvider(parameters);
  } finally {
    signInWindow.close();
  }
}

/**
 * All sign-ins since the app was opened. On Android a page that was left for another app is there again at the next press,
 * in place of a new one: its answer belongs to the sign-in that it was opened for.
 */
const requests: AuthRequest[] = [];

async function askProvider(parameters: Record<string, string>): Promise<Tokens | undefined> {
  const endpoints = await discover();
  const newRequest = new AuthRequest({
    clientId: AUTH0_CLIENT_ID,
    redirectUri,
    scopes: ['openid', 'profile', 'offline_access'],
    extraParams: { ...parameters, audience: AUTH0_AUDIENCE },
  });
  requests.push(newRequest);
  const returned = await newRequest.promptAsync(endpoints, {
    preferEphemeralSession: true,
    windowName: signInWindow.name,
  });
  const request = requests.find(({ state }) => 'params' in returned && state === returned.params.state) ?? newRequest;
  const result = 'url' in returned ? request.parseReturnUrl(returned.url) : returned;
  if (result.type === 'cancel' || result.type === 'dismiss')
    throw Object.assign(new Error('Sign-in cancelled'), { code: USER_CANCELLED });
  if (result.type === 'error' && result.params.error === 'access_denied')
    throw Object.assign(new Error('Sign-in cancelled'), { code: USER_CANCELLED });
  if (result.type !== 'success') throw new Error(`Sign-in failed: ${result.type}`);
  const code = {
    clientId: AUTH0_CLIENT_ID,
    redirectUri,
    code: result.params.code,
    extraParams: { code_verifier: request.codeVerifier ?? '' },
  };
  const answer = await within(LONGEST_WAIT_MS, exchangeCodeAsync(code, endpoints));
  const { accessToken, refreshToken, idToken, issuedAt, expiresIn } = answer;
  return refreshToken ? { accessToken, refreshToken, idToken, expiresAt: issuedAt + (expiresIn ?? 0) } : undefined;
}

/** Answers that end a sign-in for good; any other failure may pass. */
const REFUSALS = ['invalid_grant', 'access_denied'];
const isRefusal = (error: unknown) => REFUSALS.includes((error as { code: string }).code);

/**
 * New tokens for the refresh token, which stays the same. Nothing when the provider refuses them for good. Without a
 * usable answer it fails: a Wi-Fi with a page of its own may have answered instead.
 */
export async function renewToken(refreshToken: string): Promise<Tokens | null> {
  const endpoints = await discover();
  const renewed = await refreshAsync({ clientId: AUTH0_CLIENT_ID, refreshToken }, endpoints).catch((error: unknown) => {
    if (isRefusal(error)) return null;
    throw error;
  });
  if (!renewed) return null;
  const { accessToken, issuedAt, expiresIn = 0 } = renewed;
  if (!accessToken) throw new Error('The answer holds no token');
  return { accessToken, refreshToken, expiresAt: issuedAt + expiresIn };
}

/** Ends a sign-in on the provider's side: its refresh token, and the access tokens that came of it. */
export const revokeToken = async (refreshToken: string): Promise<void> =>
  void (await revokeAsync({ clientId: AUTH0_CLIENT_ID, token: refreshToken }, await discover()));
