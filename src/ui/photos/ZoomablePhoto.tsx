import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { fitInto, keepInFrame, UNZOOMED, type Zoom, zoomAround } from './zoom';

type ZoomablePhotoProps = {
  url: string;
  width: number;
  height: number;
  /** Turned away, it takes its own size again. */
  isInView: boolean;
  /** While a photo is enlarged, a finger moves it and not the pages. */
  onZoomChange: (isZoomed: boolean) => void;
  onPullDown: () => void;
};

const CLOSING_PULL = 80;
const CLOSING_VELOCITY = 800;
const TAP_ZOOM = 2.5;

/** Pinch or tap twice to look closer; pull an unzoomed photo down to put it away. */
export function ZoomablePhoto({ url, width, height, isInView, onZoomChange, onPullDown }: ZoomablePhotoProps) {
  const [aspectRatio, setAspectRatio] = useState(width / height);
  const [isZoomed, setZoomed] = useState(false);
  const frame = { width, height };
  const photo = fitInto(frame, aspectRatio);
  const zoom = useSharedValue(UNZOOMED);
  const before = useSharedValue(UNZOOMED);

  const changeZoomed = (value: boolean) => {
    setZoomed(value);
    onZoomChange(value);
  };
  if (!isInView && isZoomed) setZoomed(false);
  useEffect(() => {
    if (!isInView) zoom.set(UNZOOMED);
  }, [isInView, zoom]);
  const settle = (wanted: Zoom) => {
    'worklet';
    const target = keepInFrame(wanted, photo, frame);
    zoom.set(withTiming(target));
    scheduleOnRN(changeZoomed, target.scale > 1);
  };
  const remember = () => {
    'worklet';
    before.set(zoom.get());
  };

  const pinch = Gesture.Pinch()
    .onStart(() => {
      remember();
      scheduleOnRN(changeZoomed, true);
    })
    .onUpdate((event) => zoom.set(zoomAround(before.get(), event.scale, { x: event.focalX, y: event.focalY }, frame)))
    .onEnd(() => settle(zoom.get()));
  const move = Gesture.Pan()
    .enabled(isZoomed)
    .onStart(remember)
    .onUpdate(({ translationX, translationY }) => {
      const { x, y, scale } = before.get();
      zoom.set(keepInFrame({ x: x + translationX, y: y + translationY, scale }, photo, frame));
    });
  const pull = Gesture.Pan()
    .enabled(!isZoomed)
    .activeOffsetY(12)
    .failOffsetX([-12, 12])
    .onUpdate(({ translationY }) => zoom.set({ x: 0, y: Math.max(0, translationY), scale: 1 }))
    .onEnd(({ translationY, velocityY }) => {
      if (translationY > CLOSING_PULL || velocityY > CLOSING_VELOCITY) scheduleOnRN(onPullDown);
      else zoom.set(withTiming(UNZOOMED));
    });
  const tapTwice = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd((point) => settle(zoom.get().scale > 1 ? UNZOOMED : zoomAround(UNZOOMED, TAP_ZOOM, point, frame)));

  const place = useAnimatedStyle(() => {
    const { x, y, scale } = zoom.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });
  return (
    <GestureDetector
      gesture={Gesture.Simultaneous(tapTwice, pinch, move, pull)}
      touchAction="pan-x" // the browser keeps turning the pages
    >
      <View style={[styles.frame, frame]}>
        <Animated.View style={[photo, place]}>
          <Image
            source={url}
            accessibilityLabel=""
            contentFit="contain"
            onLoad={({ source }) => source.height > 0 && setAspectRatio(source.width / source.height)}
            pointerEvents="none"
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
