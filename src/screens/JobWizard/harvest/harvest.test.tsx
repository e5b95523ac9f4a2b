import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { useJobStore } from '@/farm/jobDraft/store';
import { press } from '@/lib/testing/press';
import { BOXES } from '../../../../backend/features/harvests/boxes';
import { ConfigureHarvestScreen } from './ConfigureHarvestScreen';

beforeEach(() => {
  useJobStore.getState().resetStore();
  useJobStore.getState().setJobType('HARVEST');
});
const getNext = () => screen.getByText('Next').closest('[aria-disabled="true"], :disabled');

function open(boxes: 'with boxes' | 'without boxes') {
  const farm = openScreen(ConfigureHarvestScreen);
  if (boxes === 'without boxes') for (const { id } of farm.store.find(BOXES)) farm.store.remove(BOXES, id);
  return farm;
}

test('a farm with boxes says how it counts', async () => {
  const { went } = open('with boxes');
  await press('Count in');
  expect(getNext()).toBeTruthy();
  await press('Units');
  await press('Next');
  expect(useJobStore.getState().harvestCountingUnit).toBe('BOXES');
  expect(went).toHaveLength(1);
});

test('a farm without boxes weighs, or makes its first box', async () => {
  const { went } = open('without boxes');
  await press(/^There are no harvest units/);
  expect(went).toEqual([['CreateHarvestBox']]);
  expect(screen.getByText('Weight')).toBeTruthy();
  await press('Next');
  expect(useJobStore.getState().harvestCountingUnit).toBe('WEIGHT');
});

test('nothing is decided before the boxes are known; without an answer one can still go on', async () => {
  const { line } = open('with boxes');
  await screen.findByText('Settings');
  expect(getNext()).toBeTruthy();
  line.isCut = true;
  await waitFor(() => expect(getNext()).toBeNull());
  expect(screen.queryByText(/^There are no harvest units/)).toBeNull();
});
