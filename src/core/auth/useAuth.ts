import { useApolloClient } from '@apollo/client/react';
import { useRef, useState } from 'react';
import { wait } from '@/lib/values';
import { analytics } from '@/platform/analytics';
import { marketing } from '@/platform/marketing';
import { storage } from '@/platform/storage';
import { supportChat } from '@/platform/supportChat';
import { CURRENT_LOCATION_STORAGE_KEY } from '../currentFarm/storageKey';
import { useApiErrorHandler } from '../graphql/useApiErrorHandler';
import { useUnregisterDeviceToken } from '../profile/deviceToken';
import { getCleanUps } from './atSignOut';
import { getAuth0UserInfo } from './idToken';
import { signIn, signOut, useSession } from './session';
import { getIdTokenFromStorage } from './tokenStorage';

/** Preferences of the user on this device: the farm, a regional registry's login, the answers to permission prompts. */
const USER_KEYS = [CURRENT_LOCATION_STORAGE_KEY, 'auth-castilla-leon', '@prePrompt/statuses_v2'];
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

  /** Leaves nothing of the user on the device. Every step is tried, whatever becomes of the others. */
  const onSignOut = async (): Promise<void> => {
    setProcessing(true);
    const user = await readUserInfo();
    // While the token is still held: the server refuses it afterwards, and the farm's messages would go on arriving.
    if (user) await Promise.race([unregisterDeviceToken(user.userId), wait(UNREGISTER_TIMEOUT_MS)]);
    await signOut();
    const steps = [supportChat.logOut, marketing.clearIdentity, analytics.reset, ...getCleanUps()];
    const results = await Promise.allSettled(steps.map(async (step) => step()));
    await storage.remove(...USER_KEYS).catch(() => {});
    const failure = results.find((result) => result.status === 'rejected');
    if (failure) handleError(failure.reason, 'errors.auth.signOutMessage');
    setProcessing(false);
  };

  return { isAuthenticated, onSignIn, onSignOut, processing };
}
