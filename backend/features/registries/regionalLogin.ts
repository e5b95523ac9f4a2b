import { randomBytes } from 'node:crypto';
import { kind, type Store } from '../../store/store';

/** The only person whom the regional login knows. The sign-in page names him. */
export const REGIONAL_USER = { username: '12345678Z', password: '2468', otp: '135790' };

const TOKEN_SECONDS = 3600;

const TOKENS = kind<{ token: string; expiresAt: number }>('regionalToken');

const inSeconds = () => Math.floor(Date.now() / 1000);

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/** Stands in for the login of Castilla y León: a token for the person that it knows, nothing for anybody else. */
export function signInToRegion(store: Store, form: URLSearchParams): string | undefined {
  const isKnown = Object.entries(REGIONAL_USER).every(([name, value]) => form.get(name) === value);
  if (!isKnown || form.get('opcion') !== 'Entrar') return undefined;
  const expiresAt = inSeconds() + TOKEN_SECONDS;
  const token = [encode({ alg: 'none' }), encode({ exp: expiresAt }), randomBytes(24).toString('base64url')].join('.');
  store.add(TOKENS, { token, expiresAt });
  return token;
}

export function isRegionalToken(store: Store, token: string | null | undefined): boolean {
  const held = store.first(TOKENS, { token: token ?? undefined });
  return held !== undefined && held.expiresAt >= inSeconds();
}
