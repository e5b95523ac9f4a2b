import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BOTTOM_SHEET_PERCENT, SheetStop, TITLE_HEIGHT, useSheetStop } from './position';

/** What the tabs show is as high as the full sheet: its end lies this far below the window. */
export function useHiddenHeight(): number {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return bottom + (useSheetStop() === SheetStop.Full ? top + TITLE_HEIGHT : height * (1 - BOTTOM_SHEET_PERCENT));
}
