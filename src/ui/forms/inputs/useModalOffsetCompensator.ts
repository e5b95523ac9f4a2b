import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MODAL_NEEDS_SAFE_AREA_TOP } from '../../headers/constants';

/** The room that the end of a form needs where modal screens are sheets that start below the status bar. */
export function useModalOffsetCompensator(isModal = false) {
  const { top } = useSafeAreaInsets();
  return isModal && !MODAL_NEEDS_SAFE_AREA_TOP ? { paddingBottom: top + 20 } : undefined;
}
