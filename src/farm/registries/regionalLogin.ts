import { registerLinkError } from '@apollo/client/errors';
import { jwtDecode } from 'jwt-decode';
import { API_KEY_CASTILLA_LEON, API_LINK_CASTILLA_LEON } from '@/platform/settings';
import { authCastillaLeonStore } from './token';

type Credentials = { nif: string; password: string; otp: string };

const ANSWER_MS = 30_000;

/** The region's own service has answered, and lets nobody in with these values. */
export class RefusedLoginError extends Error {}

async function post(form: Record<string, string>): Promise<Response> {
  const given = Object.entries(form).filter(([, value]) => value !== '');
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(new Error('No answer')), ANSWER_MS);
  try {
    return await fetch(API_LINK_CASTILLA_LEON, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
      body: given.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&'),
      signal: limit.signal,
    });
  } catch (error) {
    registerLinkError(error as Error); // alerts tell a lost signal by it
    throw error;
  } finally {
    clearTimeout(timer);
  }
}

/** Signs a grower in to his region, and keeps the token that opens its farm register. */
export const useTokenCastillaLeon =
  () =>
  async ({ nif, password, otp }: Credentials): Promise<string> => {
    const answer = await post({ key: API_KEY_CASTILLA_LEON, opcion: 'Entrar', username: nif, password, otp });
    try {
      const { token } = (await answer.json()) as { token?: string };
      if (!answer.ok || !token) throw new Error('Error');
      const { exp = Number.MAX_SAFE_INTEGER } = jwtDecode(token);
      authCastillaLeonStore.setState({ authCastillaLeonToken: token, authCastillaLeonExpired: exp });
      return token;
    } catch {
      throw new RefusedLoginError();
    }
  };
