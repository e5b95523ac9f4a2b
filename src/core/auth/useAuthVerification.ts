import { useEffect, useState } from 'react';
import { API_HOST } from '@/platform/settings';
import { getStoredIdentity } from './idToken';
import { getSession } from './session';

const UNKNOWN = { isChecked: false, isVerified: null as boolean | null, userEmail: '', provider: '', accountId: '' };
/** After this time the app opens without an answer. One that comes later still counts. */
const LONGEST_WAIT_MS = 10_000;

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
    void Promise.all([verifyUser(accessToken), identityRead]).then(([isVerified, identity]) => {
      // The answer holds for the user, whatever token he has by now.
      if (getSession() === session)
        setAnswer((held) => ({ ...held, ...identity, isChecked: true, isVerified: isVerified ?? held.isVerified }));
    });
  }, [accessToken]);
  return {
    ...answer,
    isLoading: isSignedIn && !answer.isChecked,
    shouldShowError: isSignedIn && answer.isVerified === false && !answer.accountId,
  };
}
