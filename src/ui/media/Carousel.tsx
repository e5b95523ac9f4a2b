import { Image, type ImageSource } from 'expo-image';
import { type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { COLOR_NEUTRAL_80, COLOR_NEUTRAL_90 } from '../theme';
import { hitSlop } from '../touch/hitSlop';
import { Touchable } from '../touch/Touchable';
import { useDeviceWidth } from '../useDeviceWidth';

/** Up to the page, which takes its own presses. */
const DOT_HIT_SLOP = hitSlop(8, 4, 24);
const DOT_COLORS = [COLOR_NEUTRAL_80, COLOR_NEUTRAL_90] as const;

type CarouselProps<Item> = {
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement;
  keyExtractor?: (item: Item, index: number) => string;
  width: number;
  /** How much narrower than the carousel each page is: so much of its neighbours shows. */
  peek?: number;
  /** The page to open on, and to turn to when it changes. Without it the user alone turns the pages. */
  index?: number;
  scrollEnabled?: boolean;
  onIndexChange?: (index: number) => void;
  dotsStyle?: StyleProp<ViewStyle>;
  /** Of the page in view, and of the others */
  dotColors?: readonly [string, string];
};

/** Pages to swipe, with a dot for each under them. A mouse, which cannot swipe, presses the dots. */
export function Carousel<Item>({
  items,
  renderItem,
  keyExtractor = (_, index) => String(index),
  width,
  peek = 0,
  index: askedPage,
  scrollEnabled = true,
  onIndexChange,
  dotsStyle,
  dotColors = DOT_COLORS,
}: CarouselProps<Item>) {
  const pageWidth = width - peek;
  const scroller = useRef<ScrollView>(null);
  const progress = useSharedValue(askedPage ?? 0); // the page in view, a fraction while it moves
  const showPage = (index: number, animated: boolean) => scroller.current?.scrollTo({ x: index * pageWidth, animated });
  const [start] = useState({ x: (askedPage ?? 0) * pageWidth, y: 0 });
  // The browser knows no `contentOffset`, and a phone may be turned.
  useLayoutEffect(() => showPage(Math.round(progress.get()), false), [pageWidth]);
  useEffect(() => {
    if (askedPage !== undefined && askedPage !== Math.round(progress.get())) showPage(askedPage, true);
  }, [askedPage]);
  const onScroll = useAnimatedScrollHandler((event) => progress.set(event.contentOffset.x / pageWidth));
  useAnimatedReaction(
    () => Math.round(progress.get()),
    (index, previous) => {
      if (onIndexChange && previous !== null && index !== previous) scheduleOnRN(onIndexChange, index);
    },
  );
  return (
    <View style={styles.carousel}>
      <Animated.ScrollView
        ref={scroller}
        horizontal
        scrollEnabled={scrollEnabled}
        showsHorizontalScrollIndicator={false}
        tabIndex={0} // the arrows of a keyboard turn the pages
        contentOffset={start}
        snapToInterval={pageWidth}
        disableIntervalMomentum
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={[{ width }, snapping]}
        contentContainerStyle={{ paddingHorizontal: peek / 2 }}
      >
        {items.map((item, index) => (
          <View key={keyExtractor(item, index)} style={[{ width: pageWidth }, snapped]}>
            {renderItem(item, index)}
          </View>
        ))}
      </Animated.ScrollView>
      {items.length > 1 && (
        <View style={[styles.dots, dotsStyle]}>
          {items.map((item, index) => (
            <Touchable
              key={keyExtractor(item, index)}
              accessibilityLabel={`${index + 1}/${items.length}`}
              hitSlop={DOT_HIT_SLOP}
              onPress={() => showPage(index, true)}
            >
              <Dot index={index} progress={progress} colors={dotColors} />
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
}

type DotProps = { index: number; progress: SharedValue<number>; colors: readonly [string, string] };

/** The dot of the page in view is wide. */
function Dot({ index, progress, colors }: DotProps) {
  const look = useAnimatedStyle(() => {
    const distance = Math.min(1, Math.abs(progress.get() - index));
    return {
      width: interpolate(distance, [0, 1], [16, 8]),
      backgroundColor: interpolateColor(distance, [0, 1], colors),
    };
  });
  return <Animated.View style={[styles.dot, look]} />;
}

const WIDEST_SLIDE = 480;

/** Square pictures that ship with the app. */
export function ImageCarouselWithParallax({ items }: { items: { image: ImageSource | number }[] }) {
  const size = Math.min(useDeviceWidth(), WIDEST_SLIDE);
  const side = size - 48;
  return (
    <Carousel
      items={items}
      width={size}
      peek={35}
      renderItem={({ image }) => (
        <Image
          source={image}
          accessibilityLabel=""
          contentFit="fill"
          style={[styles.picture, { width: side, height: side }]}
        />
      )}
    />
  );
}

// Phones snap by the interval, browsers by these.
const snapping = { scrollSnapType: 'x mandatory' } as ViewStyle;
const snapped = { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as ViewStyle;

const styles = StyleSheet.create({
  carousel: { alignItems: 'center', gap: 8 },
  dots: { flexDirection: 'row', gap: 8 },
  dot: { height: 8, borderRadius: 4 },
  picture: { alignSelf: 'center', borderRadius: 8, overflow: 'hidden' },
});
