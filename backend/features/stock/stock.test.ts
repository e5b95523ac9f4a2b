import { expect, test } from 'vitest';
import { addDays, dayAt } from '../../days';
import type { ProductUnitEnum, StockUnit } from '../../schema/types';
import type { Store } from '../../store/store';
import { openBackend } from '../../testing/openBackend';
import { openJobs } from '../../testing/openJobs';
import { FARMS } from '../farms';
import { FIELDS } from '../fields/fields';
import { PRODUCTS, TREATMENTS } from '../products/records';
import { STOCK_MOVEMENTS } from './records';

const MOVEMENT = 'id type productWeightChange productUnit productCostChange currency';
const STOCK = 'id productWeight plannedJobsProductWeight productUnit productCost currency product { name }';
const create = (what: string) => `mutation ($farm: ID!, $product: ID!, $input: ProductInventory${what}Input!) {
  answer: createProductInventory${what}(locationId: $farm, productId: $product, input: $input) { id }
}`;

const date = new Date().toISOString();
const today = dayAt('Europe/Oslo');

/** A product that is new on the farm, and what somebody does with it. */
function openStock(person?: string, shared?: Store) {
  const jobs = openJobs(person, shared);
  const { store, farm } = jobs;
  const name = 'Copper 50';
  const held = store.first(PRODUCTS, { farmId: farm, name });
  const product = (held ?? store.add(PRODUCTS, { farmId: farm, name, type: 'FUNGICIDE', ingredients: [] })).id;
  const use = { farmId: farm, productId: product, amount: 1, unit: 'KILOGRAM_PER_HECTARE' as ProductUnitEnum };
  const originalTreatmentId = (store.first(TREATMENTS, { productId: product }) ?? store.add(TREATMENTS, use)).id;
  const hectares = store.get(FIELDS, jobs.field('Eplehagen øst'))!.areaSize / 10_000;

  const ask = async (source: string, variables?: object, extensions?: Record<string, unknown>) =>
    (await jobs.ask(source, { farm, product, ...variables }, extensions)).answer;
  const treat = (kilograms: number) => ({
    treatments: [{ originalTreatmentId, amount: kilograms / hectares, unit: use.unit }],
  });
  return {
    ...jobs,
    ask,
    product,
    treat,
    buy: (packagesNumber: number, packageSize: number, packagePrice: number, more?: object, extensions?: object) => {
      const input = {
        date,
        packageSize,
        packagePrice,
        packagesNumber,
        packageUnit: 'KILOGRAM',
        currency: 'NOK',
        ...more,
      };
      return ask(create('Purchase'), { input }, extensions as Record<string, unknown>);
    },
    recount: (storeProductWeight: number, productUnit: StockUnit = 'KILOGRAM') =>
      ask(create('Recount'), { input: { date, storeProductWeight, productUnit } }),
    dispose: (productWeight: number, productUnit: StockUnit = 'KILOGRAM') =>
      ask(create('Dispose'), { input: { date, productWeight, productUnit } }),
    remove: (id: string) =>
      ask(
        'mutation ($farm: ID!, $id: ID!) { answer: deleteProductInventoryMovement(locationId: $farm, productInventoryMovementId: $id) { id } }',
        { id },
      ),
    reprice: (id: string, price: number) =>
      ask(
        `mutation ($farm: ID!, $id: ID!, $price: Float!) {
          answer: updateProductInventoryPurchasePrice(locationId: $farm, productInventoryMovementId: $id, packagePrice: $price) { packagePrice }
        }`,
        { id, price },
      ),
    plan: (kilograms: number) =>
      jobs.createJob({ jobType: 'SPRAYING', fields: [jobs.field('Eplehagen øst')], ...treat(kilograms) }),
    stock: () =>
      ask(`query ($farm: ID!, $product: ID!) {
        answer: getStockProductInventoryByProductId(locationId: $farm, productId: $product) { ${STOCK} }
      }`),
    costs: (filter: object = { productName: ' copper ' }) =>
      ask(
        `query ($farm: ID!, $filter: ProductInventoryCostStatsFilterInput) {
          answer: getProductInventoryCostStats(locationId: $farm, filter: $filter) { purchased stock used currency }
        }`,
        { filter },
      ),
    changes: async (filterBy: object = { productName: 'copper' }) => {
      const { content } = await ask(
        `query ($farm: ID!, $filterBy: ProductInventoryMovementFilterInput) {
          answer: getProductInventoryMovements(locationId: $farm, filterBy: $filterBy) { content { ${MOVEMENT} } }
        }`,
        { filterBy },
      );
      return content.map((one: any) => [one.type, one.productWeightChange, one.productCostChange]);
    },
  };
}

test('two purchases, a job and a count: corrected or deleted, everything after them follows', async () => {
  const { buy, plan, finishJob, deleteJob, recount, reprice, stock, costs, changes } = openStock('manager');
  expect(await stock()).toBeNull();
  const first = await buy(10, 20, 40);
  await buy(5, 20, 70);
  const job = await plan(24);
  expect(await stock()).toMatchObject({ productWeight: 300, plannedJobsProductWeight: 24, productUnit: 'KILOGRAM' });
  await finishJob(job.id);
  await recount(270);
  expect(await stock()).toMatchObject({ productWeight: 270, plannedJobsProductWeight: 0, productCost: 675 });
  expect(await costs()).toEqual({ purchased: 750, stock: 675, used: 75, currency: 'NOK' });

  await reprice(first.id, 55);
  expect(await costs()).toMatchObject({ purchased: 900, stock: 810, used: 90 });
  await deleteJob(job.id);
  expect(await stock()).toMatchObject({ productWeight: 270 });
  expect((await changes()).at(-1)).toEqual(['RECOUNT', -30, -90]);
});

test('a job that was finished before there was a stock never touches it', async () => {
  const { buy, plan, finishJob, updateJob, editCompletedDate, treat, stock } = openStock('manager');
  const early = await plan(24);
  await finishJob(early.id);
  await buy(1, 100, 10, { date: `${addDays(today, -7)}T10:00:00Z` }); // it was bought earlier, and is entered now
  await updateJob(early.id, treat(24));
  expect(await stock()).toMatchObject({ productWeight: 100 });

  const late = await plan(24);
  await finishJob(late.id);
  await editCompletedDate(late.id, `${addDays(today, -3)}T10:00:00`);
  expect(await stock()).toMatchObject({ productWeight: 76 });
  await editCompletedDate(late.id, `${addDays(today, -400)}T10:00:00`); // last year's work, noted late
  expect(await stock()).toMatchObject({ productWeight: 100 });

  await buy(1, 50, 10, { date: `${addDays(today, -30)}T10:00:00Z` }); // of two bills the older one is entered last
  const between = await plan(10);
  await finishJob(between.id);
  for (const { id } of [between, late]) await editCompletedDate(id, `${addDays(today, -20)}T10:00:00`);
  expect(await stock()).toMatchObject({ productWeight: 140 });
});

test('what is added to a job later was used when the job was done, before the count', async () => {
  const { buy, plan, finishJob, updateJob, recount, treat, stock, changes } = openStock('manager');
  await buy(1, 100, 10);
  const job = await plan(0);
  await finishJob(job.id);
  await recount(70);
  await updateJob(job.id, treat(24));
  expect(await stock()).toMatchObject({ productWeight: 70 });
  expect((await changes()).map(([, amount]: number[]) => amount)).toEqual([100, -6, -24]);
});

test('what an advisor has recommended from his own copy of a product comes out of the farm’s stock of it', async () => {
  const { buy, acceptJob, finishJob, deleteJob, stock, costs, product, store, farm, field } = openStock('manager');
  await buy(1, 100, 200);
  const advisor = openJobs('advisor', store);
  const { createdAt: _, id: __, farmId: ___, ...copper } = store.change(PRODUCTS, product, { takenFromId: 'offer' });
  const { id: productId } = store.add(PRODUCTS, { ...copper, accountId: advisor.me });
  const use = { accountId: advisor.me, productId, amount: 1, unit: 'KILOGRAM_PER_HECTARE' as ProductUnitEnum };
  const { id: originalTreatmentId } = store.add(TREATMENTS, use);
  const fieldId = field('Eplehagen øst');
  store.change(FIELDS, fieldId, { areaSize: 30_000 });
  const treatments = [{ originalTreatmentId, amount: 2, unit: use.unit }];
  const job = await advisor.recommendJob({ jobType: 'SPRAYING', fields: [fieldId], treatments });
  await acceptJob(job.id);
  expect(await stock()).toMatchObject({ productWeight: 100, plannedJobsProductWeight: 6 });
  await finishJob(job.id);
  expect(await stock()).toMatchObject({ productWeight: 94, plannedJobsProductWeight: 0 });
  expect(await costs()).toMatchObject({ used: 12 });
  const { getAggregatedProductsCost: cost } = await openBackend('manager', store).ask(
    `query ($farm: ID!, $id: ID!, $day: Date!) {
      getAggregatedProductsCost(locationId: $farm, filterBy: { fieldId: $id, dateFrom: $day, dateTo: $day }) {
        missingProductPrice productsCosts { totalCost }
      }
    }`,
    { farm, id: fieldId, day: today },
  );
  expect(cost).toEqual({ missingProductPrice: false, productsCosts: [{ totalCost: 12 }] });
  await deleteJob(job.id);
  expect(await stock()).toMatchObject({ productWeight: 100 });
});

test('a product that was deleted, and taken again from the catalogue, is what a job that was planned before uses up', async () => {
  const { plan, finishJob, product, store, ask } = openStock();
  const { id: _, ...copper } = store.change(PRODUCTS, product, { takenFromId: 'offer' });
  const job = await plan(24);
  await ask(`mutation ($farm: ID!, $product: ID!) {
    answer: deleteLocationProduct(locationId: $farm, productId: $product) { id } }`);
  store.add(PRODUCTS, copper);
  const { buy, stock } = openStock('farmer', store);
  await buy(1, 100, 200);
  expect(await stock()).toMatchObject({ productWeight: 100, plannedJobsProductWeight: 24 });
  await finishJob(job.id);
  expect(await stock()).toMatchObject({ productWeight: 76, plannedJobsProductWeight: 0 });
});

test('whoever counts has seen what was done by then, also yesterday’s work that is noted later, and nothing else', async () => {
  const { buy, plan, finishJob, editCompletedDate, recount, stock, changes } = openStock('manager');
  await buy(1, 100, 10, { date: `${addDays(today, -7)}T10:00:00Z` });
  const job = await plan(24);
  await recount(70);
  await finishJob(job.id);
  expect(await stock()).toMatchObject({ productWeight: 46 });
  await editCompletedDate(job.id, `${addDays(today, -1)}T10:00:00`);
  expect(await stock()).toMatchObject({ productWeight: 70 });
  expect(await changes()).toEqual(expect.arrayContaining([['RECOUNT', -6, -0.6]]));

  const early = await plan(10);
  await finishJob(early.id); // ticked off by mistake
  await recount(60);
  await editCompletedDate(early.id, `${addDays(today, 1)}T10:00:00`);
  expect(await stock()).toMatchObject({ productWeight: 50 });
  await editCompletedDate(early.id, `${today}T21:59:00`); // it was today after all
  expect(await stock()).toMatchObject({ productWeight: 60 });
});

test('a purchase that is corrected and sent again leaves what others did meanwhile', async () => {
  const { buy, store, stock } = openStock('manager');
  const farmer = openStock('farmer', store);
  await buy(10, 20, 40, {}, { recordKey: 'a', recordTry: 1 }); // the answer was lost
  await farmer.buy(1, 76, 100);
  await buy(15, 20, 40, {}, { recordKey: 'a', recordTry: 2 });
  expect(await stock()).toMatchObject({ productWeight: 376, productCost: 700 });
});

test('the stock outlives its first purchase, and goes with its last movement', async () => {
  const { buy, dispose, remove, stock, product, store, farm } = openStock();
  const first = await buy(1, 10, 30);
  const { id } = await buy(2, 50, 30, { packageUnit: 'POUND' });
  const waste = await dispose(1);
  await remove(first.id);
  await remove(first.id); // somebody else, or the answer was lost
  expect(await stock()).toMatchObject({
    productWeight: 44.3592,
    productUnit: 'KILOGRAM',
    product: { name: 'Copper 50' },
  });
  await remove(id);
  await remove(waste.id);
  expect(await stock()).toBeNull();
  expect(store.find(STOCK_MOVEMENTS, { farmId: farm, productId: product })).toEqual([]);
});

test('what is no sane movement is refused', async () => {
  const { buy, recount, dispose, reprice, stock } = openStock();
  await expect(recount(5)).rejects.toThrow('never purchased');
  await expect(buy(0, 20, 5)).rejects.toThrow('nothing');
  await expect(buy(1, 20, -5)).rejects.toThrow('price');
  await expect(buy(1e9, 1e9, 5)).rejects.toThrow('not an amount');
  const { id } = await buy(1, 20, 0);
  await expect(dispose(2, 'PIECES')).rejects.toThrow('KILOGRAM');
  await expect(dispose(-5)).rejects.toThrow();
  await expect(recount(-5)).rejects.toThrow();
  await expect(reprice(id, -5)).rejects.toThrow('price');
  const { id: large } = await buy(1e6, 1, 0);
  await expect(reprice(large, 1e9)).rejects.toThrow('not an amount');
  await expect(buy(1e6, 1, 1e9)).rejects.toThrow('not an amount');
  const { id: counted } = await recount(4);
  await expect(reprice(counted, 5)).rejects.toThrow('Only a purchase');
  expect(await stock()).toMatchObject({ productWeight: 4, productCost: 0 });
  await expect(openStock('crew').stock()).rejects.toThrow('role');
});

test('figures count their period, and money of the farm alone', async () => {
  const { buy, recount, costs, changes, store, farm } = openStock();
  await buy(1, 10, 30, { date: '2026-03-05T22:30:00Z' });
  await buy(1, 10, 50, { date: '2026-03-06T08:00:00Z' });
  await recount(25);
  const march5 = { productName: 'copper', dateFrom: '2026-03-04T23:00:00.000Z', dateTo: '2026-03-05T22:59:59.999Z' };
  expect(await costs(march5)).toEqual({ purchased: 30, stock: 100, used: 0, currency: 'NOK' });
  expect(await costs()).toMatchObject({ purchased: 80, used: -20 });
  expect(await changes(march5)).toEqual([['PURCHASE', 10, 30]]);
  expect(await costs({ productName: 'nothing' })).toEqual({ purchased: 0, stock: 0, used: 0, currency: 'NOK' });
  store.change(FARMS, farm, { currency: 'EUR' });
  expect(await costs()).toEqual({ purchased: 0, stock: 0, used: 0, currency: 'EUR' });
  for (const { id } of store.find(STOCK_MOVEMENTS, { farmId: farm })) store.remove(STOCK_MOVEMENTS, id);
  expect(await costs()).toBeNull();
});

test('the demo farm has one product below 0, and one that its planned jobs will use up', async () => {
  const { ask } = openStock();
  const { content } = await ask(`query ($farm: ID!) {
    answer: getStockProductInventories(locationId: $farm, pageInput: { sortBy: [{ field: "productName", direction: ASC }] }) { content { ${STOCK} } }
  }`);
  const short = content.filter((one: any) => one.productWeight > 0 && one.productWeight < one.plannedJobsProductWeight);
  const below = content.filter(({ productWeight }: any) => productWeight < 0);
  expect([short, below].map((found) => found.map(({ product }: any) => product.name))).toEqual([
    ['NPK 21-4-10'],
    ['Spray sulfur 80'],
  ]);
});
