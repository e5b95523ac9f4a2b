import { useWindowDimensions } from 'react-native';

/** How wide the window is in portrait, however the device is held. */
export function useDeviceWidth() {
  const { width, height } = useWindowDimensions();
  return Math.min(width, height);
}
