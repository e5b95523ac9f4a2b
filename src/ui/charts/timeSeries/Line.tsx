import type { ComponentProps } from 'react';
import { Circle as SvgCircle, LinearGradient, Path, Stop } from 'react-native-svg';
import { COLOR_MAIN, COLOR_WHITE } from '../../theme';
import { useChartGeometry } from '../geometry';
import {
  createLineGenerator,
  createStepLineGenerator,
  createXScale,
  createYScale,
  type Extremes,
  getChartExtremes,
  type Point,
} from '../scales';

type LineProps = {
  data: Point[];
  /** "line" joins the points straight, "stepLine" keeps each value until the next day. */
  type?: 'stepLine' | 'line';
  /** Scales the series to these instead of its own, so that several share one scale. */
  extremes?: Extremes;
  color?: string;
  /** Fills the area under the line, from top to bottom. */
  gradient?: { from: string; to: string };
  opacity?: number;
  /** Pixels kept free above the highest value. */
  verticalPadding?: number;
};

const GRADIENT_ID = 'gradient';

export function Line({
  data,
  type = 'stepLine',
  extremes = getChartExtremes(data),
  color,
  gradient,
  opacity = 1,
  verticalPadding = 5,
}: LineProps) {
  const { width, height } = useChartGeometry();
  if (!extremes) return null;
  if (data.length === 1) return <Circle cx={width / 2} cy={height / 2} />;

  const xScale = createXScale(extremes.xMin, extremes.xMax, width);
  const yScale = createYScale(extremes.yMin, extremes.yMax, height, verticalPadding);
  const makePath = type === 'stepLine' ? createStepLineGenerator : createLineGenerator;
  const path = makePath(xScale, yScale)(data);
  return (
    <>
      {gradient && (
        <>
          <LinearGradient id={GRADIENT_ID} x1="50%" y1="0%" x2="50%" y2="100%">
            <Stop offset="29%" stopColor={gradient.from} />
            <Stop offset="100%" stopColor={gradient.to} />
          </LinearGradient>
          <Path d={`${path}V${height}L0,${height}`} fill={`url(#${GRADIENT_ID})`} />
        </>
      )}
      <Path d={path} fill="none" stroke={color} strokeWidth={2} strokeOpacity={opacity} />
      {data.map(({ x, y }) => (
        <Circle key={x} cx={xScale(new Date(x))} cy={yScale(y)} />
      ))}
    </>
  );
}

export const Circle = (props: Omit<ComponentProps<typeof SvgCircle>, 'r' | 'fill' | 'stroke'>) => (
  <SvgCircle {...props} r={5} fill={COLOR_MAIN} stroke={COLOR_WHITE} />
);
