import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { storage } from '@/platform/storage';
import { FARMS } from '../../../../backend/features/farms';
import { EnterSwissFarmNameScreen } from './EnterSwissFarmNameScreen';
import { ImportSwissFarmScreen } from './ImportSwissFarmScreen';

beforeEach(() => storage.remove('@currentLocationId'));

test('a lost signal says nothing about a released farm, which is then chosen', async () => {
  const { line, went } = openScreen(ImportSwissFarmScreen, undefined, { person: 'new' });
  line.meanwhile = { GetSwissLocations: () => (line.isCut = true) };
  await screen.findByText('Could not load data');
  line.isCut = false;
  await press('Retry');
  await press('Hinterberg 3, 3552 Bärau');
  await press('Add my farm');
  expect(went).toEqual([['EnterSwissFarmName', { swissLocationId: 'BEB104712' }]]);
});

test('whom the register refuses reads what to look at, with the address that it knows him by', async () => {
  const { went } = openScreen(ImportSwissFarmScreen, undefined, { person: 'crew' });
  await screen.findByText('crew@tillora.example');
  await press('Try again');
  expect(went).toEqual(['back']);
});

test('a lost answer and two presses make one farm', async () => {
  const params = { swissLocationId: 'BEB104711' };
  const { line, store } = openScreen(EnterSwissFarmNameScreen, params, { person: 'new' });
  fireEvent.change(await screen.findByTestId('farmName'), { target: { value: 'Hinterhof' } });
  line.losesAnswers = true;
  await press('Add my farm');
  await screen.findByText('Unable to create the farm.');
  await press('OK');
  line.losesAnswers = false;
  fireEvent.click(screen.getByText('Add my farm'));
  fireEvent.click(screen.getByText('Add my farm'));
  await waitFor(async () => {
    const [farm] = store.find(FARMS, { name: 'Hinterhof' });
    expect(await storage.get('@currentLocationId')).toBe(farm.id);
  });
  expect(store.find(FARMS, { name: 'Hinterhof' })).toHaveLength(1);
});
