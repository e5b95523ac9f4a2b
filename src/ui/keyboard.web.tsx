import { type PropsWithChildren, useLayoutEffect, useSyncExternalStore } from 'react';
import { View } from 'react-native';

export const KeyboardProvider = ({ children }: PropsWithChildren) => children;

/** Less than this is the browser's own bars coming and going, not a keyboard. */
const LOWEST_KEYBOARD = 120;

function subscribe(onChange: () => void) {
  window.visualViewport?.addEventListener('resize', onChange);
  return () => window.visualViewport?.removeEventListener('resize', onChange);
}

/**
 * A phone's browser lays its keyboard over the page: only the visual viewport tells of it, and its width tells how far
 * somebody has zoomed in. Its `scale` is not 1 either with larger texts on an iPhone, nor with the page for computers. The
 * page's own size stays as it is while two fingers zoom; that of the window shrinks on an iPhone.
 */
function getKeyboardHeight() {
  const { visualViewport } = window;
  if (!visualViewport) return 0;
  const { clientWidth, clientHeight } = document.documentElement;
  const height = Math.round(clientHeight - (visualViewport.height * clientWidth) / visualViewport.width);
  return height > LOWEST_KEYBOARD ? height : 0;
}

const useKeyboardHeight = () => useSyncExternalStore(subscribe, getKeyboardHeight, () => 0);

export const useKeyboardShown = (): boolean => useKeyboardHeight() > 0;

/** Tells whether somebody was typing. What is opened or pressed takes the focus by itself, and the keyboard goes with it. */
export const dismissKeyboard = (): boolean => getKeyboardHeight() > 0;

/** Fills its parent, and ends at the top of the keyboard while that is shown. */
export function KeyboardFreeArea({ children }: PropsWithChildren) {
  const paddingBottom = useKeyboardHeight();
  // The browser has brought the input into sight already, and then the area gets lower.
  useLayoutEffect(() => {
    if (paddingBottom > 0) document.activeElement?.scrollIntoView({ block: 'nearest' });
  }, [paddingBottom]);
  return <View style={{ flex: 1, paddingBottom }}>{children}</View>;
}
