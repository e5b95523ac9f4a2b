import { useState } from 'react';
import { Tabs } from './Tabs';

const months = ['January', 'February', 'March', 'April', 'May', 'June', 'July', 'August', 'September'];

function Pressed({ items, ...rest }: Omit<Parameters<typeof Tabs>[0], 'onTabPress'>) {
  const [activeTab, setActiveTab] = useState(1);
  return <Tabs {...rest} items={items} activeTab={activeTab} onTabPress={setActiveTab} />;
}

export default {
  fitting: () => <Pressed items={['Note', 'Monitoring']} fontSize={16} />,
  grey: () => <Pressed items={['Note', 'Monitoring']} greyBecause="It stays a note" />,
  scrolling: () => <Pressed items={months} fontSize={12} tabsWithBadge={[0, 2]} />,
  'full width': () => <Pressed items={['Jobs', 'Notes', 'Stock', 'Costs']} fullWidth tabsWithBadge={[0]} />,
};
