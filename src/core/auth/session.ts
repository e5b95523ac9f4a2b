import { create } from 'zustand';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { authorize, renewToken, USER_CANCELLED, type Tokens } from '@/platform/identity';
import {
  getAuthDataFromStorage,
  removeStoredTokens,
  storeAuthDataToStore,
  storeAuthIdTokenToStore,
} from './tokenStorage';

type Session = {
  /** False until the tokens of an earlier run have been looked at. */
  isReady: boolean;
  /** Held while somebody is signed in. */
  authData: Tokens | null;
};

export const useSession = create<Session>(() => ({ isReady: false, authData: null }));

/** The token at this moment: requests read it when they are sent. */
export const getAccessToken = (): string | null => useSession.getState().authData?.accessToken ?? null;

/** Tells one sign-in from the next: a renewal keeps the refresh token. */
export const getSession = (): string | null => useSession.getState().authData?.refreshToken ?? null;

/** Counts the sign-outs, so that an answer asked for before one can't sign the user in again. */
let signOuts = 0;

async function updateAuthData(authData: Tokens, askedAt: number): Promise<void> {
  if (askedAt !== signOuts) return;
  const { isSuccess } = await storeAuthDataToStore(authData);
  if (askedAt === signOuts) useSession.setState({ authData: isSuccess ? authData : null });
  else await removeStoredTokens();
}

/** Never fails: without an answer the session stays as it was. */
export async function renewAccessToken(refreshToken = useSession.getState().authData?.refreshToken): Promise<void> {
  if (!refreshToken) return;
  const askedAt = signOuts;
  const authData = await renewToken(refreshToken).catch(() => null);
  if (authData) await updateAuthData(authData, askedAt);
}

/** Takes up the sign-in of an earlier run. */
export async function restoreSession(): Promise<void> {
  const stored = await getAuthDataFromStorage();
  if (stored && stored.expiresAt < Date.now()) await renewAccessToken(stored.refreshToken);
  else if (stored) await updateAuthData({ ...stored, expiresAt: stored.expiresAt / 1000 }, signOuts);
  useSession.setState({ isReady: true });
}

/** False when the user cancelled or could not be signed in; the latter is told. */
export async function signIn(parameters: Record<string, string>): Promise<boolean> {
  try {
    const authData = await authorize(parameters);
    if (!authData) return false;
    // The ID token first: the user check reads it as soon as there is a session.
    if (authData.idToken) await storeAuthIdTokenToStore(authData.idToken);
    await updateAuthData(authData, signOuts);
    if (!getAccessToken()) throw new Error('The device keeps no tokens');
    return true;
  } catch (error) {
    const isCancelled = (error as { code?: unknown } | null)?.code === USER_CANCELLED;
    if (!isCancelled) showAlert(t('errors.auth.title'), t('errors.auth.message'));
    return false;
  }
}

/** Ends the session only. `useAuth` also clears what the user leaves behind. */
export async function signOut(): Promise<void> {
  signOuts += 1;
  await removeStoredTokens();
  useSession.setState({ authData: null });
}
