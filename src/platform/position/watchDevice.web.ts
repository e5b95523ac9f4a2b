import type { Place, PositionSource } from './types';
import { onPermissionChange } from '../permissions/onPermissionChange';

const receivers = new Set<(place: Place) => void>();
let watch: number | undefined;
let latest: Place | undefined;

function beginWatch() {
  watch ??= navigator.geolocation.watchPosition(
    ({ coords: { latitude, longitude, altitude, accuracy, heading, speed }, timestamp }) => {
      latest = { latitude, longitude, altitude, accuracy, heading, speed, timestamp };
      for (const tell of receivers) tell(latest);
    },
    ({ code, PERMISSION_DENIED }) => {
      if (code !== PERMISSION_DENIED) return; // after other errors it goes on
      watch = latest = undefined; // the browser has ended it
      waitForPermission();
    },
    { enableHighAccuracy: true },
  );
}

/** Who was refused a position has it as soon as the user changes his mind. */
function waitForPermission() {
  const stopWaiting = onPermissionChange(() => {
    stopWaiting();
    if (receivers.size > 0) beginWatch();
  });
}

/**
 * One watch for all who ask. Browsers tell of a device that lies still just once: whoever asks later would wait until it
 * moves. Expo's own way loses every position here: it mixes the browser's numbers of its watches up with its own.
 */
export const watchDevice: PositionSource['watch'] = async (receive) => {
  const own = (place: Place) => receive(place); // the same function may ask twice
  receivers.add(own);
  if (latest) own(latest);
  beginWatch();
  return () => {
    receivers.delete(own);
    if (receivers.size > 0 || watch === undefined) return;
    navigator.geolocation.clearWatch(watch);
    watch = latest = undefined;
  };
};
