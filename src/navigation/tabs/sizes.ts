import { Platform, useWindowDimensions } from 'react-native';
import { ACTION_BUTTON_SYMBOL_MAP, getTextWidth } from '@/ui/textWidths';
import { useIsTablet } from '@/ui/useDeviceWidth';

const DEFAULT_TAB_BAR_HEIGHT = 56;
const COMPACT_TAB_BAR_HEIGHT = 32;
/** The place of the create button in the bar */
export const FAB_TAB_WIDTH = 100;
const MORE_TAB_MENU_MIN_MARGIN = 8;

const isIPhone = Platform.OS === 'ios' && !Platform.isPad;

/** An iPhone on its side has little height to spare. */
function useIsCompactTabBar(): boolean {
  const { width, height } = useWindowDimensions();
  return isIPhone && (width >= 768 || width > height);
}

/** Without the safe area below it */
export const useTabBarHeight = (): number => (useIsCompactTabBar() ? COMPACT_TAB_BAR_HEIGHT : DEFAULT_TAB_BAR_HEIGHT);

export function useHasLabelsBesideIcons(): boolean {
  const isTablet = useIsTablet();
  return useIsCompactTabBar() || isTablet;
}

/** Centred over the "More" tab where the window has room for that, else at its edge. */
export function getMoreMenuRight(menuWidth: number, windowWidth: number): number {
  const tabWidth = (windowWidth - FAB_TAB_WIDTH) / 4;
  return menuWidth - MORE_TAB_MENU_MIN_MARGIN > tabWidth ? MORE_TAB_MENU_MIN_MARGIN : (tabWidth - menuWidth) / 2;
}

const LABEL_SIZE = 13;
/** Of its place in the bar: neighbours don't touch each other. */
export const LABEL_SHARE = 0.96;
/** In the bold letters that tabs have, too; they were measured at 14. */
const getLabelWidth = (label: string) => getTextWidth(label.normalize('NFD'), ACTION_BUTTON_SYMBOL_MAP) / 14;

/** Where one name is too long, all get smaller: alone it would look less important than its neighbours. */
export const getLabelSize = (labels: readonly string[], room: number): number =>
  Math.min(LABEL_SIZE, ...labels.map((label) => Math.floor((LABEL_SHARE * room) / getLabelWidth(label))));
