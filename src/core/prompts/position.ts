import { t, type TextKey } from '@/i18n';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { hasAppSettings, locationPermission, openAppSettings } from '@/platform/permissions';

export const sayPositionIsOff = () =>
  showAlert(t('prompts.geolocationDisabled.title'), t('prompts.geolocationDisabled.message'));

/** Says what the app may not know, and leads to the settings where there are any. */
const leadToSettings = (message: TextKey) =>
  showAlert(
    t('prompts.geolocationPermission.title'),
    t(message),
    hasAppSettings
      ? [
          { text: t('prompts.geolocationPermission.cancel'), style: 'cancel' },
          { text: t('prompts.geolocationPermission.ok'), onPress: () => void openAppSettings().catch(noop) },
        ]
      : undefined,
  );

export const sayPositionIsDenied = () => leadToSettings('prompts.geolocationPermission.message');
export const sayPositionIsRough = () => leadToSettings('prompts.roughPosition.message');

/** For a press on "Location" while nobody knows where that is. A position that is only on its way needs no words. */
export async function explainMissingPosition(): Promise<void> {
  const isAvailable = await locationPermission.isAvailable().catch(() => false);
  if (!isAvailable) return sayPositionIsOff();
  // A phone's settings have no entry for an app that has never asked. A browser asks by itself.
  const readPermission = hasAppSettings ? locationPermission.requestForeground : locationPermission.getForeground;
  const permission = await readPermission().catch(() => 'denied');
  if (permission !== 'granted') sayPositionIsDenied();
}
