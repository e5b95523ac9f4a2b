import { Fragment } from 'react';
import { Line } from 'react-native-svg';
import { COLOR_BLACK_12 } from '../../theme';
import { type Orientation, ORIENTATION_HORIZONTAL, useChartGeometry } from '../geometry';
import { createXScale, createYScale, type Extremes, getChartExtremes, getDayTicks, type Point } from '../scales';
import { GridLine, type GridLineProps, Tick, type TickProps } from '../Tick';

export type AxisSettings = {
  /** The series to which the axis is scaled. */
  data: Point[];
  /** How labels look; without it there are none. */
  ticks?: TickProps;
  /** How grid lines look; without it there are none. */
  gridLine?: GridLineProps;
  /** Puts the values at the right edge. */
  opposite?: boolean;
};

type AxisProps = AxisSettings & { orientation?: Orientation };

export function Axis({ orientation = ORIENTATION_HORIZONTAL, ...settings }: AxisProps) {
  const extremes = getChartExtremes(settings.data);
  if (!extremes) return null;
  const Drawn = orientation === ORIENTATION_HORIZONTAL ? DateAxis : ValueAxis;
  return <Drawn {...settings} extremes={extremes} />;
}

type DrawnAxisProps = AxisSettings & { extremes: Extremes };

const MAX_TICKS = 4;
const getTickCount = (points: Point[]) => (points.length > MAX_TICKS + 1 ? MAX_TICKS : points.length);

/** "2024-05-03" reads "03.05". */
const toLabel = (day: string) => `${day.slice(8)}.${day.slice(5, 7)}`;

function DateAxis({ data, extremes, ticks, gridLine }: DrawnAxisProps) {
  const { width, height } = useChartGeometry();
  const hasLabels = ticks && height > 0;
  if (data.length === 1)
    return hasLabels ? <Tick {...ticks} x={width / 2} y={height} value={toLabel(data[0].x)} /> : null;

  const scale = createXScale(extremes.xMin, extremes.xMax, width);
  const { color = COLOR_BLACK_12, width: lineWidth = 1, ...line } = gridLine ?? {};
  return getDayTicks(scale, getTickCount(data)).map((day) => {
    const x = scale(new Date(day));
    return (
      <Fragment key={day}>
        {gridLine && <Line {...line} stroke={color} strokeWidth={lineWidth} x1={x} x2={x} y1={0} y2={height} />}
        {hasLabels && <Tick {...ticks} x={x} y={height} value={toLabel(day)} />}
      </Fragment>
    );
  });
}

function ValueAxis({ data, extremes, ticks, gridLine, opposite = false }: DrawnAxisProps) {
  const { width, height } = useChartGeometry();
  const scale = createYScale(extremes.yMin, extremes.yMax, height, 0);
  const values =
    data.length === 1
      ? [{ value: data[0].y, y: height / 2 }]
      : scale.ticks(getTickCount(data)).map((value) => ({ value, y: scale(value) }));
  return values.map(({ value, y }) => (
    // A value that moves is drawn anew: next to a line that jumps, its label must not glide.
    <Fragment key={`${value} ${y}`}>
      {gridLine && <GridLine {...gridLine} x1={0} x2={width} y={y} />}
      {ticks && <Tick {...ticks} x={opposite ? width : 0} y={y} value={value} />}
    </Fragment>
  ));
}
