import { expect, test } from 'vitest';
import type { SaleInput } from '../../schema/types';
import { openBackend } from '../../testing/openBackend';
import { PNG } from '../../testing/png';
import { FARMS, newFarm } from '../farms';
import { categoryId } from '../fields/categories';
import { FIELDS } from '../fields/fields';
import { FILES } from '../files';
import { addHarvest } from '../harvests/changes';
import { HARVESTS } from '../harvests/records';
import { CUSTOMERS } from './records';

const SALE = 'id status estimatedPrice currency batches { batchId volume pieceCount field { name } }';
const CREATE = `mutation ($farm: ID!, $input: SaleInput!) { sale: createSale(locationId: $farm, input: $input) { ${SALE} } }`;
const EDIT = `mutation ($farm: ID!, $id: ID!, $input: EditSaleInput!) {
  sale: editSale(locationId: $farm, saleId: $id, input: $input) { ${SALE} }
}`;
const act = (name: string) =>
  `mutation ($farm: ID!, $id: ID!) { sale: ${name}(locationId: $farm, saleId: $id) { ${SALE} } }`;
const TOTALS = `query ($farm: ID!, $field: ID) {
  getAggregatedSales(locationId: $farm, query: { filterBy: { varieties: ["Jubileum"], fieldId: $field } }) {
    count totalVolume totalRevenue currency
  }
  getAggregatedHarvestBatches(locationId: $farm, query: { filterBy: { varieties: ["Jubileum"] } }) {
    totalVolume soldVolume wasteVolume
  }
}`;

/** Plums of one variety: 260 kg picked on one field on 3 September, 180 kg on another on the 5th */
function openStore() {
  const backend = openBackend();
  const { store, context } = backend;
  const farm = store.find(FARMS)[0].id;
  const [first, second] = store.find(FIELDS, { farmId: farm }).map(({ id }) => id);
  const pick = (fieldId: string, date: string, weight: number) =>
    addHarvest(context, farm, {
      date,
      fieldIds: [fieldId],
      variety: 'Jubileum',
      categoryId: categoryId('GLOBAL', 'apple'),
      quality: 4,
      countingUnit: 'WEIGHT',
      weightData: { weight, unit: 'KILOGRAM' },
    });
  const harvests = [pick(first, '2026-09-03', 260), pick(second, '2026-09-05', 180)];
  const customer = store.add(CUSTOMERS, { farmId: farm, name: 'Torget', archived: false }).id;
  const input: SaleInput = {
    date: '2026-09-06',
    customerId: customer,
    estimatedPrice: 14,
    currency: 'NOK',
    quality: 4,
    variety: 'Jubileum',
    countingUnit: 'WEIGHT',
    weightData: { weight: 300, unit: 'KILOGRAM' },
    batchAllocation: 'LAST_IN_FIRST_OUT',
    harvestBatchDateFrom: '2026-01-01',
  };
  const ask = async (source: string, variables: object = {}, extensions?: Record<string, unknown>) =>
    backend.ask(source, { farm, ...variables }, extensions);
  const sell = async (change: Partial<SaleInput> = {}, extensions?: Record<string, unknown>) =>
    (await ask(CREATE, { input: { ...input, ...change } }, extensions)).sale;
  const totals = async (field?: string) => {
    const { getAggregatedSales, getAggregatedHarvestBatches } = await ask(TOTALS, { field });
    const [{ totalVolume, soldVolume, wasteVolume }] = getAggregatedHarvestBatches;
    const revenue = getAggregatedSales.map((sum: any) => `${sum.totalRevenue} ${sum.currency}`);
    return { revenue, left: totalVolume - soldVolume - wasteVolume };
  };
  return { ...backend, ask, farm, first, second, harvests, input, sell, totals };
}

const inBoxes: Partial<SaleInput> = {
  countingUnit: 'BOXES',
  weightData: null,
  boxData: { name: 'Crate', size: 12, unit: 'KILOGRAM', count: 10 },
  estimatedPrice: 9,
  currency: 'EUR',
  batchAllocation: 'FIRST_IN_FIRST_OUT',
};

test('storage, revenue and the share of each field agree, whatever is sold and taken back', async () => {
  const { ask, first, second, sell, totals } = openStore();
  const sale = await sell({}, { recordKey: 'a', recordTry: 1 });
  expect(await sell({}, { recordKey: 'a', recordTry: 2 })).toEqual(sale); // pressed twice
  expect(sale.batches.map(({ volume }: { volume: number }) => volume)).toEqual([180, 120]);
  expect(await totals()).toEqual({ revenue: ['4200 NOK'], left: 140 });
  expect((await totals(second)).revenue).toEqual(['2520 NOK']);
  expect((await totals(first)).revenue).toEqual(['1680 NOK']);

  await sell(inBoxes);
  expect(await totals()).toEqual({ revenue: ['4200 NOK', '1080 EUR'], left: 20 });
  await expect(sell({ weightData: { weight: 20.001, unit: 'KILOGRAM' } })).rejects.toMatchObject({
    extensions: { status: 'INVALID_SALE_VOLUME_PASSED' },
  });
  await ask(act('deleteSale'), { id: sale.id });
  expect(await totals()).toEqual({ revenue: ['1080 EUR'], left: 320 });
});

test.each([
  ['returned', 'returnSale', 440],
  ['cancelled', 'cancelSale', 140],
])('a sale that was %s brings nothing, and nothing comes back when it is deleted', async (_, end, left) => {
  const { ask, sell, totals, harvests, store } = openStore();
  const { id } = await sell();
  await ask(act(end), { id });
  expect(await totals()).toEqual({ revenue: [], left });
  await ask(act('deleteSale'), { id });
  expect(await totals()).toEqual({ revenue: [], left });
  const DELETE = 'mutation ($farm: ID!, $id: ID!) { deleteHarvest(locationId: $farm, harvestId: $id) { id } }';
  await ask(DELETE, { id: harvests[0].id }); // a deleted sale locks no harvest
  expect(store.get(HARVESTS, harvests[0].id)).toBeUndefined();
});

test('a sale that a colleague took back meanwhile takes nothing more out of storage when it is corrected late', async () => {
  const { ask, sell, totals } = openStore();
  const { id } = await sell({}, { recordKey: 'a', recordTry: 1 });
  await ask(act('returnSale'), { id });
  const weightData = { weight: 100, unit: 'KILOGRAM' as const };
  await expect(sell({ weightData }, { recordKey: 'a', recordTry: 2 })).rejects.toThrow('Somebody else was faster');
  expect(await totals()).toEqual({ revenue: [], left: 440 });
});

test('a price is one for a pound where the farm counts in pounds, and past revenue stays', async () => {
  const { ask, farm, store, sell, totals, input } = openStore();
  store.change(FARMS, farm, { areaUnit: 'ACRES' });
  const pounds = { weight: 100, unit: 'POUND' as const };
  const { id, estimatedPrice } = await sell({ weightData: pounds, estimatedPrice: 2.5 });
  expect([estimatedPrice, (await totals()).revenue]).toEqual([2.5, ['250 NOK']]);
  const { date, customerId, quality, currency } = input;
  const terms = { date, customerId, quality, currency };
  expect((await ask(EDIT, { id, input: { ...terms, estimatedPrice: 3 } })).sale.estimatedPrice).toBe(3);
  store.change(FARMS, farm, { areaUnit: 'HECTARE' });
  expect((await totals()).revenue).toEqual(['300 NOK']);
  const inKilograms = (await ask(act('returnSale'), { id })).sale.estimatedPrice;
  expect(inKilograms).toBeCloseTo(3 / 0.453592, 5);
});

test('a farm that begins in winter can sell what it picked in autumn', () => {
  const [soldSince] = newFarm({ name: 'Nygård' }).featureFlags.flatMap(({ name, activationDate }) =>
    name === 'SALE' ? activationDate! : [],
  );
  expect(soldSince < `${new Date().getFullYear() - 1}`).toBe(true);
});

test('another picture of the same name takes the place of the first, and of nobody else', async () => {
  const { ask, store, farm } = openStore();
  const customers = store.find(CUSTOMERS, { farmId: farm }).slice(0, 2);
  const choosePicture = async ({ id, name }: (typeof customers)[number]) => {
    const file = new File([PNG], 'logo.png', { type: 'image/png' });
    const { picture } = await ask(
      'mutation ($farm: ID!, $file: Upload!) { picture: uploadCustomerImage(locationId: $farm, file: $file) { id filename } }',
      { farm, file },
    );
    const { customer } = await ask(
      `mutation ($farm: ID!, $id: ID!, $input: CustomerInput!) {
        customer: editCustomer(locationId: $farm, customerId: $id, input: $input) { image { id filename } }
      }`,
      { farm, id, input: { name, imageName: picture.filename } },
    );
    expect(customer.image).toEqual(picture);
    return picture.id;
  };
  const first = await choosePicture(customers[0]);
  const ids = [await choosePicture(customers[0]), await choosePicture(customers[1])];
  expect(customers.map(({ id }) => store.get(CUSTOMERS, id)!.imageId)).toEqual(ids);
  expect(store.get(FILES, first)).toBeUndefined(); // nobody sees it any more, whatever address he has
});
