import { create } from 'zustand';
import { t } from '@/i18n';
import { noop, wait } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { untilInFront } from '@/platform/appState';
import { authorize, renewToken, revokeToken, USER_CANCELLED, type Tokens } from '@/platform/identity';
import { secureStorage } from '@/platform/secureStorage';
import { forgetWindows } from '@/platform/storage';
import { makeRoomFor } from './leftovers';
import {
  AUTH_DATA_STORAGE_KEY,
  getAuthDataFromStorage,
  hasSignedOut,
  removeStoredAuthData,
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

const isSignedIn = ({ isReady, authData }: Session) => isReady && authData !== null;

/** Calls once a sign-in, also for that of an earlier run, and before any screen has heard of it. */
export function onSignedIn(listener: () => void): () => void {
  if (isSignedIn(useSession.getState())) listener();
  return useSession.subscribe((now, before) => {
    if (isSignedIn(now) && !isSignedIn(before)) listener();
  });
}

/** Tells one sign-in from the next: a renewal keeps the refresh token. */
export const getSession = (): string | null => useSession.getState().authData?.refreshToken ?? null;

const LONGEST_RENEWAL_MS = 30_000;
/** How long a start waits for the renewal of a token that has run out. What is asked before its end waits for it, too. */
const LONGEST_START_MS = 3000;

async function keep(authData: Tokens): Promise<void> {
  useSession.setState({ authData });
  await storeAuthDataToStore(authData); // what can't be stored works from memory
}

/** Ends the session without a word to the provider. What tells whose it was stays, for the next sign-in. */
async function drop(): Promise<void> {
  useSession.setState({ authData: null });
  await removeStoredAuthData();
}

async function renew(refreshToken: string): Promise<void> {
  const answer = renewToken(refreshToken).catch(() => undefined);
  const authData = await Promise.race([answer, wait(LONGEST_RENEWAL_MS)]);
  if (authData === undefined || getSession() !== refreshToken) return; // no answer, or signed out meanwhile
  if (authData) return keep(authData);
  await drop();
  showAlert(t('errors.auth.title'), t('errors.auth.message'));
}

let renewal: { of: string; end: Promise<void> } | null = null;

/**
 * One at a time, whoever asks for it. It never fails: only the provider's refusal ends the session, and without an answer
 * all stays as it was, for a later try.
 */
export function renewAccessToken(): Promise<void> {
  const of = getSession();
  if (!of) return Promise.resolve();
  if (renewal?.of !== of) {
    const end = renew(of).finally(() => {
      if (renewal?.end === end) renewal = null;
    });
    renewal = { of, end };
  }
  return renewal.end;
}

/**
 * A phone that was just switched on gives out no secrets until it is unlocked, and may have started the app behind before
 * that. So they are read once more when somebody looks at it.
 */
async function readStored() {
  try {
    return await getAuthDataFromStorage();
  } catch {
    await untilInFront();
    return getAuthDataFromStorage().catch(() => undefined);
  }
}

/** Takes up the sign-in of an earlier run. */
export async function restoreSession(): Promise<void> {
  const stored = await readStored();
  if (stored) void keep({ ...stored, expiresAt: stored.expiresAt / 1000 }); // an earlier version kept it elsewhere
  // He did so in another tab: this one began anew, and still has what was typed here.
  if (!stored && (await hasSignedOut())) await forgetWindows().catch(noop);
  if (stored && stored.expiresAt < Date.now()) await Promise.race([renewAccessToken(), wait(LONGEST_START_MS)]);
  useSession.setState({ isReady: true });
}

/** False when the user cancelled or could not be signed in; the latter is told. */
export async function signIn(parameters: Record<string, string>): Promise<boolean> {
  try {
    const authData = await authorize(parameters);
    if (!authData) return false;
    await makeRoomFor(authData.idToken);
    // The ID token first: the user check reads it as soon as there is a session.
    if (authData.idToken) await storeAuthIdTokenToStore(authData.idToken);
    await keep(authData);
    return true;
  } catch (error) {
    const isCancelled = (error as { code?: unknown } | null)?.code === USER_CANCELLED;
    if (!isCancelled) showAlert(t('errors.auth.title'), t('errors.auth.message'));
    return false;
  }
}

/**
 * Whoever signs out in one tab of the browser is signed out in all, with nothing of him left in memory, and who signs in then is
 * signed in in all: two people beside each other would send each other's work.
 */
export function followOtherTabs(): void {
  secureStorage.startAnewWithout(AUTH_DATA_STORAGE_KEY, async () => {
    const stored = await getAuthDataFromStorage();
    return !useSession.getState().isReady || stored?.refreshToken === getSession();
  });
}

/** Ends the session, here and at the provider. `useAuth` also clears what the user leaves behind. */
export async function signOut(): Promise<void> {
  const refreshToken = getSession();
  useSession.setState({ authData: null });
  if (refreshToken) void revokeToken(refreshToken).catch(noop);
  await removeStoredTokens();
}
