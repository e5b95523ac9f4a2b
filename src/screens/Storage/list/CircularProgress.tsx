import { useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, G, LinearGradient, Mask, Path, Rect, Stop } from 'react-native-svg';
import { AppText, BAR_TEXT } from '@/ui/AppText';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_8 } from '@/ui/theme';

const CIRCULAR_PROGRESS_SIZE = 36;
/** Three units of the drawing to a point */
const VIEW_SIZE = 108;
const CENTER = VIEW_SIZE / 2;
const RADIUS = 51;

const degreesToRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** The arc of a percentage, clockwise from twelve o'clock. A full circle would begin and end in one point, and be none. */
function getArcPath(percentage: number): string {
  const degrees = 3.6 * Math.min(99.9, Math.max(0, percentage));
  const angle = degreesToRadians(270 + degrees);
  const end = degrees ? [CENTER + RADIUS * Math.cos(angle), CENTER + RADIUS * Math.sin(angle)] : [CENTER, 3];
  return `M ${CENTER} 3 A ${RADIUS} ${RADIUS} 0 ${degrees >= 180 ? 1 : 0} 1 ${end.join(' ')}`;
}

type CircularProgressProps = { value: number; style?: StyleProp<ViewStyle> };

/** How much is left, as a round gauge */
export const CircularProgress = ({ value, style }: CircularProgressProps) => (
  <View style={[styles.gauge, style]}>
    <CircularBackground value={value} />
    <CenterView style={StyleSheet.absoluteFill}>
      <AppText weight="bold" {...BAR_TEXT} style={styles.value}>
        {`${value}%`}
      </AppText>
    </CenterView>
  </View>
);

function CircularBackground({ value }: { value: number }) {
  const id = useId().replace(/\W/g, ''); // in a browser the gauges of a list share their names
  const half = { y: 0, width: CENTER, height: VIEW_SIZE };
  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${VIEW_SIZE} ${VIEW_SIZE}`}>
      <LinearGradient id={`${id}left`} x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="darkgreen" />
        <Stop offset="1" stopColor="green" />
      </LinearGradient>
      <LinearGradient id={`${id}right`} x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="lightgreen" />
        <Stop offset="1" stopColor="green" />
      </LinearGradient>
      <Circle cx={CENTER} cy={CENTER} r={RADIUS} fill="none" stroke={COLOR_BLACK_8} strokeWidth={6} />
      <Mask id={`${id}arc`} maskUnits="userSpaceOnUse" x="0" y="0" width={VIEW_SIZE} height={VIEW_SIZE}>
        <Path d={getArcPath(value)} fill="none" stroke="white" strokeWidth={6} />
      </Mask>
      <G mask={`url(#${id}arc)`}>
        <Rect {...half} x={0} fill={`url(#${id}left)`} />
        <Rect {...half} x={CENTER} fill={`url(#${id}right)`} />
      </G>
    </Svg>
  );
}

const styles = StyleSheet.create({
  gauge: { width: CIRCULAR_PROGRESS_SIZE, height: CIRCULAR_PROGRESS_SIZE },
  value: { fontSize: 10 },
});
