import { type ComponentProps, type ReactNode, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ChevronLeftIcon, ChevronRightIcon } from '../icons';
import { COLOR_BLACK_60, COLOR_BORDER_LIGHT, COLOR_WHITE } from '../theme';
import { Touchable } from '../touch/Touchable';
import { ARROW_WIDTH, getArrows, type TabFrame } from './tabScrolling';

export const TAB_BAR_HEIGHT = 48;

/** How a row of tabs is scrolled, and where each of them lies. */
export function useTabStrip() {
  const scroller = useRef<ScrollView>(null);
  const frames = useRef<TabFrame[]>([]);
  const [barWidth, setBarWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const [offset, setOffset] = useState(0);
  return {
    scroller,
    scrolling: { barWidth, contentWidth, offset },
    setBarWidth,
    setContentWidth,
    setOffset,
    scrollTo: (x: number, animated = true) => scroller.current?.scrollTo({ x, animated }),
    setFrame: (index: number, frame: TabFrame) => {
      frames.current[index] = frame;
    },
    getFrame: (index: number): TabFrame | undefined => frames.current[index],
  };
}

type TabStripProps = ComponentProps<typeof View> & {
  strip: ReturnType<typeof useTabStrip>;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A row of tabs, which scrolls and shows arrows where more of them are hidden. */
export function TabStrip({ strip, contentStyle, style, children, ...rest }: TabStripProps) {
  const { scrolling, scrollTo } = strip;
  const { barWidth, contentWidth, offset } = scrolling;
  const arrows = getArrows(scrolling);
  return (
    <View
      accessibilityRole="tablist"
      {...rest}
      style={[styles.bar, style]}
      onLayout={({ nativeEvent }) => strip.setBarWidth(nativeEvent.layout.width)}
    >
      <ScrollView
        ref={strip.scroller}
        horizontal
        keyboardShouldPersistTaps="handled"
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEnabled={contentWidth > barWidth}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => strip.setOffset(nativeEvent.contentOffset.x)}
        onContentSizeChange={strip.setContentWidth}
        contentContainerStyle={contentStyle}
      >
        {children}
      </ScrollView>
      {arrows.left && (
        <Touchable
          activeOpacity={0.9}
          aria-hidden
          onPress={() => scrollTo(offset - barWidth)}
          style={[styles.arrow, { left: 0 }]}
        >
          <ChevronLeftIcon color={COLOR_BLACK_60} />
        </Touchable>
      )}
      {arrows.right && (
        <Touchable
          activeOpacity={0.9}
          aria-hidden
          onPress={() => scrollTo(offset + barWidth)}
          style={[styles.arrow, { right: 0 }]}
        >
          <ChevronRightIcon color={COLOR_BLACK_60} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: TAB_BAR_HEIGHT, backgroundColor: COLOR_WHITE },
  arrow: {
    position: 'absolute',
    top: 0,
    width: ARROW_WIDTH,
    height: TAB_BAR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BORDER_LIGHT,
    backgroundColor: COLOR_WHITE,
  },
});
