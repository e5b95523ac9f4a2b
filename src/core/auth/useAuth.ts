import { useApolloClient } from '@apollo/client/react';
import { useRef, useState } from 'react';
import { wait } from '@/lib/values';
import { analytics } from '@/platform/analytics';
import { showSignInWindow } from '@/platform/identity';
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
  const running = useRef<Promise<boolean>>(undefined);

  const startSignIn = async (parameters: Record<string, string>): Promise<boolean> => {
    await client.clearStore();
    const isSignedIn = await signIn(parameters);
    const user = isSignedIn ? await readUserInfo() : undefined;
    if (user) {
      analytics.setUserId(user.userId);
      marketing.identify(user.userId, { email: user.email, first_name: user.firstName, last_name: user.lastName });
    }
    running.current = undefined;
    return isSignedIn;
  };

  /** Pressed again while a sign-in goes on, it shows its window, which may lie behind the others. */
  const onSignIn = async (parameters: Record<string, string> = {}): Promise<void> => {
    if (showSignInWindow() || (await running.current)) return;
    running.current ??= startSignIn(parameters); // it may take a second until a closed window is noticed
  };

  const leave = async (): Promise<void> => {
    await signOut();
    await forgetUser().catch((error: unknown) => handleError(error, 'errors.auth.signOutMessage'));
  };

  const onSignOut = async (): Promise<void> => {
    setProcessing(true);
    if (!(await mayLeave())) return setProcessing(false);
    const user = await readUserInfo();
    await forgetPreferences();
    // While the token still holds: without it the device would go on getting the farm's messages.
    if (user) await Promise.race([unregisterDeviceToken(user.userId), wait(UNREGISTER_TIMEOUT_MS)]);
    await leave();
    setProcessing(false);
  };

  /** `onAccountDeleted` signs him out without a word to the server, which would refuse whatever he asks. */
  return { isAuthenticated, onSignIn, onSignOut, onAccountDeleted: leave, processing };
}
