import { useApolloClient } from '@apollo/client/react';
import { useRef, useState } from 'react';
import { wait } from '@/lib/values';
import { analytics } from '@/platform/analytics';
import { marketing } from '@/platform/marketing';
import { useApiErrorHandler } from '../graphql/useApiErrorHandler';
import { useUnregisterDeviceToken } from '../profile/deviceToken';
import { mayLeave } from './atSignOut';
import { getAuth0UserInfo } from './idToken';
import { forgetPreferences, forgetUser } from './leftovers';
import { signIn, signOut, useSession } from './session';
import { getIdTokenFromStorage } from './tokenStorage';

/** How long a sign-out waits for the server to forget the device: without a signal it goes on. */
const UNREGISTER_TIMEOUT_MS = 3000;

async function readUserInfo() {
  const idToken = await getIdTokenFromStorage();
  try {
    return idToken ? getAuth0UserInfo(idToken) : undefined;
  } catch {
    return undefined;
  }
}

export function useAuth() {
  const client = useApolloClient();
  const handleError = useApiErrorHandler();
  const unregisterDeviceToken = useUnregisterDeviceToken();
  const isAuthenticated = useSession((session) => session.authData !== null);
  const [processing, setProcessing] = useState(false);
  const running = useRef(false);

  const onSignIn = async (parameters: Record<string, string> = {}): Promise<void> => {
    if (running.current) return;
    running.current = true;
    setProcessing(true);
    await client.clearStore();
    const user = (await signIn(parameters)) ? await readUserInfo() : undefined;
    if (user) {
      analytics.setUserId(user.userId);
      marketing.identify(user.userId, { email: user.email, first_name: user.firstName, last_name: user.lastName });
    }
    running.current = false;
    setProcessing(false);
  };

  const onSignOut = async (): Promise<void> => {
    setProcessing(true);
    if (!(await mayLeave())) return setProcessing(false);
    const user = await readUserInfo();
    await forgetPreferences();
    // While the token still holds: without it the device would go on getting the farm's messages.
    if (user) await Promise.race([unregisterDeviceToken(user.userId), wait(UNREGISTER_TIMEOUT_MS)]);
    await signOut();
    await forgetUser().catch((error: unknown) => handleError(error, 'errors.auth.signOutMessage'));
    setProcessing(false);
  };

  return { isAuthenticated, onSignIn, onSignOut, processing };
}
