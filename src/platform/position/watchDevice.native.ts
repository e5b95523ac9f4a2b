import * as Location from 'expo-location';
import type { PositionSource } from './types';
import { PRECISE } from './precise';
import { toPlace } from './toPlace';

export const watchDevice: PositionSource['watch'] = async (receive, { intervalMs, distanceM }) => {
  const options = { ...PRECISE, timeInterval: intervalMs, distanceInterval: distanceM };
  const subscription = await Location.watchPositionAsync(options, (location) => receive(toPlace(location)));
  return () => subscription.remove();
};
