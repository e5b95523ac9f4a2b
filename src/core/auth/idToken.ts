import { jwtDecode } from 'jwt-decode';
import { CLAIM_NAMESPACE } from '@/platform/settings';
import { getIdTokenFromStorage } from './tokenStorage';

/** How people know the ways to sign in, by the first part of the token's subject. */
const AUTH_PROVIDERS: Record<string, string> = {
  auth0: 'Email & Password',
  facebook: 'Facebook',
  'google-oauth2': 'Google',
  apple: 'Apple',
};

type UserMetadata = { accountId?: string | number; firstName?: string; lastName?: string };
type Claims = { sub: string; metadata?: UserMetadata; loginCount?: number; email?: string };

function readClaims(idToken: string): Claims {
  const payload = jwtDecode<Record<string, unknown>>(idToken);
  const claim = (name: string) => payload[CLAIM_NAMESPACE + name] as never;
  return {
    sub: String(payload.sub),
    metadata: claim('user_metadata'),
    loginCount: claim('login_count'),
    email: claim('email'),
  };
}

/** Tells one identity from another; nothing where it can't be read. */
export function getSubject(idToken: string | undefined): string | undefined {
  try {
    return idToken && readClaims(idToken).sub;
  } catch {
    return undefined;
  }
}

/** Who is signed in, or was until the provider has ended his session */
export const readOwner = async (): Promise<string | undefined> =>
  getSubject((await getIdTokenFromStorage()) ?? undefined);

/** "google-oauth2|117" gives "Google"; a way to sign in without a name of its own gives its code. */
function getAuthProvider(sub: string): string {
  const [code] = sub.split('|');
  return AUTH_PROVIDERS[code] ?? code;
}

const toAccountId = (metadata: UserMetadata | undefined) => String(metadata?.accountId || '');

/** Nothing for an identity that is linked to no account. */
export function getAuth0UserInfo(idToken: string) {
  const { sub, metadata, loginCount, email } = readClaims(idToken);
  const userId = toAccountId(metadata);
  if (!userId) return undefined;
  const { accountId: _, ...details } = metadata!;
  return { ...details, userId, loginCount, email, authSource: getAuthProvider(sub) };
}

/** What the last sign-in told of the user, for the page that explains a refused one. */
export async function getStoredIdentity() {
  const idToken = await getIdTokenFromStorage();
  if (!idToken) return { userEmail: '', provider: '', accountId: '' };
  const { sub, metadata, email = '' } = readClaims(idToken);
  return { userEmail: email, provider: getAuthProvider(sub), accountId: toAccountId(metadata) };
}
