import { noop } from '@/lib/values';
import type { PositionSource } from '.';

/** Expo's own way loses every position here: it mixes the browser's numbers of its watches up with its own. */
export const watchDevice: PositionSource['watch'] = async (receive) => {
  const { geolocation } = navigator;
  const id = geolocation.watchPosition(
    ({ coords: { latitude, longitude, altitude, accuracy, heading, speed }, timestamp }) =>
      receive({ latitude, longitude, altitude, accuracy, heading, speed, timestamp }),
    noop, // there may be a signal later
    { enableHighAccuracy: true },
  );
  return () => geolocation.clearWatch(id);
};
