import * as Location from 'expo-location';
import * as Linking from 'expo-linking';

export type PermissionAnswer = 'undetermined' | 'granted' | 'denied';
const toAnswer = ({ status }: { status: string }) => status as PermissionAnswer;

/** What the operating system lets the app know of the position. Asking shows its own dialog. */
export const locationPermission = {
  getForeground: () => Location.getForegroundPermissionsAsync().then(toAnswer),
  requestForeground: () => Location.requestForegroundPermissionsAsync().then(toAnswer),
  getBackground: () => Location.getBackgroundPermissionsAsync().then(toAnswer),
  requestBackground: () => Location.requestBackgroundPermissionsAsync().then(toAnswer),
  /** False while the device's location services are off altogether. */
  isAvailable: () => Location.hasServicesEnabledAsync(),
};

/** The app's own page in the system settings */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
