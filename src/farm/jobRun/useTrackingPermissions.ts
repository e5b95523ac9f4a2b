import { useEffect, useState } from 'react';
import { sayPositionIsDenied, sayPositionIsOff, sayPositionIsRough, usePrePromptControls } from '@/core/prompts';
import { useAppState } from '@/platform/appState';
import { locationPermission } from '@/platform/permissions';

export type Capabilities = { canTrackInForeground: boolean; canTrackInBackground: boolean };

const NONE: Capabilities = { canTrackInForeground: false, canTrackInBackground: false };

type Permissions = { capabilities: Capabilities; isRough?: boolean };

const readPermissions = (): Promise<Permissions> =>
  locationPermission.getForTracking().then(
    ({ foreground, background, isRough }) => ({
      isRough,
      capabilities: isRough // no way at all is better than a wrong one
        ? NONE
        : { canTrackInForeground: foreground === 'granted', canTrackInBackground: background === 'granted' },
    }),
    () => ({ capabilities: NONE }),
  );

const ALL: Capabilities = { canTrackInForeground: true, canTrackInBackground: true };

/**
 * Whether positions may be read, and the way to the permission. A job that records none needs no permission.
 * `capabilities` are there once the system has answered.
 */
export function useTrackingPermissions(isNeeded: boolean) {
  const prompts = usePrePromptControls();
  const isInFront = useAppState() === 'active'; // the user may come back from the system's settings
  const [capabilities, setCapabilities] = useState<Capabilities>();

  useEffect(() => {
    if (!isNeeded) return;
    const read = () => void readPermissions().then((now) => setCapabilities(now.capabilities));
    read();
    return locationPermission.onChange(read);
  }, [isNeeded, isInFront]);

  /** Asks for what is missing. False when the run has to wait for the user's answer, or can't be recorded. */
  const isTrackingPossible = async (): Promise<boolean> => {
    if (!isNeeded) return true;
    if (!(await locationPermission.isAvailable().catch(() => false))) {
      sayPositionIsOff();
      return false;
    }
    if (!prompts.canUseLocation) {
      prompts.showPrePromptWhenLocationIsNeeded(true);
      return false;
    }
    const now = await readPermissions();
    setCapabilities(now.capabilities);
    if (now.isRough) {
      sayPositionIsRough();
      return false;
    }
    const { canTrackInForeground, canTrackInBackground } = now.capabilities;
    if (!canTrackInBackground && !(await prompts.showPrePromptWhenBackgroundLocationIsNeeded())) return false;
    if (canTrackInForeground || canTrackInBackground) return true;
    sayPositionIsDenied();
    return false;
  };

  return { capabilities: isNeeded ? capabilities : ALL, isTrackingPossible };
}
