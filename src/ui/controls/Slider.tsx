import { type KeyboardEvent, type MouseEvent, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { device } from '@/platform/device';
import { COLOR_NEUTRAL_80, COLOR_PRIMARY_50, COLOR_WHITE, elevation } from '../theme';

type SliderProps = {
  /** A whole number from 0 to `max` */
  value: number;
  max: number;
  /** Called once the finger lets go. */
  onChange: (value: number) => void;
  /** Values that are marked on the track */
  ticks: readonly number[];
  /** How far a key, or the swipe of a screen reader, moves it */
  step?: number;
  /** What stands under the thumb, and follows it */
  renderLabel: (value: number) => ReactNode;
  accessibilityLabel: string;
  /** The value in words */
  describe: (value: number) => string;
};

const isBrowser = device.system === 'web';

const clamp = (value: number, max: number) => Math.min(Math.max(value, 0), max);

const KEYS: Record<string, number> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** No shared value: a phone writes those on another thread, and a busy one would lose the tap. */
const press = { isOn: false };
/** On a phone it is not asked about a touch that only stops the scrolling, nor about a blind one. A tap comes all the same. */
const notePress = () => {
  press.isOn = true;
  return false;
};
const endPress = () => {
  press.isOn = false;
};

/** A track with a thumb for a choice by feel. It looks and measures the same on all devices, so that ticks and label fit. */
export function Slider({
  value,
  max,
  onChange,
  ticks,
  step = 1,
  renderLabel,
  accessibilityLabel,
  describe,
}: SliderProps) {
  const [width, setWidth] = useState(0);
  const [labelWidth, setLabelWidth] = useState(0);
  const [dragged, setDragged] = useState<number>();
  const shown = dragged ?? value;
  const wasDragged = useSharedValue(false);

  const track = width - 2 * INSET;
  const placeOf = (one: number) => INSET + (one / max) * track;
  const valueAt = (x: number) => clamp(Math.round(((x - INSET) / track) * max), max);
  const moveBy = (steps: number) => onChange(clamp(value + steps * step, max));

  // React Native's types leave these out.
  const browserProps = {
    onKeyDown(event: KeyboardEvent) {
      const steps = KEYS[event.key];
      if (!steps) return;
      event.preventDefault(); // the page would scroll
      moveBy(steps);
    },
    // A tap that only stops the scrolling is no click. One that counts none comes from a screen reader, and has no place.
    onClick({ nativeEvent: { detail, offsetX } }: MouseEvent) {
      if (isBrowser && detail > 0 && !wasDragged.get()) onChange(valueAt(offsetX));
    },
  };
  // Up and down the page scrolls as elsewhere, also under a thumb that does not go quite straight.
  const drag = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-8, 8])
    .failOffsetY([-12, 12])
    .onBegin(() => wasDragged.set(false))
    .onStart(() => wasDragged.set(true))
    .onUpdate(({ x }) => setDragged(valueAt(x)))
    .onEnd(({ x }, isReleased) => isReleased && onChange(valueAt(x)))
    .onFinalize(() => setDragged(undefined));
  // Where all fits on the screen a phone does not scroll, and would take a swipe for a tap.
  const tap = Gesture.Tap()
    .runOnJS(true)
    .maxDistance(12)
    .onEnd(({ x }) => press.isOn && onChange(valueAt(x)))
    .onFinalize(endPress);

  return (
    <GestureDetector gesture={isBrowser ? drag : Gesture.Exclusive(drag, tap)} touchAction="pan-y">
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        accessible
        tabIndex={0}
        role="slider"
        aria-label={accessibilityLabel}
        aria-valuemin={0}
        aria-valuemax={max}
        aria-valuenow={shown}
        aria-valuetext={describe(shown)}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => moveBy(nativeEvent.actionName === 'increment' ? 1 : -1)}
        {...browserProps}
        onStartShouldSetResponder={notePress}
        style={styles.box}
      >
        {width > 0 && (
          <View style={styles.inside}>
            <View style={styles.track} />
            {ticks.map((tick) => (
              <View key={tick} style={[styles.tick, { left: placeOf(tick) - TICK / 2 }]} />
            ))}
            <View style={[styles.thumb, { left: placeOf(shown) - THUMB / 2 }]} />
            <View
              onLayout={({ nativeEvent }) => setLabelWidth(nativeEvent.layout.width)}
              style={[styles.label, { left: clamp(placeOf(shown) - labelWidth / 2, width - labelWidth) }]}
            >
              {renderLabel(shown)}
            </View>
          </View>
        )}
      </View>
    </GestureDetector>
  );
}

const BAND = 44;
const THUMB = 28;
const TICK = 8;
const INSET = THUMB / 2;

const styles = StyleSheet.create({
  box: { minHeight: BAND },
  inside: { paddingTop: BAND, pointerEvents: 'none' },
  track: {
    position: 'absolute',
    top: BAND / 2 - 2,
    left: INSET,
    right: INSET,
    height: 4,
    borderRadius: 2,
    backgroundColor: COLOR_NEUTRAL_80,
  },
  tick: {
    position: 'absolute',
    top: (BAND - TICK) / 2,
    width: TICK,
    height: TICK,
    borderRadius: TICK / 2,
    backgroundColor: COLOR_NEUTRAL_80,
  },
  thumb: {
    position: 'absolute',
    top: (BAND - THUMB) / 2,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: 3,
    borderColor: COLOR_WHITE,
    backgroundColor: COLOR_PRIMARY_50,
    ...elevation(2),
  },
  label: { alignSelf: 'flex-start' },
});
