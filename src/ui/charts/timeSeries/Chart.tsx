import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { G } from 'react-native-svg';
import {
  type ChartConfig,
  ChartContext,
  getChartGeometry,
  ORIENTATION_HORIZONTAL,
  ORIENTATION_VERTICAL,
} from '../geometry';
import type { Extremes, Point } from '../scales';
import { Axis, type AxisSettings } from './Axis';
import { Tooltip } from './Tooltip';

/** Offered to series that have no colour of their own. */
export const CHART_COLORS = [
  '#7cb5ec',
  '#434348',
  '#90ed7d',
  '#f7a35c',
  '#8085e9',
  '#f15c80',
  '#e4d354',
  '#2b908f',
  '#f45b5b',
  '#91e8e1',
];

type ChartProps = Omit<ComponentProps<typeof Svg>, 'width' | 'height'> & {
  chartConfig: ChartConfig;
  xAxis?: AxisSettings;
  yAxis?: AxisSettings;
  /** The series: `Line`s and whatever else draws in the plot. */
  children?: ReactNode;
  /** With it a finger on the plot moves a cursor. */
  tooltipData?: Point[];
  tooltipExtremes?: Extremes;
  /** Shows date and value beside the cursor. */
  withTooltip?: boolean;
};

/** Values over the days of a calendar. */
export function Chart({
  chartConfig,
  xAxis,
  yAxis,
  children,
  tooltipData,
  tooltipExtremes,
  withTooltip = false,
  ...rest
}: ChartProps) {
  const geometry = getChartGeometry(chartConfig);
  const { margin, svgWidth, svgHeight } = geometry;
  return (
    <ChartContext value={geometry}>
      <View style={{ width: svgWidth, height: svgHeight }}>
        <Svg {...rest} width={svgWidth} height={svgHeight}>
          <G transform={`translate(${margin.left}, ${margin.top})`}>
            {xAxis && <Axis orientation={ORIENTATION_HORIZONTAL} {...xAxis} />}
            {yAxis && <Axis orientation={ORIENTATION_VERTICAL} {...yAxis} />}
            {children}
          </G>
        </Svg>
        {tooltipData && <Tooltip data={tooltipData} extremes={tooltipExtremes} visible={withTooltip} />}
      </View>
    </ChartContext>
  );
}
