import { Fragment } from 'react';
import { type Orientation, ORIENTATION_HORIZONTAL, useChartGeometry } from '../geometry';
import { GROUPED_BAR_CHART_SYMBOL_MAP, LETTER_SPACING, textEllipsis } from '../labels';
import { GridLine, type GridLineProps, Tick, type TickProps } from '../Tick';
import { type BarPoint, type BarScales, getBarGroups, toValueLabel } from './barChart';

export type BarAxisSettings = {
  /** How labels look; without it there are none. */
  ticks?: TickProps;
  /** How the grid lines of the values look; without it there are none. */
  gridLine?: GridLineProps;
};

type GroupedBarChartAxisProps = BarAxisSettings & { data: BarPoint[]; scale: BarScales; orientation: Orientation };

export const GroupedBarChartAxis = ({ orientation, ...rest }: GroupedBarChartAxisProps) =>
  orientation === ORIENTATION_HORIZONTAL ? <GroupAxis {...rest} /> : <ValueAxis {...rest} />;

type AxisProps = Omit<GroupedBarChartAxisProps, 'orientation'>;

function GroupAxis({ data, scale, ticks }: AxisProps) {
  const { height } = useChartGeometry();
  if (!ticks) return null;
  return getBarGroups(data, scale).map(({ label, points, center }) => (
    <Tick
      key={label}
      {...ticks}
      x={center}
      y={height}
      opacity={points.reduce((sum, { y }) => sum + y, 0) > 0 ? 1 : 0.6}
      value={textEllipsis(label, scale.x.bandwidth(), GROUPED_BAR_CHART_SYMBOL_MAP, LETTER_SPACING)}
    />
  ));
}

function ValueAxis({ scale, ticks, gridLine }: AxisProps) {
  const { width } = useChartGeometry();
  // Known by their position, so that they glide to their new heights.
  return scale.y.ticks(3).map((value, k) => (
    <Fragment key={k}>
      {gridLine && <GridLine {...gridLine} x1={0} x2={width} y={scale.y(value)} />}
      {ticks && <Tick {...ticks} x={width} y={scale.y(value)} value={toValueLabel(value)} />}
    </Fragment>
  ));
}
