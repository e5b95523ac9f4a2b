import { useEffect, type ReactNode } from 'react';
import { useIntl } from '@/i18n';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AuthenticationErrorScreen } from './AuthenticationErrorScreen';
import { useSession } from './session';
import { followOtherTabs } from './tokenStorage';
import { useAuth } from './useAuth';
import { useAuthVerification } from './useAuthVerification';

/** Shows the app once it is known who uses it, and whether the server accepts him. */
export function AuthProvider({ children }: { children: ReactNode }) {
  const { t } = useIntl();
  const { isReady, authData } = useSession();
  const { onSignOut, processing } = useAuth();
  const accessToken = isReady ? authData?.accessToken : undefined;
  const { isLoading, shouldShowError, userEmail, provider } = useAuthVerification(accessToken);
  useEffect(followOtherTabs, []);
  if (!isReady) return <ScreenLoader title={t('labels.loading')} />;
  if (isLoading)
    return <ScreenLoader title={t('labels.loading')} onSignOut={onSignOut} signOutProcessing={processing} />;
  if (shouldShowError) return <AuthenticationErrorScreen email={userEmail} provider={provider} onSignOut={onSignOut} />;
  return children;
}
