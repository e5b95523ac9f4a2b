import { createContext, useEffect, useState } from 'react';
import { useAuth } from '@/core/auth';
import { LocationProvider } from '@/core/currentFarm';
import { ProfileProvider } from '@/core/profile';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { device } from '@/platform/device';
import { getFirstLink, openStorePage } from '@/platform/links';
import { getRemoteText } from '@/platform/remoteConfig';
import { OnboardingScreen } from '@/screens/Onboarding/OnboardingScreen';
import { AppRoot } from './AppRoot';
import { versionCompare } from './versionCompare';

/** The link that the app was opened with; null until it is known. */
const InitialLinkContext = createContext<string | null>(null);

/** Offers the store's page when a newer version is published. */
function useUpdatePrompt() {
  const { t } = useIntl();
  const [isOutdated, setOutdated] = useState(false);
  useEffect(() => {
    getRemoteText('app_version', device.appVersion).then(
      (latest) => setOutdated(latest !== '' && versionCompare(latest, device.appVersion) > 0),
      noop,
    );
  }, []);
  useEffect(() => {
    if (!isOutdated) return;
    showAlert(t('prompts.newAppVersionAvailable.title'), t('prompts.newAppVersionAvailable.message'), [
      { text: t('prompts.newAppVersionAvailable.cancel'), style: 'cancel' },
      { text: t('prompts.newAppVersionAvailable.ok'), onPress: () => void openStorePage().catch(noop) },
    ]);
    // Asked once, in the language of that moment
  }, [isOutdated]);
}

export function AppLoader() {
  const { isAuthenticated } = useAuth();
  const [firstLink, setFirstLink] = useState<string | null>(null);
  useEffect(() => void getFirstLink().then(setFirstLink, noop), []);
  useUpdatePrompt();
  if (!isAuthenticated) return <OnboardingScreen />;
  return (
    <InitialLinkContext value={firstLink}>
      <LocationProvider>
        <ProfileProvider>
          <AppRoot />
        </ProfileProvider>
      </LocationProvider>
    </InitialLinkContext>
  );
}
