import {
  AuthRequest,
  exchangeCodeAsync,
  fetchDiscoveryAsync,
  refreshAsync,
  type DiscoveryDocument,
} from 'expo-auth-session';
import * as WebBrowser from 'expo-web-browser';
import { AUTH0_AUDIENCE, AUTH0_CLIENT_ID, AUTH0_CUSTOM_DOMAIN } from '../settings';
import { redirectUri } from './redirectUri';

export type Tokens = {
  accessToken: string;
  refreshToken: string;
  /** Seconds since 1970 */
  expiresAt: number;
  idToken?: string;
};
export const USER_CANCELLED = 'USER_CANCELLED';

const issuer = AUTH0_CUSTOM_DOMAIN.includes('://') ? AUTH0_CUSTOM_DOMAIN : `https://${AUTH0_CUSTOM_DOMAIN}`;
let discovery: Promise<DiscoveryDocument> | undefined;
/** Asked once; a failed attempt is not kept. */
const discover = () =>
  (discovery ??= fetchDiscoveryAsync(issuer).catch((error: unknown) => {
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

/** Signs in at the identity provider. Nothing when it gives no refresh token; a cancelled sign-in fails with USER_CANCELLED. */
export async function authorize(parameters: Record<string, string> = {}): Promise<Tokens | undefined> {
  const endpoints = await discover();
  const request = new AuthRequest({
    clientId: AUTH0_CLIENT_ID,
    redirectUri,
    scopes: ['openid', 'profile', 'offline_access'],
    extraParams: { ...parameters, audience: AUTH0_AUDIENCE },
  });
  const result = await request.promptAsync(endpoints, { preferEphemeralSession: true });
  if (result.type === 'cancel' || result.type === 'dismiss')
    throw Object.assign(new Error('Sign-in cancelled'), { code: USER_CANCELLED });
  if (result.type === 'error' && result.params.error === 'access_denied')
    throw Object.assign(new Error('Sign-in cancelled'), { code: USER_CANCELLED });
  if (result.type !== 'success') throw new Error(`Sign-in failed: ${result.type}`);
  const { accessToken, refreshToken, idToken, issuedAt, expiresIn } = await exchangeCodeAsync(
    {
      clientId: AUTH0_CLIENT_ID,
      redirectUri,
      code: result.params.code,
      extraParams: { code_verifier: request.codeVerifier ?? '' },
    },
    endpoints,
  );
  return refreshToken ? { accessToken, refreshToken, idToken, expiresAt: issuedAt + (expiresIn ?? 0) } : undefined;
}

/** New tokens for the refresh token, which stays the same. */
export async function renewToken(refreshToken: string): Promise<Tokens> {
  const renewed = await refreshAsync({ clientId: AUTH0_CLIENT_ID, refreshToken }, await discover());
  return {
    accessToken: renewed.accessToken,
    refreshToken,
    expiresAt: renewed.issuedAt + (renewed.expiresIn ?? 0),
  };
}
