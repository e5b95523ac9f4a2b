import * as Location from 'expo-location';
import * as Linking from 'expo-linking';
import { device } from '../device';
import { isReplayingPositions } from '../position';
import { askBrowser } from './askBrowser';
import { onPermissionChange } from './onPermissionChange';

export type PermissionAnswer = 'undetermined' | 'granted' | 'denied';

/** A track that is replayed needs no permission. */
const ask = async (question: () => Promise<{ status: string }>) =>
  isReplayingPositions() ? 'granted' : ((await question()).status as PermissionAnswer);

/** Whether the user gives the app a position that is kilometres off on purpose */
async function isRough(): Promise<boolean> {
  if (isReplayingPositions()) return false;
  const { granted, android, ios } = await Location.getForegroundPermissionsAsync();
  return granted && (android?.accuracy === 'coarse' || ios?.accuracy === 'reduced');
}

/** What the operating system lets the app know of the position. Asking shows its own dialog. */
export const locationPermission = {
  getForeground: () => ask(Location.getForegroundPermissionsAsync),
  requestForeground: () => ask(Location.requestForegroundPermissionsAsync),
  getBackground: () => ask(Location.getBackgroundPermissionsAsync),
  requestBackground: () => ask(Location.requestBackgroundPermissionsAsync),
  /** For somebody who is about to record his way: a browser may ask him now. */
  async getForTracking() {
    if (askBrowser) {
      const answer = await ask(askBrowser);
      return { foreground: answer, background: answer, isRough: false };
    }
    return {
      foreground: await ask(Location.getForegroundPermissionsAsync),
      background: await ask(Location.getBackgroundPermissionsAsync),
      isRough: await isRough(),
    };
  },
  onChange: onPermissionChange,
  /** False while the device's location services are off altogether. */
  isAvailable: async () => isReplayingPositions() || Location.hasServicesEnabledAsync(),
};

/** Browsers have none. */
export const hasAppSettings = device.system !== 'web';
/** The app's own page in the system settings */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
