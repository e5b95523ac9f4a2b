import { useState } from 'react';
import { AppButton } from '../../controls/buttons';
import { COLOR_BLACK_60, COLOR_MAIN } from '../../theme';
import { GroupedBarChart } from './GroupedBarChart';

const bars = { width: 8, padding: 2, rx: 4, colors: [COLOR_MAIN, '#f0b6a6'] };

const Costs = ({ costs = [1250, 900, 4200, 3100], groups = ['Hours', 'Products'] }) => (
  <GroupedBarChart
    data={costs.map((y, i) => ({ x: groups[Math.floor(i / 2)], z: ['2024', '2023'][i % 2], y }))}
    chartConfig={{ width: 358, height: 150, margin: { top: 16, right: 48, bottom: 24, left: 16 } }}
    barConfig={bars}
    legends={['This season', 'Last season']}
    xAxis={{ ticks: { dy: 16, fontSize: 12, color: COLOR_BLACK_60 } }}
    yAxis={{ ticks: { dx: 20, dy: 3, color: COLOR_BLACK_60 }, gridLine: { strokeDasharray: '4' } }}
  />
);

function Changing() {
  const [factor, setFactor] = useState(1);
  return (
    <>
      <Costs costs={[1250, 900, 4200 * factor, 3100]} />
      <AppButton onPress={() => setFactor(factor === 1 ? 3 : 1)}>Change</AppButton>
    </>
  );
}

export default {
  costs: Changing,
  nothingSpent: () => <Costs costs={[0, 0, 0, 0]} />,
  longNames: () => <Costs groups={['Arbeitsstunden aller Saisonarbeitskräfte', 'Pflanzenschutzmittel und Dünger']} />,
  negative: () => <Costs costs={[600, -100, 900, 0]} />,
};
