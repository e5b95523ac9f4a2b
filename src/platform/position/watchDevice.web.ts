import type { Place, PositionSource } from '.';

const receivers = new Set<(place: Place) => void>();
let watch: number | undefined;
let latest: Place | undefined;

/**
 * One watch for all who ask. Browsers tell of a device that lies still just once: whoever asks later would wait until it
 * moves. Expo's own way loses every position here: it mixes the browser's numbers of its watches up with its own.
 */
export const watchDevice: PositionSource['watch'] = async (receive) => {
  const { geolocation } = navigator;
  const own = (place: Place) => receive(place); // the same function may ask twice
  receivers.add(own);
  if (latest) own(latest);
  watch ??= geolocation.watchPosition(
    ({ coords: { latitude, longitude, altitude, accuracy, heading, speed }, timestamp }) => {
      latest = { latitude, longitude, altitude, accuracy, heading, speed, timestamp };
      for (const tell of receivers) tell(latest);
    },
    ({ code, PERMISSION_DENIED }) => {
      // The browser has ended this watch: whoever asks next may be allowed to. After other errors it goes on.
      if (code === PERMISSION_DENIED) watch = latest = undefined;
    },
    { enableHighAccuracy: true },
  );
  return () => {
    receivers.delete(own);
    if (receivers.size > 0 || watch === undefined) return;
    geolocation.clearWatch(watch);
    watch = latest = undefined;
  };
};
