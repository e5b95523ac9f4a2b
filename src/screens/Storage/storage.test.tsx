import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import {
  useFirstHarvestBatch,
  useAggregatedHarvestBatchesQuery,
  useHarvestBatchesPaginated,
  useRegisterWastedHarvest,
} from '@/farm/storage/data';
import { expectFresh } from '@/core/testing/expectFresh';
import { openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { isGrey, press } from '@/lib/testing/press';
import { FARMS } from '../../../backend/features/farms';
import { BATCH_WITHDRAWALS, HARVEST_BATCHES } from '../../../backend/features/harvests/records';
import { openBackend } from '../../../backend/testing/openBackend';
import { InventorySummaryScreen } from './batch/InventorySummaryScreen';
import { RegisterWasteScreen } from './batch/RegisterWasteScreen';
import { InventoryScreen } from './list/InventoryScreen';
import { makeStorageFilters } from './list/filters';

/** 40 lbs of one harvest: every demo farm has the same ids. */
const demo = openBackend().store;
const [farm] = demo.find(FARMS);
const stored = demo.find(HARVEST_BATCHES, { farmId: farm.id }).at(-1)!;
const batch = {
  ...stored,
  totalVolume: 18.14368,
  soldVolume: 0,
  wasteVolume: 0,
  soldPieces: 0,
  wastePieces: 0,
  field: null,
  customId: null,
  comment: null,
};

test('on a farm that weighs in pounds a batch is written off whole, and once', async () => {
  const { store, line, went } = openScreen(RegisterWasteScreen, { batch });
  store.change(FARMS, farm.id, { areaUnit: 'ACRES' });
  store.change(HARVEST_BATCHES, batch.id, { totalVolume: batch.totalVolume });
  const amount = await screen.findByLabelText('Amount (lbs)');
  expect(amount).toHaveProperty('value', '40');
  fireEvent.change(amount, { target: { value: '40.01' } });
  expect(isGrey(screen.getByText('Save'))).toBe(true);
  fireEvent.change(amount, { target: { value: '40' } });
  line.delay = 30;
  await press('Save');
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(went).toHaveLength(1));
  expect(went).toMatchObject([['InventorySummary', { batch: { id: batch.id, wasteVolume: 18.14368 } }]]);
  expect(store.find(BATCH_WITHDRAWALS, { batchId: batch.id })).toMatchObject([{ reason: 'WASTE', volume: 18.14368 }]);
});

test('where a colleague has taken of the batch meanwhile, the form says so and shows what is left', async () => {
  const { store, line } = openScreen(RegisterWasteScreen, { batch: { ...batch, totalVolume: stored.totalVolume } });
  const amount = await screen.findByLabelText('Amount (kg)');
  const left = Number((amount as HTMLInputElement).value);
  const taken = { farmId: farm.id, batchId: batch.id, reason: 'WASTE', volume: left - 1, pieces: 0 } as const;
  line.meanwhile.RegisterWastedHarvest = () => store.add(BATCH_WITHDRAWALS, { ...taken, date: stored.date });
  await press('Save');
  await screen.findByText('Somebody has changed this meanwhile. Have a look at it first.');
  await press('OK');
  expect([(amount as HTMLInputElement).value, isGrey(screen.getByText('Save'))]).toEqual([String(left), true]);
  fireEvent.change(amount, { target: { value: '1' } });
  await press('Save');
  await waitFor(() => expect(store.find(BATCH_WITHDRAWALS, { batchId: batch.id })).toHaveLength(2));
});

test('a batch that was counted in pieces tells how many are sold, stored and lost, and the rest can be sold', async () => {
  const pieces = { totalVolume: 0, totalPieces: 300, soldPieces: 200, wastePieces: 0 };
  openScreen(InventorySummaryScreen, { batch: { ...batch, ...pieces } });
  for (const text of ['200 pcs', '100 pcs', '0 pcs']) expect(await screen.findByText(text)).toBeTruthy();
  expect(isGrey(screen.getByText('Sale'))).toBe(false);
});

test('above a list of what was counted stand pieces, not 0 kg', async () => {
  const { store } = openScreen(InventoryScreen as never);
  const [counted, ...others] = store.find(HARVEST_BATCHES, { farmId: farm.id });
  for (const { id } of others) store.remove(HARVEST_BATCHES, id);
  store.change(HARVEST_BATCHES, counted.id, { totalVolume: 0, totalPieces: 1300 });
  expect(await screen.findAllByText('1 300 pcs')).toHaveLength(2); // harvested, and still there
});

test('of a batch with nothing left nothing can be sold or written off', async () => {
  openScreen(InventorySummaryScreen, { batch: { ...batch, wasteVolume: 18.1433 } });
  for (const name of ['Sale', 'Loss']) expect(isGrey(await screen.findByText(name))).toBe(true);
});

test('a farm without a harvest is told what its storage is for', async () => {
  const { store } = openScreen(InventoryScreen as never);
  for (const { id } of store.find(HARVEST_BATCHES, { farmId: farm.id })) store.remove(HARVEST_BATCHES, id);
  await screen.findByTestId('screenIntro');
});

test('in January the store shows what was picked in autumn', async () => {
  const { store } = openScreen(InventoryScreen as never);
  const thisYear = new Date().getFullYear();
  for (const { id, date } of store.find(HARVEST_BATCHES)) if (date >= `${thisYear}`) store.remove(HARVEST_BATCHES, id);
  await screen.findAllByTestId('inventoryItem');
  expect(screen.getByRole('button', { name: `${thisYear - 1}` })).toBeDefined();
});

test('lists and totals on screen are those of the server once something was thrown away', async () => {
  const { result, client } = await openHook(() => ({
    list: useHarvestBatchesPaginated(),
    unsold: useHarvestBatchesPaginated({ filterBy: { onlySoldBatches: false } }),
    first: useFirstHarvestBatch().batch,
    totals: useAggregatedHarvestBatchesQuery({ varieties: null }).totals,
    registerWaste: useRegisterWastedHarvest(),
  }));
  await waitFor(() => expect(result.current.list.rows).toHaveLength(10));
  const { id, totalVolume } = result.current.list.rows[0]!;
  const input = { wasteVolume: totalVolume, date: '2026-12-24', comment: '' };
  await act(() => result.current.registerWaste({ harvestBatchId: id, input }));
  await expectFresh(client);
});

const season = { dateFrom: '2026-01-01', dateTo: '2026-12-31' };

test.each([
  [{}, undefined, undefined, { varieties: null }],
  [{ variety: 'Gala' }, season, { varieties: ['Gala'], ...season }, { varieties: ['Gala'], ...season }],
  [{ status: 'FILTER_SOLD_BATCHES' }, undefined, { onlySoldBatches: true }, { varieties: null }],
  [{ status: 'FILTER_NOT_SOLD_BATCHES' }, undefined, { onlySoldBatches: false }, { varieties: null }],
])('%j of season %j filters the list by %j and the totals by %j', (values, days, filterBy, totalsBy) => {
  expect(makeStorageFilters(values, days)).toEqual({ filterBy, totalsBy });
});
