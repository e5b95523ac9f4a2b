import { screen, waitFor } from '@testing-library/react';
import { type ComponentType, useState } from 'react';
import { expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import type { ScreenProps, TabScreenProps } from '@/ui/navigation';
import { FIELDS } from '../../../../backend/features/fields/fields';
import { HarvestScreen } from './HarvestScreen';

test('the days with which another screen opens the list hold until the tab itself is pressed, and for one farm', async () => {
  const filters = { dateFrom: '2024-03-01', dateTo: '2024-03-31' };
  const Harvest = (props: TabScreenProps<'Harvest'>) => {
    const { navigation } = props;
    const [farm, setFarm] = useState(1);
    return (
      <>
        <HarvestScreen key={farm} {...props} />
        <button onClick={() => setFarm(2)}>Next farm</button>
        <button onClick={() => navigation.replaceParams(undefined)}>Tab</button>
        <button onClick={() => navigation.setParams({ filters: { ...filters } })}>Lead there again</button>
      </>
    );
  };
  openScreen(Harvest as unknown as ComponentType<ScreenProps<'Harvest'>>, { filters });
  const days = '1 Mar, 2024 - 31 Mar, 2024';
  for (const way of ['Next farm', 'Tab']) {
    await screen.findByText(days);
    await press(way);
    await waitFor(() => expect(screen.queryByText(days)).toBeNull());
    await press('Lead there again');
  }
  await screen.findByText(days);
});

test('what was harvested can be asked for by its crop once that grows nowhere any more', async () => {
  const { store } = openScreen(HarvestScreen as never);
  for (const { id } of store.find(FIELDS)) store.change(FIELDS, id, { varieties: [] });
  await screen.findAllByText(/Summerred/);
  await press('Category');
  await screen.findByRole('button', { name: /^Apple/ });
});
