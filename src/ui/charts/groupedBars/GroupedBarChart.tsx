import { View } from 'react-native';
import Svg, { G } from 'react-native-svg';
import {
  type ChartConfig,
  ChartContext,
  getChartGeometry,
  ORIENTATION_HORIZONTAL,
  ORIENTATION_VERTICAL,
  useChartGeometry,
} from '../geometry';
import { Bar } from './Bar';
import { type BarConfig, type BarPoint, type BarScales, getBarScales } from './barChart';
import { type BarAxisSettings, GroupedBarChartAxis } from './GroupedBarChartAxis';
import { GroupedBarChartTooltip } from './GroupedBarChartTooltip';
import { Legends } from './Legends';

type GroupedBarChartProps = {
  data: BarPoint[];
  chartConfig: ChartConfig;
  barConfig: BarConfig;
  /** One for each series. */
  legends?: string[];
  xAxis?: BarAxisSettings;
  yAxis?: BarAxisSettings;
};

/** Compares the series of each group, bar beside bar. */
export function GroupedBarChart({ data, chartConfig, barConfig, legends, xAxis, yAxis }: GroupedBarChartProps) {
  if (data.length === 0) return null;
  const geometry = getChartGeometry(chartConfig);
  const { svgWidth, svgHeight, margin } = geometry;
  const scale = getBarScales(data, geometry, barConfig);
  const shift = `translate(${margin.left}, ${margin.top})`;
  return (
    <ChartContext value={geometry}>
      <View style={{ width: svgWidth, height: svgHeight }}>
        <Svg width={svgWidth} height={svgHeight}>
          {legends && <Legends legends={legends} colors={barConfig.colors} transform={shift} />}
          <G transform={shift}>
            {xAxis && <GroupedBarChartAxis {...xAxis} data={data} scale={scale} orientation={ORIENTATION_HORIZONTAL} />}
            {yAxis && <GroupedBarChartAxis {...yAxis} data={data} scale={scale} orientation={ORIENTATION_VERTICAL} />}
            <GroupedBars data={data} scale={scale} barConfig={barConfig} />
          </G>
        </Svg>
        <GroupedBarChartTooltip scale={scale} data={data} colors={barConfig.colors} />
      </View>
    </ChartContext>
  );
}

type GroupedBarsProps = { data: BarPoint[]; scale: BarScales; barConfig: BarConfig };

function GroupedBars({ data, scale, barConfig }: GroupedBarsProps) {
  const { height } = useChartGeometry();
  const { width, rx, colors } = barConfig;
  const groupWidth = scale.z.domain().length * scale.z.bandwidth();
  return scale.x.domain().map((group) => (
    <G key={group} transform={`translate(${(scale.x(group) ?? 0) + scale.x.bandwidth() / 2 - groupWidth / 2}, 0)`}>
      {data
        .filter(({ x }) => x === group)
        .map(({ y, z }, k) => (
          <Bar key={k} x={scale.z(z) ?? 0} y={scale.y(y)} width={width} height={height} rx={rx} color={colors[k]} />
        ))}
    </G>
  ));
}
