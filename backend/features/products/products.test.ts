import { expect, test } from 'vitest';
import type { ProductInput, ProductTreatmentInput } from '../../schema/types';
import { openBackend } from '../../testing/openBackend';
import { openJobs } from '../../testing/openJobs';
import { FARMS } from '../farms';
import { ACCOUNTS } from '../people/accounts';
import { LIBRARIES, LIBRARY_ACCESSES } from './libraries';
import { PRODUCTS, TREATMENTS } from './records';

const PRODUCTS_OF_FARM = `query ($locationId: ID!, $filterBy: LocationProductFilterInput!, $pageInput: PageInput) {
  page: locationProducts(locationId: $locationId, filterBy: $filterBy, pageInput: $pageInput) {
    totalElements
    content { id name type hasInventory library { id } governmentProductSpec { governmentProductId country } }
  }
}`;
const OFFERS = `query ($locationId: ID!, $filterBy: TreatmentFilterInput, $pageInput: PageInput) {
  page: getGovernmentTreatmentsForLocation(locationId: $locationId, filterBy: $filterBy, pageInput: $pageInput) {
    totalElements
    content { id productId productName }
  }
}`;
const TAKE = `mutation ($locationId: ID!, $ids: [ID!]!) {
  createLocationGovernmentTreatments(locationId: $locationId, governmentTreatmentIds: $ids) { id }
}`;

function open(country: string, person?: string) {
  const backend = openBackend(person);
  const { store } = backend;
  const locationId = store.first(FARMS, { country })!.id;
  const ask = (document: string, variables?: object) => backend.ask(document, { locationId, ...variables });
  const list = async (filterBy = {}, pageInput = {}) => (await ask(PRODUCTS_OF_FARM, { filterBy, pageInput })).page;
  const offers = async (filterBy = {}, pageInput = {}) => (await ask(OFFERS, { filterBy, pageInput })).page;
  const treatmentsOf = (productId: string) => store.find(TREATMENTS, { productId });
  return { ...backend, ask, list, locationId, offers, treatmentsOf };
}

test('each count is that of its list, also for the libraries of partners', async () => {
  const { ask, list } = open('DE');
  const { stats } = await ask(`query ($locationId: ID!) {
    stats: getLocationProductStats(locationId: $locationId) {
      totalProducts governmentProducts ownProducts
      partnersProductsStats { company { id } libraryProducts librariesStats { library { id } productsCount } }
    }
  }`);
  const count = async (filter: object) => (await list(filter, { limit: 1 })).totalElements;
  expect(stats.totalProducts).toBeGreaterThan(39);
  expect(stats).toMatchObject({
    totalProducts: await count({}),
    governmentProducts: await count({ fromGovernment: true }),
    ownProducts: await count({ isOwn: true }),
  });
  expect(stats.partnersProductsStats).toHaveLength(3);
  for (const { company, libraryProducts, librariesStats } of stats.partnersProductsStats) {
    expect(libraryProducts).toBe(await count({ companyId: company.id }));
    for (const { library, productsCount } of librariesStats)
      expect(productsCount).toBe(await count({ libraryId: library.id }));
  }
});

test('all members of a filter count together, and an empty text filters nothing', async () => {
  const { list } = open('NO');
  const names = async (filter: object) => (await list(filter)).content.map(({ name }: { name: string }) => name);
  expect(await names({ searchValue: '  SPRAY ' })).toEqual(['Spray sulfur 80', 'Weevil spray']);
  expect(await names({ searchValue: 'spray', productType: 'FUNGICIDE' })).toEqual(['Spray sulfur 80']);
  expect(await names({ searchValue: 'spray', hasInventory: false })).toEqual(['Weevil spray']);
  expect(await names({ searchValue: 'spray', fromGovernment: true })).toEqual([]);
  expect(await names({ searchValue: '' })).toEqual(await names({}));
});

test('treatments of one official product join one product, which leaves the list of offers until it is deleted', async () => {
  const { ask, list, offers, treatmentsOf } = open('DE');
  const before = await offers({}, { limit: 0, sortBy: [{ field: 'productName', direction: 'ASC' }] });
  const isNew = async (name: string) => (await list({ searchValue: name })).totalElements === 0;
  let offer = before.content[0];
  for (const one of before.content) if (await isNew(one.productName)) offer = one;
  const ids = before.content.filter((one: any) => one.productId === offer.productId).map(({ id }: any) => id);
  const [first, ...others] = ids;

  await ask(TAKE, { ids: [first] });
  await ask(TAKE, { ids: [first] }); // the first answer was lost
  await ask(TAKE, { ids: others });
  const { content } = await list({ searchValue: offer.productName });
  expect(content).toMatchObject([{ governmentProductSpec: { governmentProductId: offer.productId, country: 'DE' } }]);
  expect(treatmentsOf(content[0].id).map((one) => one.governmentTreatmentId)).toEqual(ids);
  expect((await offers({ productId: offer.productId })).totalElements).toBe(0);

  await ask(
    `mutation ($locationId: ID!, $id: ID!) { deleteLocationProduct(locationId: $locationId, productId: $id) { id } }`,
    content[0],
  );
  expect((await offers()).totalElements).toBe(before.totalElements);
});

test('the catalogue is searched as growers ask: by product, by crop, and by what is to be treated', async () => {
  const { offers } = open('DE');
  const find = async (searchValue: string) => {
    const { content } = await offers(
      { searchValue },
      { limit: 0, sortBy: [{ field: 'productName', direction: 'ASC' }] },
    );
    return [...new Set(content.map(({ productName }: { productName: string }) => productName))];
  };
  expect(await find(' Apfelwickler  apple ')).toEqual(['Diamidol 200 SC', 'Tortraxin WG']);
  expect(await find('lusotan')).toEqual(['Lusotan SC']);
});

test('what protects plants is of one type in Spain, and Norway has no catalogue', async () => {
  const spain = open('ES');
  const { content } = await spain.list({ fromGovernment: true });
  expect(new Set(content.map(({ type }: { type: string }) => type))).toEqual(new Set(['OTHER']));
  expect((await open('NO').offers()).totalElements).toBe(0);
});

test('copying a library again adds nothing, also after the copies were edited', async () => {
  const { ask, store, locationId } = open('NO');
  const library = store.first(LIBRARIES, { name: 'Berries' })!;
  const copy = () =>
    ask(
      `mutation ($locationId: ID!, $id: ID!) { copyLibraryTreatmentsToLocation(locationId: $locationId, libraryId: $id) { id } }`,
      library,
    );
  await copy();
  const count = () =>
    [PRODUCTS, TREATMENTS].map((kind) => store.find<object>(kind, { farmId: locationId } as object).length);
  const before = count();
  for (const { id } of store.find(PRODUCTS, { libraryId: library.id })) store.change(PRODUCTS, id, { name: 'Mine' });
  await copy();
  expect(count()).toEqual(before);

  const access = store.first(LIBRARY_ACCESSES, { farmId: locationId, libraryId: library.id })!;
  store.change(LIBRARY_ACCESSES, access.id, { status: 'REVOKED' });
  await expect(copy()).rejects.toThrow('no such');
});

const SCAB: ProductTreatmentInput = { categoryId: 'global-apple', amount: 1.5, unit: 'KILOGRAM_PER_HECTARE' };
const SULFUR: ProductInput = { name: 'Sulfur', type: 'FUNGICIDE', treatments: [SCAB] };
const CREATE = `mutation ($locationId: ID!, $input: ProductInput!) {
  product: createLocationProduct(locationId: $locationId, input: $input) { id treatments { id } ingredients { id name } }
}`;

test('an edit replaces what the forms show, and keeps all the rest', async () => {
  const { ask, store, treatmentsOf } = open('NO');
  const ingredients = [{ name: 'Sulfur', amount: 800, unit: 'g/Kg', active: true }];
  const input = { ...SULFUR, ingredients, productSpec: { note: 'Old stock', reEntryInterval: 2 } };
  const { id, treatments } = (await ask(CREATE, { input })).product;
  const held = store.get(PRODUCTS, id)!;
  store.change(PRODUCTS, id, {
    productSpec: { ...held.productSpec, governmentRemarks: 'Official' },
    ingredients: [{ ...held.ingredients[0], organicAmount: 3 }],
  });

  const UPDATE = `mutation ($locationId: ID!, $id: ID!, $input: UpdateProductInput!) {
    updateLocationProduct(locationId: $locationId, productId: $id, input: $input) {
      name productSpec { note reEntryInterval governmentRemarks } ingredients { name amount organicAmount } treatments { id }
    }
  }`;
  const edit = {
    name: 'Sulfur 80',
    type: 'FUNGICIDE',
    productSpec: { reEntryInterval: 0 },
    ingredients: [{ name: 'Sulfur' }],
  };
  expect((await ask(UPDATE, { id, input: edit })).updateLocationProduct).toEqual({
    name: 'Sulfur 80',
    productSpec: { note: null, reEntryInterval: 0, governmentRemarks: 'Official' },
    ingredients: [{ name: 'Sulfur', amount: null, organicAmount: 3 }],
    treatments,
  });

  const [{ id: treatmentId }] = treatments;
  const UPDATE_TREATMENT = `mutation ($locationId: ID!, $id: ID!, $treatmentId: ID!, $input: ProductTreatmentInput!) {
    updateLocationProductTreatment(locationId: $locationId, productId: $id, treatmentId: $treatmentId, input: $input) { id }
  }`;
  await ask(UPDATE_TREATMENT, { id, treatmentId, input: { ...SCAB, withholdingPeriod: 7, cultivationType: 'Tunnel' } });
  await ask(UPDATE_TREATMENT, { id, treatmentId, input: { ...SCAB, cultivationType: 'Tunnel' } });
  const [treatment] = treatmentsOf(id);
  expect(treatment).toMatchObject({ ...SCAB, id: treatmentId, cultivationType: 'Tunnel' });
  expect(treatment).not.toHaveProperty('withholdingPeriod');
});

test('products in stock and last treatments stay, and nobody reaches those of others', async () => {
  const { ask, list, store, treatmentsOf, context } = open('NO');
  const remove = (id: string) =>
    ask(
      `mutation ($locationId: ID!, $id: ID!) { deleteLocationProduct(locationId: $locationId, productId: $id) { id } }`,
      { id },
    );
  const [inStock] = (await list({ hasInventory: true })).content;
  await expect(remove(inStock.id)).rejects.toThrow('stock');

  const { id } = (await ask(CREATE, { input: SULFUR })).product;
  const REMOVE_TREATMENT = `mutation ($locationId: ID!, $id: ID!, $treatmentId: ID!) {
    deleteLocationProductTreatment(locationId: $locationId, productId: $id, treatmentId: $treatmentId) { id }
  }`;
  await expect(ask(REMOVE_TREATMENT, { id, treatmentId: treatmentsOf(id)[0].id })).rejects.toThrow('last');
  await remove(id);
  await remove(id); // somebody else was as fast, or the answer was lost

  const elsewhere = store.first(FARMS, { country: 'DE' })!;
  await expect(remove(store.first(PRODUCTS, { farmId: elsewhere.id })!.id)).rejects.toThrow('no such');
  const advisor = store.first(ACCOUNTS, { email: 'advisor@tillora.example' })!;
  await expect(remove(store.first(PRODUCTS, { accountId: advisor.id })!.id)).rejects.toThrow('no such');
  expect(context.callerId).not.toBe(advisor.id);
  const ACCOUNT_LIST = `query ($id: ID!) { accountProducts(accountId: $id, filterBy: {}) { totalElements } }`;
  await expect(ask(ACCOUNT_LIST, advisor)).rejects.toThrow('not your account');
});

test('whoever was planning with a product that is deleted can finish the job, with its tank mix', async () => {
  const { farm, ask, createJob, field, treatment, store } = openJobs();
  const originalTreatmentId = treatment('Aphid away', 'apple');
  const { productId } = store.get(TREATMENTS, originalTreatmentId)!;
  await ask(`mutation ($farm: ID!, $id: ID!) { deleteLocationProduct(locationId: $farm, productId: $id) { id } }`, {
    farm,
    id: productId,
  });
  expect(store.find(PRODUCTS, { farmId: farm, name: 'Aphid away' })).toEqual([]);

  const unit = 'KILOGRAM_PER_HECTARE';
  const job = await createJob({
    jobType: 'SPRAYING',
    fields: [field('Eplehagen øst')],
    treatments: [{ originalTreatmentId, amount: 0.14, unit }],
  });
  const { products } = job.jobConsumption.useFixedUnits;
  expect(products).toMatchObject([{ product: { name: 'Aphid away' }, amount: expect.closeTo(0.88, 1) }]);
});
