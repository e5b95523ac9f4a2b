import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '../../AppText';
import { COLOR_WHITE } from '../../theme';
import { useChartGeometry } from '../geometry';
import { type BarPoint, type BarScales, findTouchedGroup, getBarGroups } from './barChart';

type GroupedBarChartTooltipProps = { scale: BarScales; data: BarPoint[]; colors: string[] };

const POINTER_SIZE = 10;
/** From the highest bar to the box. */
const GAP = 14;

/** Shows the values of the group under the finger. The page can still be scrolled from here. */
export function GroupedBarChartTooltip({ scale, data, colors }: GroupedBarChartTooltipProps) {
  const { width, height, margin } = useChartGeometry();
  const [selected, setSelected] = useState<string | null>(null);
  const [box, setBox] = useState({ width: 0, height: 0 });
  const origin = useRef({ x: 0, y: 0 });
  const groups = getBarGroups(data, scale);
  const group = groups.find(({ label }) => label === selected);

  const follow = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const touch = { x: pageX - origin.current.x, y: pageY - origin.current.y };
    setSelected(findTouchedGroup(groups, scale, touch)?.label ?? null);
  };
  const clear = () => setSelected(null);

  return (
    <View
      style={[styles.layer, { left: margin.left, top: margin.top, width, height }]}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderGrant={(event) => {
        const { pageX, pageY, locationX, locationY } = event.nativeEvent;
        origin.current = { x: pageX - locationX, y: pageY - locationY };
        follow(event);
      }}
      onResponderMove={follow}
      onResponderRelease={clear}
      onResponderTerminate={clear}
    >
      {group && (
        <View
          onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}
          style={[
            styles.box,
            { left: group.center - box.width / 2, top: scale.y(group.topValue) - box.height - GAP },
            // Its size decides its place.
            box.width === 0 && styles.unmeasured,
          ]}
        >
          <AppText style={[styles.text, styles.title]}>{group.label}</AppText>
          {group.points.map(({ z, y }, k) => (
            <View key={z} style={styles.row}>
              <View style={[styles.color, { backgroundColor: colors[k] }]} />
              <AppText style={styles.text}>{separateNumber(y, 3)}</AppText>
            </View>
          ))}
          <View style={styles.pointer} />
        </View>
      )}
    </View>
  );
}

const BACKGROUND = '#212121';

const styles = StyleSheet.create({
  layer: { position: 'absolute' },
  box: {
    position: 'absolute',
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 4,
    backgroundColor: BACKGROUND,
    pointerEvents: 'none',
  },
  unmeasured: { opacity: 0 },
  text: { fontSize: 12, lineHeight: 16, color: COLOR_WHITE },
  title: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  color: { width: 12, height: 3, marginRight: 6, borderRadius: 1.5 },
  pointer: {
    position: 'absolute',
    bottom: -POINTER_SIZE / 2,
    left: '50%',
    width: POINTER_SIZE,
    height: POINTER_SIZE,
    marginLeft: -POINTER_SIZE / 2,
    backgroundColor: BACKGROUND,
    transform: [{ rotate: '45deg' }],
  },
});
