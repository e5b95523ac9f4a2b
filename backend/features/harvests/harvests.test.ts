import { expect, test } from 'vitest';
import { officeOf } from '../../access';
import { NOTIFICATIONS } from '../../notices';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { FIELDS } from '../fields/fields';
import { FILES } from '../files';
import { JOBS } from '../jobs/records';
import { storageOf } from '../stock/batches';
import { shareOut } from './batches';
import { BATCH_WITHDRAWALS, HARVEST_BATCHES, HARVESTS } from './records';

const CREATE = `mutation ($farm: ID!, $input: HarvestInput!) {
  createHarvest(locationId: $farm, harvestInput: $input) { id fields { name } }
}`;
const EDIT = `mutation ($farm: ID!, $id: ID!, $input: HarvestUpdateInput!) {
  editHarvest(locationId: $farm, harvestId: $id, input: $input) { id }
}`;
const DELETE = 'mutation ($farm: ID!, $id: ID!) { deleteHarvest(locationId: $farm, harvestId: $id) { id } }';
const TOTALS = `query ($farm: ID!, $filterBy: AggregatedHarvestFilterInput) {
  getAggregatedHarvest(locationId: $farm, filterBy: $filterBy) { count totalWeight totalBoxes totalPieces }
}`;
const LIST = `query ($farm: ID!, $filterBy: HarvestFilterInput) {
  getHarvest(locationId: $farm, pageInput: { limit: 0 }, filterBy: $filterBy) { totalElements content { id } }
}`;

const boxes = (count: number, size: number, unit = 'KILOGRAM') => ({
  countingUnit: 'BOXES',
  boxData: { count, size, unit, name: 'Crate' },
});
const pieces = (count: number) => ({ countingUnit: 'PIECES', pieceData: { count }, boxData: null });
const weight = (kilograms: number) => ({
  countingUnit: 'WEIGHT',
  weightData: { weight: kilograms, unit: 'KILOGRAM' },
  boxData: null,
});

/** A farm with two fields of the same pear, the first twice as large as the second. */
function openPears(person = 'farmer') {
  const backend = openBackend(person);
  const { store } = backend;
  const [{ id: farm }] = store.find(FARMS);
  const { id: _, ...orchard } = store.first(FIELDS, { name: 'Eplehagen øst' })!;
  const [large, small] = [20_000, 10_000].map((areaSize, index) =>
    store.add(FIELDS, { ...orchard, areaSize, name: `Pears ${index + 1}` }),
  );
  const rest = { categoryId: 'global-pear', variety: 'Moltke', quality: 4 };
  const input = { date: '2026-09-03', fieldIds: [large.id, small.id], ...rest, ...boxes(7, 18) };
  const update = { date: input.date, ...rest };
  const batches = () => store.find(HARVEST_BATCHES, { variety: 'Moltke' });
  const create = async (changes: object = {}, extensions = {}): Promise<string> =>
    (await backend.ask(CREATE, { farm, input: { ...input, ...changes } }, extensions)).createHarvest.id;
  return { ...backend, farm, large, small, input, update, batches, create };
}

test.each([
  ['weight', 126, [2, 1], 1000, [84, 42]],
  ['pieces', 7, [2, 1], 1, [5, 2]],
  ['pieces that no field can share', 2, [1, 1, 1], 1, [2, 0, 0]],
  ['a third of a kilogram', 1, [1, 1, 1], 1000, [0.334, 0.333, 0.333]],
  ['land of no size', 10, [0, 0], 1000, [5, 5]],
  ['200 pounds', 90.7184, [1], 1000, [90.7184]],
  ['1000 pounds, by thousandths of a pound', 453.592, [4, 1], 1000 / 0.453592, [362.8736, 90.7184]],
])('%s is shared out by area, and the parts add up', (_, total, areas, steps, parts) => {
  expect(shareOut(total, areas, steps)).toEqual(parts);
});

test('a harvest is one batch a field, also the second one of a day; a correction changes them in their places', async () => {
  const { ask, farm, store, update, batches, create, small } = openPears();
  const id = await create();
  await create(pieces(7));
  const amounts = () => batches().map(({ totalVolume, totalPieces }) => [totalVolume, totalPieces]);
  expect(amounts()).toEqual([
    [84, 0],
    [42, 0],
    [0, 5],
    [0, 2],
  ]);
  const [first] = batches();
  store.add(BATCH_WITHDRAWALS, { farmId: farm, batchId: first.id, reason: 'WASTE', volume: 50, pieces: 0, date: '' });
  store.change(FIELDS, small.id, { areaSize: 90_000 }); // redrawn since: what was picked stays where it was
  store.remove(FIELDS, first.fieldId);
  await ask(EDIT, { farm, id, input: { ...update, variety: 'Ingrid', ...boxes(5, 12) } });
  expect(store.find(HARVEST_BATCHES, { harvestId: id })).toMatchObject([
    { id: first.id, totalVolume: 40, variety: 'Ingrid' },
    { totalVolume: 20 },
  ]);
  // No more was thrown away than there was: what is left of the others can still be sold.
  expect(storageOf(store, farm).find(({ batch }) => batch.id === first.id)!.amounts).toMatchObject({
    wasteVolume: 40,
    left: { volume: 0 },
    isEmpty: true,
  });
  expect(store.find(BATCH_WITHDRAWALS, { batchId: first.id })).toMatchObject([{ volume: 50 }]);
  await ask(DELETE, { farm, id });
  expect([
    store.find(HARVEST_BATCHES, { harvestId: id }),
    store.find(BATCH_WITHDRAWALS, { batchId: first.id }),
  ]).toEqual([[], []]);
});

test.each([
  ['grows another variety as well', { Moltke: 25, Ingrid: 75 }, [112, 14]],
  ['has 0 % left of another', { Moltke: 100, Ingrid: 0 }, [84, 42]],
  ['has beds of both, without shares', { Moltke: null, Ingrid: null }, [100.8, 25.2]],
  ['grows something else by now', { Ingrid: 100 }, [84, 42]],
])('a harvest is shared out by the land of its variety: the second field %s', async (_, grown, parts) => {
  const { store, batches, create, large, small } = openPears();
  const grow = (id: string, varieties: object) =>
    store.change(FIELDS, id, {
      varieties: Object.entries(varieties).map(([name, percentage]) => {
        return { id: name, name, percentage, categoryId: 'global-pear' };
      }),
    });
  grow(large.id, { Moltke: 100 });
  grow(small.id, grown);
  await create();
  expect(batches().map(({ totalVolume }) => totalVolume)).toEqual(parts);
});

test('what a sale has taken from is neither corrected nor deleted, until the sale is gone', async () => {
  const { ask, farm, store, update, batches, create } = openPears();
  const key = (recordTry: number) => ({ recordKey: 'a', recordTry });
  const id = await create({}, key(1));
  const sale = { farmId: farm, reason: 'SALE', saleId: '1', volume: 10, pieces: 0, date: '2026-09-04' } as const;
  const sold = store.add(BATCH_WITHDRAWALS, { ...sale, batchId: batches()[1].id });
  const edit = () => ask(EDIT, { farm, id, input: { ...update, ...boxes(1, 1) } });
  const refused = (status: string) => ({ extensions: { status } });
  await expect(edit()).rejects.toMatchObject(refused('HARVEST_COULD_NOT_BE_UPDATED'));
  await expect(ask(DELETE, { farm, id })).rejects.toMatchObject(refused('HARVEST_COULD_NOT_BE_DELETED'));
  // Whoever has lost the first answer corrects what he has typed and presses again.
  await expect(create(boxes(1, 1), key(2))).rejects.toMatchObject(refused('HARVEST_COULD_NOT_BE_UPDATED'));
  expect(await create({}, key(3))).toBe(id);
  expect(batches().map(({ totalVolume }) => totalVolume)).toEqual([84, 42]);
  store.remove(BATCH_WITHDRAWALS, sold.id);
  await edit();
  await ask(DELETE, { farm, id });
});

test('sent again with its fields in another order, or another field, a harvest leaves each its own loss', async () => {
  const { farm, store, batches, create, large, small } = openPears();
  const { id: _, ...land } = store.get(FIELDS, small.id)!;
  const other = store.add(FIELDS, land);
  await create({}, { recordKey: 'a', recordTry: 1 });
  const waste = { farmId: farm, reason: 'WASTE', volume: 20, pieces: 0, date: '2026-09-04' } as const;
  const { batchId } = store.add(BATCH_WITHDRAWALS, { ...waste, batchId: batches()[1].id });
  const fieldOfLoss = () => store.get(HARVEST_BATCHES, batchId)!.fieldId;
  await create({ fieldIds: [small.id, large.id] }, { recordKey: 'a', recordTry: 2 });
  expect(fieldOfLoss()).toBe(small.id);
  await create({ fieldIds: [other.id, large.id] }, { recordKey: 'a', recordTry: 3 }); // it was never that field
  expect(fieldOfLoss()).toBe(other.id);
});

test('a deleted field stays on its harvests with the name that it had at last', async () => {
  const { ask, farm, store, create, large } = openPears();
  const id = await create();
  store.change(FIELDS, large.id, { name: 'Pears by the lake' });
  await ask('mutation ($farm: ID!, $id: ID!) { deleteField(locationId: $farm, id: $id) { id } }', {
    farm,
    id: large.id,
  });
  const { harvestById } = await ask(
    'query ($farm: ID!, $id: ID!) { harvestById(locationId: $farm, id: $id) { fields { id name areaSize } } }',
    { farm, id },
  );
  expect(harvestById.fields).toMatchObject([{ id: large.id, name: 'Pears by the lake' }, { name: 'Pears 2' }]);
});

test('list and totals agree, whatever they are filtered by, and pounds count as kilograms', async () => {
  const { ask, farm, create, small, store } = openPears();
  const before = (await ask(TOTALS, { farm })).getAggregatedHarvest;
  await create(boxes(8, 25, 'POUND'));
  const after = (await ask(TOTALS, { farm })).getAggregatedHarvest;
  expect(after.totalWeight - before.totalWeight).toBeCloseTo(90.7184, 6);
  expect([after.count - before.count, after.totalBoxes - before.totalBoxes]).toEqual([1, 8]);
  await create({ fieldIds: [small.id], quality: 2, teamIds: [] });
  // The field grows something else by now: the harvest is what it was.
  store.change(FIELDS, small.id, { varieties: [] });

  const filters = [
    [{ fieldVarieties: ['Moltke'] }, { varieties: ['Moltke'] }, 2],
    [{ fieldCategoryIds: ['global-pear'] }, { fieldCategoryIds: ['global-pear'] }, 2],
    [{ fieldIds: [small.id], quality: 2 }, { fieldIds: [small.id], quality: 2 }, 1],
    [
      { fieldIds: [small.id], dateFrom: '2026-09-03', dateTo: '2026-09-03' },
      { fieldIds: [small.id], dateFrom: '2026-09-03', dateTo: '2026-09-03' },
      2,
    ],
    [{ fieldIds: [small.id], dateFrom: '2026-09-04' }, { fieldIds: [small.id], dateFrom: '2026-09-04' }, 0],
  ] as const;
  for (const [listFilter, totalsFilter, count] of filters) {
    const { getHarvest } = await ask(LIST, { farm, filterBy: listFilter });
    const { getAggregatedHarvest } = await ask(TOTALS, { farm, filterBy: totalsFilter });
    expect([getHarvest.totalElements, getAggregatedHarvest.count], JSON.stringify(listFilter)).toEqual([count, count]);
  }
});

test.each([
  [boxes(-1, 12), '-1'],
  [boxes(3, 0), 'box'],
  [boxes(1e9, 1e9), 'not an amount'],
  [pieces(-7), '-7'],
  [weight(-0.5), '-0.5'],
  [{ ...pieces(7), ...boxes(7, 12) }, 'one amount'],
  [{ countingUnit: 'PIECES' }, 'one amount'],
  [{ quality: 6 }, 'quality'],
  [{ variety: ' ' }, 'variety'],
  [{ pointInput: { x: 10, y: 999 } }, 'no such place'],
  [{ fieldIds: [] }, 'field'],
  [{ imageIds: ['1'] }, 'photo'],
  [{ teamIds: ['1'] }, 'team'],
  [{ teamMemberIds: ['1'] }, 'teamMember'],
  [{ teamLeadIds: ['99999'] }, 'no such member'],
])('no harvest is %j', async (wrong, message) => {
  const { create } = openPears();
  await expect(create(wrong)).rejects.toThrow(message);
});

test('the crew registers what it picks in its own jobs, and changes nothing of others', async () => {
  const { ask, store, farm, create, context, input, update } = openPears('crew');
  const jobs = store.find(JOBS, { farmId: farm, jobType: 'HARVEST' });
  const own = jobs.find(({ assignedAccountId }) => assignedAccountId === context.callerId)!;
  const others = jobs.find(({ assignedAccountId }) => assignedAccountId !== context.callerId)!;
  for (const jobId of [undefined, others.id]) await expect(create({ jobId })).rejects.toThrow('own jobs');
  const id = await create({ jobId: own.id });
  const told = store.find(NOTIFICATIONS, { entityId: id }).map(({ accountId }) => accountId);
  expect(told.sort()).toEqual(officeOf(store, farm).sort());
  await ask(EDIT, { farm, id, input: { ...update, ...boxes(6, 18) } });

  const office = openBackend('farmer', store);
  const { createHarvest } = await office.ask(CREATE, { farm, input: { ...input, jobId: own.id } });
  const edit = ask(EDIT, { farm, id: createHarvest.id, input: { ...update, ...boxes(6, 18) } });
  await expect(edit).rejects.toThrow('Somebody else');
  await expect(ask(DELETE, { farm, id: createHarvest.id })).rejects.toThrow('Somebody else');
  await ask(DELETE, { farm, id });
});

test('photos of others are neither shown nor deleted by who guesses their ids', async () => {
  const { ask, store, farm, create, context } = openPears();
  const deleteById = (fileId: string) =>
    ask('mutation ($id: ID!) { deleteHarvestImageById(fileId: $id) }', { id: fileId });
  const add = (change: object = {}) => {
    const upload = { farmId: farm, accountId: context.callerId, for: 'harvest' as const, ...change };
    return store.add(FILES, { key: 'k', filename: 'a.jpg', mimetype: 'image/jpeg', upload }).id;
  };
  const [own, second, other] = [add(), add(), add({ accountId: 'another' })];
  const [elsewhere, ofSale] = [add({ farmId: store.find(FARMS)[1].id }), add({ for: 'sale' })];
  for (const photo of [elsewhere, ofSale]) await expect(create({ imageIds: [photo] })).rejects.toThrow('photo');
  await expect(deleteById(ofSale)).rejects.toThrow('no photo of a harvest');
  await ask('mutation ($farm: ID!, $id: ID!) { deleteSaleImage(locationId: $farm, fileId: $id) }', { farm, id: own });
  expect(store.get(FILES, own)).toBeTruthy();
  const id = await create({ imageIds: [own] });
  await expect(deleteById(other)).rejects.toThrow('Somebody else');
  await expect(deleteById(own)).rejects.toThrow('A harvest has this photo');
  for (let press = 0; press < 2; press++) await deleteById(second);
  const remove = `mutation ($farm: ID!, $id: ID!, $file: ID!) { deleteHarvestImage(locationId: $farm, harvestId: $id, fileId: $file) }`;
  for (let press = 0; press < 2; press++) await ask(remove, { farm, id, file: own });
  expect([store.get(HARVESTS, id)!.imageIds, store.get(FILES, own), store.get(FILES, second)]).toEqual([
    [],
    undefined,
    undefined,
  ]);
});
