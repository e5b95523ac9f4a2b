import * as Location from 'expo-location';

/**
 * By satellites. Where Android may not look at the networks around as well, it would ask for that at each map, and a "No" would
 * leave the app without any position.
 */
export const PRECISE: Location.LocationOptions = {
  accuracy: Location.Accuracy.Highest,
  mayShowUserSettingsDialog: false,
};
