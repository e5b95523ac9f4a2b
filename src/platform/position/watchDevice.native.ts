import * as Location from 'expo-location';
import type { PositionSource } from './types';
import { toPlace } from './toPlace';

export const watchDevice: PositionSource['watch'] = async (receive, { intervalMs, distanceM }) => {
  const options = { accuracy: Location.Accuracy.Highest, timeInterval: intervalMs, distanceInterval: distanceM };
  const subscription = await Location.watchPositionAsync(options, (location) => receive(toPlace(location)));
  return () => subscription.remove();
};
