import { type ComponentProps, useEffect } from 'react';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import { Line, Text } from 'react-native-svg';
import { COLOR_BLACK_12, COLOR_BLACK_87, FONT_MAIN_REGULAR } from '../theme';

const AnimatedLine = Animated.createAnimatedComponent(Line);
const AnimatedText = Animated.createAnimatedComponent(Text);

const GLIDE = { duration: 500 };

/** Follows a position in half a second. It starts where it is first asked to be, or at `from`. */
export function useGlide(position: number, from = position) {
  const glide = useSharedValue(from);
  useEffect(() => glide.set(withTiming(position, GLIDE)), [position, glide]);
  return glide;
}

/**
 * In the browser a moving shape keeps the attributes with which it first moved. Other attributes need another shape,
 * which this key makes.
 */
export const shapeKey = (attributes: object) => JSON.stringify(attributes);

export type TickProps = Omit<ComponentProps<typeof Text>, 'y'> & {
  value?: string | number;
  y?: number;
  color?: string;
  fontSize?: number;
  tickAlign?: 'start' | 'middle' | 'end';
};

/** A label on an axis. It glides up and down when its place changes. */
export function Tick({
  value,
  y = 0,
  color = COLOR_BLACK_87,
  fontSize = 10,
  tickAlign = 'middle',
  ...rest
}: TickProps) {
  const glide = useGlide(y);
  const animatedProps = useAnimatedProps(() => ({ y: glide.get() }));
  const look = { fill: color, textAnchor: tickAlign, fontSize, fontFamily: FONT_MAIN_REGULAR, ...rest };
  return (
    <AnimatedText key={shapeKey(look)} {...look} animatedProps={animatedProps}>
      {value}
    </AnimatedText>
  );
}

export type GridLineProps = Omit<ComponentProps<typeof Line>, 'y1' | 'y2' | 'stroke' | 'strokeWidth' | 'width'> & {
  y?: number;
  color?: string;
  width?: number;
};

/** A line across the plot at one height. */
export function GridLine({ y = 0, color = COLOR_BLACK_12, width = 1, ...rest }: GridLineProps) {
  const glide = useGlide(y);
  const animatedProps = useAnimatedProps(() => ({ y1: glide.get(), y2: glide.get() }));
  const look = { ...rest, stroke: color, strokeWidth: width };
  return <AnimatedLine key={shapeKey(look)} {...look} animatedProps={animatedProps} />;
}
