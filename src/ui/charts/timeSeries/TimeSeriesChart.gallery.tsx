import { View } from 'react-native';
import { AppText } from '../../AppText';
import { COLOR_MAIN } from '../../theme';
import type { Point } from '../scales';
import { Chart } from './Chart';
import { Line } from './Line';

const margin = { top: 20, right: 24, bottom: 20, left: 24 };
const counts = [2, 5, 3, 12, 18, 9, 4, 7];
const series = counts.map((y, i) => ({ x: `2024-05-${String(3 + i * 3).padStart(2, '0')}`, y }));

function Counts({ data = series, type = 'line', gradient }: { data?: Point[] } & Partial<Parameters<typeof Line>[0]>) {
  return (
    <View style={{ alignItems: 'center' }}>
      <Chart
        chartConfig={{ width: 358, height: 200, margin }}
        xAxis={{ data, ticks: { dy: 16 } }}
        yAxis={{ data, opposite: true, ticks: { dx: 12, dy: 3 }, gridLine: { strokeDasharray: 4 } }}
        tooltipData={data}
        withTooltip
      >
        <Line data={data} type={type} color={COLOR_MAIN} gradient={gradient} verticalPadding={0} />
      </Chart>
    </View>
  );
}

export default {
  line: () => <Counts />,
  steps: () => <Counts type="stepLine" gradient={{ from: 'rgba(202, 80, 40, 0.3)', to: 'rgba(202, 80, 40, 0)' }} />,
  twoPoints: () => <Counts data={series.slice(0, 2)} />,
  onePoint: () => <Counts data={series.slice(0, 1)} />,
  nothing: () => (
    <>
      <AppText>Draws nothing:</AppText>
      <Counts data={[]} />
    </>
  ),
};
