import { useEffect, type ReactNode } from 'react';
import { AuthenticationErrorScreen } from './AuthenticationErrorScreen';
import { followOtherTabs, useSession } from './session';
import { StartLoader } from './StartLoader';
import { useAuth } from './useAuth';
import { useAuthVerification } from './useAuthVerification';

/** Shows the app once it is known who uses it, and whether the server accepts him. */
export function AuthProvider({ children }: { children: ReactNode }) {
  const { isReady, authData } = useSession();
  const { onSignOut } = useAuth();
  const accessToken = isReady ? authData?.accessToken : undefined;
  const { isLoading, shouldShowError, userEmail, provider } = useAuthVerification(accessToken);
  useEffect(followOtherTabs, []);
  if (!isReady || isLoading) return <StartLoader />;
  if (shouldShowError) return <AuthenticationErrorScreen email={userEmail} provider={provider} onSignOut={onSignOut} />;
  return children;
}
