import { CAUSES } from '../backend/features/causes';
import { FARMS } from '../backend/features/farms';
import { PRODUCTS, TREATMENTS } from '../backend/features/products/records';
import { expect, test } from './fixtures';

test('a product of his own, written with decimal commas, reaches the server as the grower meant it', async ({
  page,
  signIn,
  server: { store },
}) => {
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();
  const pick = async (field: string | RegExp, option: string) => {
    await button(field).click();
    await page.getByText(option, { exact: true }).last().click();
  };

  await signIn('farmer@tillora.example');
  await button('Farm settings').click();
  await button(/^Products & Treatments/).click();
  await button('Add new product').click();
  await page.getByText('Create your own products').click();

  await button('Insecticide').click();
  await page.getByLabel('Product name').fill('Garlic spray');
  await button('Show optional details').click();
  await button('Add').click(); // general info
  await page.getByLabel('Register number').fill('2026.17');
  await button('Add').click(); // application requirements
  await page.getByLabel('Re-entry interval').fill('0');
  await button('Next').click();

  await expect(page.getByRole('heading', { name: 'Active ingredients' })).toBeVisible(); // the step before has buttons of that name
  await button('Add').click();
  await page.getByLabel('Ingredient name').fill('Allicin');
  await page.getByLabel('Ingredient amount').fill('12,5');
  await pick('Unit', 'g/l');
  await button('Next').click();

  await button('Strawberry (FRAAN)').click();
  await page.getByLabel('Application rate').fill('0,125');
  await pick(/Unit$/, 'l/ha');
  await page.getByLabel('Withholding period').fill('3');
  await button('Show optional details').click();
  await button('Add cause').click();
  await page.getByRole('checkbox', { name: 'Aphids' }).click();
  await button('Close').click();
  await button('Add').click(); // development stages
  await pick('From', 'Bud Burst');
  await pick('To', 'Flowering');
  await button('Add').click(); // application requirements
  await page.getByLabel('Max. applications').fill('4');
  await page.getByLabel('Application interval').fill('7');
  await button('Save').click();

  await expect(page.getByRole('heading', { name: 'My products and Treatments' })).toBeVisible();
  const farm = store.first(FARMS, { country: 'NO' })!;
  const [product, ...doubles] = store.find(PRODUCTS, { name: 'Garlic spray' });
  expect(doubles).toEqual([]);
  expect(product).toMatchObject({
    farmId: farm.id,
    type: 'INSECTICIDE',
    productSpec: { registrationNumber: '2026.17', reEntryInterval: 0 },
    ingredients: [{ name: 'Allicin', amount: 12.5, unit: 'g/L', active: true }],
  });
  expect(store.find(TREATMENTS, { productId: product.id })).toMatchObject([
    {
      categoryId: 'global-strawberry',
      amount: 0.125,
      unit: 'LITER_PER_HECTARE',
      withholdingPeriod: 3,
      causeIds: [store.first(CAUSES, { farmId: farm.id, name: 'Aphids' })!.id],
      plantMilestones: ['BUDBURST', 'LEAF_OUT', 'FLOWERING'],
      maxApplicationsVegetation: 4,
      applicationInterval: 7,
    },
  ]);
});
