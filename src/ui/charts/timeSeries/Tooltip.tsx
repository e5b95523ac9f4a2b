import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { AppText } from '../../AppText';
import { COLOR_WHITE, elevation } from '../../theme';
import { useChartGeometry } from '../geometry';
import { createXScale, dayAt, type Extremes, getChartExtremes, type Point } from '../scales';
import { findShownPoint, type ShownPoint } from './shownPoint';

type TooltipProps = {
  data: Point[];
  extremes?: Extremes;
  /** Shows date and value beside the cursor. */
  visible: boolean;
};

/**
 * A cursor that a finger drags across the plot. It moves apart from the chart, which is not drawn again; up and down
 * the page scrolls as elsewhere.
 */
export function Tooltip({ data, extremes = getChartExtremes(data), visible }: TooltipProps) {
  const { t, format } = useIntl();
  const { width, height, margin } = useChartGeometry();
  const [shown, setShown] = useState<ShownPoint | null>(null);
  const cursor = useSharedValue(0);
  const isCursorShown = useSharedValue(false);
  const boxWidth = useSharedValue(0);

  const cursorStyle = useAnimatedStyle(() => ({
    opacity: isCursorShown.get() ? 1 : 0,
    transform: [{ translateX: cursor.get() }],
  }));
  const boxStyle = useAnimatedStyle(() => ({
    opacity: isCursorShown.get() ? 1 : 0,
    transform: [{ translateX: cursor.get() - boxWidth.get() / 2 }],
  }));

  if (!extremes) return null;

  const showPointAt = (position: number) => {
    if (!visible) return;
    const day = data.length === 1 ? data[0].x : dayAt(createXScale(extremes.xMin, extremes.xMax, width), position);
    setShown((held) => (held?.x === day ? held : findShownPoint(data, day, extremes)));
  };
  const hidePoint = () => setShown(null);

  const drag = Gesture.Pan()
    .activeOffsetX([-2, 2])
    .failOffsetY([-12, 12])
    .onUpdate(({ x }) => {
      const position = Math.min(Math.max(x, 0), width);
      cursor.set(position);
      isCursorShown.set(true);
      scheduleOnRN(showPointAt, position);
    })
    .onFinalize(() => {
      isCursorShown.set(false);
      scheduleOnRN(hidePoint);
    });

  return (
    <GestureDetector gesture={drag} touchAction="pan-y">
      <View style={[styles.layer, { left: margin.left, top: margin.top, width, height }]}>
        <Animated.View style={[styles.cursor, { height }, cursorStyle]} />
        {visible && (
          <Animated.View
            onLayout={({ nativeEvent }) => boxWidth.set(nativeEvent.layout.width)}
            style={[styles.box, shown?.isNearTop ? styles.bottom : styles.top, boxStyle]}
          >
            {shown && (
              <>
                <AppText weight="bold" style={styles.text}>
                  {shown.y ?? t('labels.notApplicable')}
                </AppText>
                <AppText style={styles.text}>{format(dayFromApiFormat(shown.x), 'd MMMM')}</AppText>
              </>
            )}
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute' },
  cursor: { position: 'absolute', left: 0, width: 1, backgroundColor: '#627eea', pointerEvents: 'none' },
  box: {
    position: 'absolute',
    left: 0,
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: COLOR_WHITE,
    pointerEvents: 'none',
    ...elevation(6),
  },
  top: { top: 0 },
  bottom: { bottom: 0 },
  text: { fontSize: 10 },
});
