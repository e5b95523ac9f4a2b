import { useWindowDimensions } from 'react-native';

/**
 * Texts are so large for this window that what stands side by side needs a line of its own: on small phones, and wherever
 * somebody has doubled the size of his texts. A browser makes the window smaller then, a phone the texts larger.
 */
export function useIsCramped(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < 300;
}

/** A long word may need more than a line: also on the smallest phones with texts of the usual size. */
export function useIsNarrow(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < 360;
}

/** A phone that is held sideways, or has its keyboard open */
export const useIsLow = (): boolean => useWindowDimensions().height < 480;
