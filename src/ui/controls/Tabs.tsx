import { type ComponentProps, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../AppText';
import { ChevronLeftIcon, ChevronRightIcon } from '../icons';
import { NotificationBadge } from '../feedback/NotificationBadge';
import { COLOR_BLACK_60, COLOR_BLACK_8, COLOR_BORDER_LIGHT, COLOR_MAIN, COLOR_WHITE } from '../theme';
import { Touchable } from '../touch/Touchable';
import { ARROW_WIDTH, getArrows, getOffsetToShowTab, type TabFrame } from './tabScrolling';

type TabsProps = ComponentProps<typeof View> & {
  items: string[];
  /** Which item is drawn as active. The bar itself never changes it. */
  activeTab?: number;
  onTabPress: (index: number) => void;
  /** Every tab takes an equal share of the bar. */
  fullWidth?: boolean;
  tabsWithBadge?: number[];
  fontSize?: number;
  disabled?: boolean;
};

/** Tabs in a row, which scrolls and shows arrows where more of them are hidden. */
export function Tabs({
  items,
  activeTab = 0,
  onTabPress,
  fullWidth,
  tabsWithBadge,
  fontSize,
  disabled,
  style,
  ...rest
}: TabsProps) {
  const scroller = useRef<ScrollView>(null);
  const frames = useRef<TabFrame[]>([]);
  const [barWidth, setBarWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const [offset, setOffset] = useState(0);
  const scrolling = { barWidth, contentWidth, offset };
  const arrows = getArrows(scrolling);

  const scrollTo = (x: number) => scroller.current?.scrollTo({ x, animated: true });
  const pressTab = (index: number) => {
    const x = getOffsetToShowTab(frames.current[index], scrolling);
    if (x !== undefined) scrollTo(x);
    onTabPress(index);
  };
  return (
    <View
      accessibilityRole="tablist"
      {...rest}
      style={[styles.bar, style]}
      onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
    >
      <ScrollView
        ref={scroller}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEnabled={contentWidth > barWidth}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.x)}
        onContentSizeChange={setContentWidth}
        contentContainerStyle={fullWidth ? styles.fullContent : styles.content}
      >
        <View style={styles.line} />
        {items.map((item, index) => (
          <Touchable
            key={index}
            accessibilityRole="tab"
            aria-selected={index === activeTab}
            testID={`tab${index}`}
            underlayColor={COLOR_BLACK_8}
            disabled={disabled}
            onPress={() => pressTab(index)}
            onLayout={({ nativeEvent }) => {
              frames.current[index] = nativeEvent.layout;
            }}
            style={[styles.tab, fullWidth && styles.equalTab]}
          >
            <AppText
              weight="bold"
              numberOfLines={1}
              style={[styles.label, !!fontSize && { fontSize }, index === activeTab && styles.activeLabel]}
            >
              {item}
            </AppText>
            {tabsWithBadge?.includes(index) && <NotificationBadge style={styles.badge} />}
            {index === activeTab && <View style={styles.underline} />}
          </Touchable>
        ))}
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

const HEIGHT = 48;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: HEIGHT, backgroundColor: COLOR_WHITE },
  content: { minWidth: '100%' },
  fullContent: { width: '100%' },
  line: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 1, backgroundColor: COLOR_BORDER_LIGHT },
  tab: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: HEIGHT, paddingHorizontal: 16 },
  equalTab: { flex: 1, paddingHorizontal: 0 },
  label: { textTransform: 'uppercase', color: COLOR_BLACK_60 },
  activeLabel: { color: COLOR_MAIN },
  badge: { width: 6, height: 6, marginLeft: 4, marginBottom: 12 },
  underline: {
    position: 'absolute',
    right: 0,
    bottom: 1,
    left: 0,
    height: 3,
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    backgroundColor: COLOR_MAIN,
  },
  arrow: {
    position: 'absolute',
    top: 0,
    width: ARROW_WIDTH,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BORDER_LIGHT,
    backgroundColor: COLOR_WHITE,
  },
});
