import type { View } from 'react-native';

type Scrollable = { getScrollResponder?: () => unknown; getInnerViewRef?: () => View | null };

/** What moves inside a scrolling container: a place measured in it stays the same while the user scrolls. */
export function getScrolledContent(container: unknown): View | null {
  const scrollView = ((container as Scrollable | null)?.getScrollResponder?.() ?? container) as Scrollable | null;
  return scrollView?.getInnerViewRef?.() ?? null;
}
