import { useEffect, useState } from 'react';
import { API_HOST } from '@/platform/settings';
import { getStoredIdentity } from './idToken';

const UNKNOWN = { isChecked: false, isVerified: null as boolean | null, userEmail: '', provider: '', accountId: '' };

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
export function useAuthVerification(accessToken: string | undefined, prepare?: () => Promise<unknown>) {
  const [answer, setAnswer] = useState(UNKNOWN);
  const isSignedIn = accessToken !== undefined;
  useEffect(() => (isSignedIn ? () => setAnswer(UNKNOWN) : undefined), [isSignedIn]);
  useEffect(() => {
    if (!accessToken) return undefined;
    let isCurrent = true;
    const identityRead = getStoredIdentity().catch(() => null);
    void Promise.all([verifyUser(accessToken), identityRead, prepare?.()]).then(([isVerified, identity]) => {
      if (isCurrent)
        setAnswer((held) => ({ ...held, ...identity, isChecked: true, isVerified: isVerified ?? held.isVerified }));
    });
    return () => {
      isCurrent = false;
    };
  }, [accessToken]);
  return {
    ...answer,
    isLoading: isSignedIn && !answer.isChecked,
    shouldShowError: isSignedIn && answer.isVerified === false && !answer.accountId,
  };
}
