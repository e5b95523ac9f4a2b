import { useEffect, useState, type ReactNode } from 'react';
import { StartLoader } from '@/core/auth';
import { useGuideButtonStore, useLocationsContext } from '@/core/currentFarm';
import { IpGeolocationProvider } from '@/core/ipRegion';
import { useDeviceTokenSync, useProfile } from '@/core/profile';
import { PrePromptProvider } from '@/core/prompts';
import { UnseenFieldsContext } from '@/farm/fieldMap/unseenFields';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { normalizeAppLocale, useIntl, useLocaleUpdater } from '@/i18n';
import { dateFromApiFormat, dateToUnix } from '@/lib/dates';
import { useHasLasted } from '@/lib/useHasLasted';
import { noop } from '@/lib/values';
import { RootNavigator } from '@/navigation/RootNavigator';
import { NotificationProvider, useUnseenFields } from '@/notifications';
import { device } from '@/platform/device';
import { errorReporting } from '@/platform/errorReporting';
import { supportChat } from '@/platform/supportChat';
import { AutocompletableFieldProvider } from '@/ui/forms/suggestions/AutocompletableFieldProvider';
import { KeyboardProvider } from '@/ui/keyboard';
import { ToastLayer } from '@/ui/feedback/ToastLayer';
import { lazyPiece } from '@/ui/lazyPiece';
import { formatUserName } from '@/ui/people/UserPic';
import { useInitialRouteName } from './useInitialRouteName';

const JobTrackingInitializer = lazyPiece(
  async () => (await import('@/farm/jobRun/JobTrackingInitializer')).JobTrackingInitializer,
);
/** What an earlier run has left can wait until the first screen is there. */
const RUNNING_JOB_DELAY_MS = 3000;

/** Keeps the running job going, whatever screen is shown. Who has lost his last farm still hears what became of his work. */
function RunningJob() {
  const areFarmsKnown = useLocationsContext()?.userLocations !== undefined;
  const isJobOpen = useJobTrackingStore(({ currentJobData }) => currentJobData.jobId !== '');
  const isCalm = useHasLasted(RUNNING_JOB_DELAY_MS);
  return areFarmsKnown && (isJobOpen || isCalm) && <JobTrackingInitializer />;
}

/** What has to happen once for a signed-in user, and again when what it depends on changes. */
function useStartSteps() {
  const profile = useProfile();
  const farmId = useLocationsContext()?.currentLocationId;
  const switchLocale = useLocaleUpdater();
  const resetGuide = useGuideButtonStore((store) => store.resetStore);
  const { id, email, intercomHash } = profile;

  useEffect(resetGuide, [farmId, resetGuide]);

  const chatHash = device.system === 'ios' ? intercomHash?.intercomHashIos : intercomHash?.intercomHashAndroid;
  useEffect(() => {
    if (!email) return;
    void (async () => {
      if (chatHash) await supportChat.setUserHash(chatHash);
      await supportChat.logIn({ userId: id, email });
    })().catch(noop);
  }, [id, email, chatHash]);

  useEffect(() => {
    if (profile.locale) void switchLocale(normalizeAppLocale(profile.locale));
    supportChat
      .updateUser({
        userId: profile.id,
        email: profile.email ?? '',
        name: formatUserName(profile.firstName, profile.lastName),
        languageOverride: profile.locale ?? '',
        signedUpAt: dateToUnix(dateFromApiFormat(profile.createdAt)),
      })
      .catch(errorReporting.captureException);
  }, [profile, switchLocale]);

  useDeviceTokenSync({ accountId: id });
}

/** Tells the map which of its fields have something new. */
const MarkedFields = ({ children }: { children: ReactNode }) => (
  <UnseenFieldsContext value={useUnseenFields(useLocationsContext()?.userLocation?.id)}>{children}</UnseenFieldsContext>
);

/** What every screen of a signed-in user stands in. */
const ScreenWideProviders = ({ children }: { children: ReactNode }) => (
  <IpGeolocationProvider>
    <KeyboardProvider>
      <AutocompletableFieldProvider>
        <NotificationProvider>
          <MarkedFields>
            <PrePromptProvider>{children}</PrePromptProvider>
          </MarkedFields>
        </NotificationProvider>
      </AutocompletableFieldProvider>
    </KeyboardProvider>
  </IpGeolocationProvider>
);

/** The signed-in app. It waits for what decides its first screen; later nothing takes the navigator away. */
export function AppRoot() {
  const { t } = useIntl();
  const { initialRouteName, error, retry } = useInitialRouteName();
  const [firstRouteName, setFirstRouteName] = useState(initialRouteName);
  useStartSteps();
  if (!firstRouteName && initialRouteName) setFirstRouteName(initialRouteName);
  if (!firstRouteName) return <StartLoader title={t('profile.loadingText')} error={error} onRetry={retry} />;
  return (
    <ScreenWideProviders>
      <RootNavigator initialRouteName={firstRouteName}>
        <RunningJob />
      </RootNavigator>
      <ToastLayer />
    </ScreenWideProviders>
  );
}
