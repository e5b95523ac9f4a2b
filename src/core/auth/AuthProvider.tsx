import { useEffect, type ReactNode } from 'react';
import { useIntl } from '@/i18n';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AuthenticationErrorScreen } from './AuthenticationErrorScreen';
import { signOut, useSession } from './session';
import { followOtherTabs } from './tokenStorage';
import { useAuthVerification } from './useAuthVerification';

type AuthProviderProps = {
  /** Gets what the app needs first, beside the user check. It never fails. */
  prepare?: () => Promise<unknown>;
  children: ReactNode;
};

/** Shows the app once it is known who uses it, and whether the server accepts him. */
export function AuthProvider({ prepare, children }: AuthProviderProps) {
  const { t } = useIntl();
  const { isReady, authData } = useSession();
  const { isLoading, shouldShowError, userEmail, provider } = useAuthVerification(authData?.accessToken, prepare);
  useEffect(followOtherTabs, []);
  if (!isReady || isLoading) return <ScreenLoader title={t('labels.loading')} />;
  if (shouldShowError) return <AuthenticationErrorScreen email={userEmail} provider={provider} onSignOut={signOut} />;
  return children;
}
