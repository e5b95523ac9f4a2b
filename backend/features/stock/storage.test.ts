import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { categoryId } from '../fields/categories';
import { FIELDS } from '../fields/fields';
import { BATCH_WITHDRAWALS, HARVEST_BATCHES, type HarvestBatchRecord } from '../harvests/records';

const BATCH = 'id date variety totalVolume soldVolume wasteVolume totalPieces soldPieces wastePieces field { name }';

/** A farm with nothing in storage but what the test puts there: pears of one field. */
function openStorage(person?: string) {
  const { store, ask } = openBackend(person);
  const farm = store.find(FARMS)[0].id;
  for (const { id } of store.find(HARVEST_BATCHES, { farmId: farm })) store.remove(HARVEST_BATCHES, id);
  const fieldId = store.first(FIELDS, { farmId: farm, name: 'Eplehagen øst' })!.id;
  const variables = { farm, page: { sortBy: [{ field: 'date', direction: 'DESC' }] } };
  return {
    store,
    farm,
    add: (batch: Partial<HarvestBatchRecord>) =>
      store.add(HARVEST_BATCHES, {
        farmId: farm,
        harvestId: '1',
        fieldId,
        areaSize: 1,
        date: '2026-09-01',
        variety: 'Clara Frijs',
        categoryId: categoryId('GLOBAL', 'pear'),
        totalVolume: 0,
        totalPieces: 0,
        ...batch,
      }),
    list: async (filterBy?: object) =>
      (
        await ask(
          `query ($farm: ID!, $page: PageInput!, $filterBy: HarvestBatchFilterInput) {
            getHarvestBatches(locationId: $farm, pageInput: $page, filterBy: $filterBy) { content { ${BATCH} } }
          }`,
          { ...variables, filterBy },
        )
      ).getHarvestBatches.content,
    totals: async (filterBy?: object) =>
      (
        await ask(
          `query ($farm: ID!, $query: AggregatedHarvestBatchQueryInput) {
            getAggregatedHarvestBatches(locationId: $farm, query: $query) {
              count totalVolume soldVolume wasteVolume totalPieces soldPieces wastePieces
            }
          }`,
          { farm, query: { filterBy } },
        )
      ).getAggregatedHarvestBatches,
    varieties: async () =>
      (
        await ask(`query ($farm: ID!) { getVarietiesInStorage(locationId: $farm) { name varietyCategory { id } } }`, {
          farm,
        })
      ).getVarietiesInStorage.map(({ name }: { name: string }) => name),
    waste: async (id: string, wasteVolume: number, extensions?: Record<string, unknown>) =>
      (
        await ask(
          `mutation ($farm: ID!, $id: ID!, $input: HarvestBatchWasteInput!) {
            wasteHarvestBatches(locationId: $farm, harvestBatchId: $id, input: $input) { ${BATCH} }
          }`,
          { farm, id, input: { wasteVolume, date: '2026-09-20', comment: 'Frost' } },
          extensions,
        )
      ).wasteHarvestBatches,
  };
}

test('a batch is written off to its last gram, and no further', async () => {
  const { store, add, waste, list } = openStorage();
  const { id } = add({ totalVolume: 45.3592 });
  expect(await waste(id, 20)).toMatchObject({ wasteVolume: 20, field: { name: 'Eplehagen øst' } });
  await expect(waste(id, 25.36)).rejects.toThrow('25.3592');
  await expect(waste(id, -1)).rejects.toThrow();
  expect(await list({ onlySoldBatches: true })).toEqual([]);
  await waste(id, 25.3595, { recordKey: 'a', recordTry: 1 });
  expect(await waste(id, 25.3595, { recordKey: 'a', recordTry: 2 })).toMatchObject({ wasteVolume: 45.3592 });
  await expect(waste(id, 0.0004)).rejects.toThrow('storage');
  expect(await list({ onlySoldBatches: true })).toMatchObject([{ id, totalVolume: 45.3592, wasteVolume: 45.3592 }]);
  expect(store.find(BATCH_WITHDRAWALS, { batchId: id })).toHaveLength(2);
});

test('batches, totals and varieties tell what is left, by variety and day of the harvest', async () => {
  const { store, farm, add, list, totals, varieties } = openStorage();
  expect(await totals()).toEqual([]);
  const old = add({ totalVolume: 100, date: '2025-09-01' });
  const counted = add({ totalPieces: 480, variety: 'Philip' });
  add({ totalVolume: 30, date: '2026-09-02' });
  const sale = { farmId: farm, reason: 'SALE' as const, date: '2026-09-20', saleId: '1' };
  store.add(BATCH_WITHDRAWALS, { ...sale, batchId: old.id, volume: 99.9997, pieces: 0 });
  store.add(BATCH_WITHDRAWALS, { ...sale, batchId: counted.id, volume: 0, pieces: 80 });

  const dates = async (filter?: object) => (await list(filter)).map(({ date }: { date: string }) => date);
  expect(await dates()).toEqual(['2026-09-02', '2026-09-01', '2025-09-01']);
  const last = add({ date: '2026-09-02', variety: 'Moltke' }); // the second one of its day
  expect((await list())[0].id).toBe(last.id);
  store.remove(HARVEST_BATCHES, last.id);
  expect(await dates({ onlySoldBatches: true })).toEqual(['2025-09-01']);
  expect(await dates({ onlySoldBatches: false, varieties: ['Clara Frijs'] })).toEqual(['2026-09-02']);
  expect(await dates({ dateFrom: '2025-09-01', dateTo: '2026-09-01' })).toEqual(['2026-09-01', '2025-09-01']);
  expect(await totals({ varieties: null, dateFrom: '2026-01-01' })).toMatchObject([
    { count: 2, totalVolume: 30, soldVolume: 0, totalPieces: 480, soldPieces: 80 },
  ]);
  expect(await varieties()).toEqual(['Clara Frijs', 'Philip']);
});
