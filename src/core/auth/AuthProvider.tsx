import { useEffect, type ReactNode } from 'react';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AuthenticationErrorScreen } from './AuthenticationErrorScreen';
import { useSession } from './session';
import { followOtherTabs } from './tokenStorage';
import { useAuth } from './useAuth';
import { useAuthVerification } from './useAuthVerification';

type AuthProviderProps = {
  /** Called once a sign-in, beside the user check: gets what the app needs first. */
  prepare?: () => void;
  children: ReactNode;
};

/** Shows the app once it is known who uses it, and whether the server accepts him. */
export function AuthProvider({ prepare = noop, children }: AuthProviderProps) {
  const { t } = useIntl();
  const { isReady, authData } = useSession();
  const { onSignOut, processing } = useAuth();
  const accessToken = isReady ? authData?.accessToken : undefined;
  const { isLoading, shouldShowError, userEmail, provider } = useAuthVerification(accessToken);
  const isSignedIn = accessToken !== undefined;
  useEffect(() => {
    if (isSignedIn) prepare();
  }, [isSignedIn, prepare]);
  useEffect(followOtherTabs, []);
  if (!isReady) return <ScreenLoader title={t('labels.loading')} />;
  if (isLoading)
    return <ScreenLoader title={t('labels.loading')} onSignOut={onSignOut} signOutProcessing={processing} />;
  if (shouldShowError) return <AuthenticationErrorScreen email={userEmail} provider={provider} onSignOut={onSignOut} />;
  return children;
}
