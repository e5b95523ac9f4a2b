import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

type SwipeableWrapperProps = {
  containerWidth: number;
  containerStyles?: StyleProp<ViewStyle>;
  onSwipeLeft: () => void;
  children: ReactNode;
};

/** How much of its width something is pulled to the left before it goes */
const GOES_AT = 0.4;

/** Can be pulled out of the window to the left. Pulled less far, it comes back. */
export function SwipeableWrapper({ containerWidth, containerStyles, onSwipeLeft, children }: SwipeableWrapperProps) {
  const offset = useSharedValue(0);
  const pull = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-12, 12]) // up and down the list scrolls
    .onUpdate(({ translationX }) => {
      if (translationX < 0) offset.set(translationX);
    })
    .onFinalize(() => {
      if (offset.get() >= -GOES_AT * containerWidth) return offset.set(withSpring(0));
      offset.set(
        withTiming(-containerWidth, undefined, (isAtEnd) => {
          if (isAtEnd) scheduleOnRN(onSwipeLeft);
        }),
      );
    });
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return (
    <GestureDetector gesture={pull} touchAction="pan-y">
      <Animated.View style={[containerStyles, place]}>{children}</Animated.View>
    </GestureDetector>
  );
}
