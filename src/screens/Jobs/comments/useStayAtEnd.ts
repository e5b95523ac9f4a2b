import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** A list counts as read to its end up to here: its padding lies below its last row. */
const NEAR_END = 32;

/**
 * For a list whose newest row is the last one: it opens there, and whoever reads that row goes on seeing it when the
 * keyboard opens, and what is answered. The list has to draw all its rows at once, or its end isn't known.
 */
export function useStayAtEnd() {
  const ref = useRef<FlatList>(null);
  const isAtEnd = useRef(true);
  const stayAtEnd = () => {
    if (isAtEnd.current) ref.current?.scrollToEnd({ animated: false });
  };
  return {
    ref,
    onContentSizeChange: stayAtEnd,
    onLayout: stayAtEnd,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
      isAtEnd.current = contentOffset.y + layoutMeasurement.height > contentSize.height - NEAR_END;
    },
  };
}
