import { createContext, type ReactNode, use, useState } from 'react';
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

const PulledContext = createContext(false);
/** For the buttons inside: a mouse that lets go of what it has pulled has not pressed it. */
export const useIsPulled = () => use(PulledContext);

/** Can be pulled out of the window to the left. Pulled less far, it comes back. */
export function SwipeableWrapper({ containerWidth, containerStyles, onSwipeLeft, children }: SwipeableWrapperProps) {
  const offset = useSharedValue(0);
  const [isPulled, setPulled] = useState(false);
  const pull = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-12, 12]) // up and down the list scrolls
    .onStart(() => scheduleOnRN(setPulled, true))
    .onUpdate(({ translationX }) => {
      if (translationX < 0) offset.set(translationX);
    })
    .onFinalize(() => {
      const isGoing = offset.get() < -GOES_AT * containerWidth;
      const end = (isAtEnd?: boolean) => {
        'worklet';
        scheduleOnRN(setPulled, false);
        if (isGoing && isAtEnd) scheduleOnRN(onSwipeLeft);
      };
      offset.set(isGoing ? withTiming(-containerWidth, undefined, end) : withSpring(0, undefined, end));
    });
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return (
    <GestureDetector gesture={pull} touchAction="pan-y">
      <Animated.View style={[containerStyles, place]}>
        <PulledContext value={isPulled}>{children}</PulledContext>
      </Animated.View>
    </GestureDetector>
  );
}
