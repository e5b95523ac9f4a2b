import { useEffect, useState } from 'react';
import { usePrePromptControls } from '@/core/prompts';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { useAppState } from '@/platform/appState';
import { locationPermission, openAppSettings } from '@/platform/permissions';

export type Capabilities = { canTrackInForeground: boolean; canTrackInBackground: boolean };

const readCapabilities = (): Promise<Capabilities> =>
  locationPermission.getForTracking().then(
    ({ foreground, background }) => ({
      canTrackInForeground: foreground === 'granted',
      canTrackInBackground: background === 'granted',
    }),
    () => ({ canTrackInForeground: false, canTrackInBackground: false }),
  );

const ALL: Capabilities = { canTrackInForeground: true, canTrackInBackground: true };

/**
 * Whether positions may be read, and the way to the permission. A job that records none needs no permission.
 * `capabilities` are there once the system has answered.
 */
export function useTrackingPermissions(isNeeded: boolean) {
  const { t } = useIntl();
  const prompts = usePrePromptControls();
  const isInFront = useAppState() === 'active'; // the user may come back from the system's settings
  const [capabilities, setCapabilities] = useState<Capabilities>();

  useEffect(() => {
    if (isNeeded) void readCapabilities().then(setCapabilities);
  }, [isNeeded, isInFront]);

  /** Asks for what is missing. False when the run has to wait for the user's answer, or can't be recorded. */
  const isTrackingPossible = async (): Promise<boolean> => {
    if (!isNeeded) return true;
    if (!(await locationPermission.isAvailable().catch(() => false))) {
      showAlert(t('prompts.geolocationDisabled.title'), t('prompts.geolocationDisabled.message'));
      return false;
    }
    if (!prompts.canUseLocation) {
      prompts.showPrePromptWhenLocationIsNeeded(true);
      return false;
    }
    const capabilitiesNow = await readCapabilities();
    setCapabilities(capabilitiesNow);
    const { canTrackInForeground, canTrackInBackground } = capabilitiesNow;
    if (!canTrackInBackground && !(await prompts.showPrePromptWhenBackgroundLocationIsNeeded())) return false;
    if (canTrackInForeground || canTrackInBackground) return true;
    showAlert(t('prompts.geolocationPermission.title'), t('prompts.geolocationPermission.message'), [
      { text: t('prompts.geolocationPermission.cancel'), style: 'cancel' },
      { text: t('prompts.geolocationPermission.ok'), onPress: () => void openAppSettings().catch(noop) },
    ]);
    return false;
  };

  return { capabilities: isNeeded ? capabilities : ALL, isTrackingPossible };
}
