import { useEffect, useState } from 'react';
import { API_HOST } from '@/platform/settings';
import { getStoredIdentity } from './idToken';
import { getSession } from './session';

const UNKNOWN = { isChecked: false, isVerified: null as boolean | null, userEmail: '', provider: '', accountId: '' };
/** After this time the app opens without an answer. One that comes later still counts. */
const LONGEST_WAIT_MS = 10_000;
/** The same for whoever has an account: he comes in whatever the answer is. */
const SHORT_WAIT_MS = 1000;

/** Whether the server knows the user. Null when it can't tell just now, or can't be reached. */
async function verifyUser(accessToken: string): Promise<boolean | null> {
  const headers = { 'Content-Type': 'application/json', 'access-token': accessToken };
  try {
    const { status } = await fetch(`${API_HOST}/user/verification`, { headers });
    if (status === 200) return true;
    return status === 400 || status === 404 ? false : null;
  } catch {
    return null;
  }
}

/**
 * Asks the server at each new access token whether it accepts the user. `isLoading` is true only for the first answer
 * after start or sign-in: a token renewed later must not take the screen away from somebody who is working.
 */
export function useAuthVerification(accessToken: string | undefined) {
  const [answer, setAnswer] = useState(UNKNOWN);
  const isSignedIn = accessToken !== undefined;
  useEffect(() => {
    if (!isSignedIn) return undefined;
    const timer = setTimeout(() => setAnswer((held) => ({ ...held, isChecked: true })), LONGEST_WAIT_MS);
    return () => {
      clearTimeout(timer);
      setAnswer(UNKNOWN);
    };
  }, [isSignedIn]);
  useEffect(() => {
    if (!accessToken) return;
    const session = getSession();
    const identityRead = getStoredIdentity().catch(() => null);
    const take = (identity: Partial<typeof UNKNOWN> | null, isVerified: boolean | null) => {
      // The answer holds for the user, whatever token he has by now.
      if (getSession() === session)
        setAnswer((held) => ({ ...held, ...identity, isChecked: true, isVerified: isVerified ?? held.isVerified }));
    };
    const patience = setTimeout(
      () => void identityRead.then((identity) => identity?.accountId && take(identity, null)),
      SHORT_WAIT_MS,
    );
    void Promise.all([verifyUser(accessToken), identityRead]).then(([isVerified, identity]) => {
      clearTimeout(patience);
      take(identity, isVerified);
    });
  }, [accessToken]);
  return {
    ...answer,
    isLoading: isSignedIn && !answer.isChecked,
    shouldShowError: isSignedIn && answer.isVerified === false && !answer.accountId,
  };
}
