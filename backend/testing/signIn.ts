import { createHash, randomBytes } from 'node:crypto';
import { CLIENT_ID } from '../auth/provider';

export interface Tokens {
  accessToken: string;
  refreshToken: string;
  idToken: string;
  /** Seconds since 1970. */
  expiresAt: number;
}

/** Chooses a person on the sign-in page that stands at this address. Answers the way back to the app. */
export async function chooseWhoToBe(address: string, email: string): Promise<URL> {
  const cookies = new Map<string, string>();
  /** Goes on from page to page until one is there to read, or the way leads back to the app. */
  async function visit(address: string, form?: Record<string, string>): Promise<URL> {
    const response = await fetch(address, {
      method: form ? 'POST' : 'GET',
      body: form && new URLSearchParams(form),
      headers: { cookie: [...cookies].map(([name, value]) => `${name}=${value}`).join('; ') },
      redirect: 'manual',
    });
    for (const cookie of response.headers.getSetCookie()) {
      const [, name, value] = /^([^=]+)=([^;]*)/.exec(cookie)!;
      cookies.set(name, value);
    }
    const next = response.headers.get('location');
    const url = new URL(next ?? address, address);
    return next && url.protocol !== 'tillora:' ? visit(url.href) : url;
  }
  const page = await visit(address);
  return visit(page.href, { email });
}

/** Signs somebody in the way the app does, without a browser. */
export async function signIn(serverUrl: string, email: string): Promise<Tokens> {
  const verifier = randomBytes(32).toString('base64url');
  const redirectUri = 'tillora://signed-in';
  const question = new URLSearchParams({
    client_id: CLIENT_ID,
    response_type: 'code',
    redirect_uri: redirectUri,
    scope: 'openid profile offline_access',
    audience: 'tillora-api',
    prompt: 'login',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
  });
  const back = await chooseWhoToBe(`${serverUrl}/oidc/auth?${question}`, email);
  const answer = await fetch(`${serverUrl}/oidc/token`, {
    method: 'POST',
    body: new URLSearchParams({
      grant_type: 'authorization_code',
      client_id: CLIENT_ID,
      redirect_uri: redirectUri,
      code: back.searchParams.get('code')!,
      code_verifier: verifier,
    }),
  });
  const tokens = await answer.json();
  if (!answer.ok) throw new Error(`Sign-in failed: ${JSON.stringify(tokens)}`);
  return {
    accessToken: tokens.access_token,
    refreshToken: tokens.refresh_token,
    idToken: tokens.id_token,
    expiresAt: Math.floor(Date.now() / 1000) + tokens.expires_in,
  };
}
