import { useEffect, type ReactNode } from 'react';
import { useIntl } from '@/i18n';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AuthenticationErrorScreen } from './AuthenticationErrorScreen';
import { restoreSession, signOut, useSession } from './session';
import { followOtherTabs } from './tokenStorage';
import { useAuthVerification } from './useAuthVerification';

/** Shows the app once it is known who uses it, and whether the server accepts him. */
export function AuthProvider({ children }: { children: ReactNode }) {
  const { t } = useIntl();
  const { isReady, authData } = useSession();
  const { isLoading, shouldShowError, userEmail, provider } = useAuthVerification(authData?.accessToken);
  useEffect(() => {
    followOtherTabs();
    void restoreSession();
  }, []);
  if (!isReady || isLoading) return <ScreenLoader title={t('labels.loading')} />;
  if (shouldShowError) return <AuthenticationErrorScreen email={userEmail} provider={provider} onSignOut={signOut} />;
  return children;
}
