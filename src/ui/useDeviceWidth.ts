import { useWindowDimensions } from 'react-native';

/** How wide the window is in portrait, however the device is held. */
export function useDeviceWidth() {
  const { width, height } = useWindowDimensions();
  return Math.min(width, height);
}

const TABLET_WIDTH = 720;

/** A screen that hangs in the cab, or stands on a desk: what is read there from an arm's length has room to be large. */
export const useIsTablet = () => useDeviceWidth() >= TABLET_WIDTH;
