import { useState } from 'react';
import { COLOR_MAIN } from '../../theme';
import { StatsCard, StatsCards } from './StatsCards';
import { useSliderAdapter } from './useSliderAdapter';

const jobs = { name: 'Jobs', type: 'JOBS_COUNT' };
const notes = { name: 'Notes', type: 'FIELD_NOTES_COUNT' };
const periods = (...values: number[]) =>
  ['TODAY', 'CURRENT_WEEK', 'CURRENT_SEASON'].map((period, i) => ({ period, value: values[i] }));

function Pages() {
  const [activeId, setActiveId] = useState<string>();
  const cards = useSliderAdapter([
    { ...jobs, stats: periods(3, 12, 12345) },
    { ...notes, stats: periods(0, 2, 48) },
  ]);
  const onPress = (id: string, wasActive: boolean) => setActiveId(wasActive ? undefined : id);
  return (
    <StatsCards
      cards={cards.map((card) => ({
        ...card,
        stats: card.stats.map((stat) => ({ ...stat, onPress, active: stat.id === activeId })),
      }))}
      cellStyle={{ position: 0, style: { color: COLOR_MAIN } }}
    />
  );
}

function Arrows() {
  const [activeId, setActiveId] = useState('stock');
  const cells = { bought: 'Purchased', stock: 'In stock', used: 'Used' };
  const stats = Object.entries(cells).map(([id, label]) => ({
    id,
    label,
    labelValue: '1 250 kg',
    active: id === activeId,
    onPress: setActiveId,
  }));
  return <StatsCards isArrowType cards={[{ title: 'Products', stats }]} />;
}

export default {
  pages: Pages,
  arrows: Arrows,
  single: () => <StatsCard stats={[{ label: 'Fields', labelValue: '12' }]} />,
  pair: () => (
    <StatsCard
      title="Farm"
      subTitle="Since March 2023"
      stats={[
        { label: 'Fields', labelValue: '12' },
        { label: 'Eine lange deutsche Flächenangabe', labelValue: '125.4 ha' },
      ]}
    />
  ),
};
