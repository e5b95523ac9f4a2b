import { Children, type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type PagerProps = {
  children: ReactNode[];
  page: number;
  /** Hears of the page on which the user settled. */
  onPageChange: (page: number) => void;
  style?: StyleProp<ViewStyle>;
};

const REST_DELAY = 100;

/** Pages side by side, one shown at a time. */
export function Pager({ children, page, onPageChange, style }: PagerProps) {
  const strip = useRef<ScrollView>(null);
  const width = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const settledPage = useRef(page);

  const moveTo = (index: number, animated: boolean) => {
    settledPage.current = index;
    strip.current?.scrollTo({ x: index * width.current, animated });
  };

  useEffect(() => {
    if (page !== settledPage.current) moveTo(page, true);
  }, [page]);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onScroll = (offset: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (!width.current) return;
      const settled = Math.round(offset / width.current);
      if (settled === settledPage.current) return;
      settledPage.current = settled;
      onPageChange(settled);
    }, REST_DELAY);
  };

  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
        moveTo(settledPage.current, false); // a turned tablet stays on its page
      }}
      style={[styles.pager, style]}
      contentContainerStyle={{ width: `${100 * children.length}%` }}
    >
      {Children.map(children, (child) => (
        <View style={styles.page}>{child}</View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pager: { flexGrow: 0, scrollSnapType: 'x mandatory' } as ViewStyle,
  page: { flex: 1, scrollSnapAlign: 'start' } as ViewStyle,
});
