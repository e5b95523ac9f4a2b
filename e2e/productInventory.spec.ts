import { FIELDS } from '../backend/features/fields/fields';
import { PRODUCTS, TREATMENTS } from '../backend/features/products/records';
import type { Store } from '../backend/store/store';
import { openJobs } from '../backend/testing/openJobs';
import { expect, test } from './fixtures';

/** A product that is new on the farm, and a job that will use some of it */
function addCopper(store: Store) {
  const jobs = openJobs('manager', store);
  const { farm: farmId } = jobs;
  const unit = 'KILOGRAM_PER_HECTARE';
  const { id: productId } = store.add(PRODUCTS, { farmId, name: 'Copper 50', type: 'FUNGICIDE', ingredients: [] });
  const { id: originalTreatmentId } = store.add(TREATMENTS, { farmId, productId, amount: 1, unit });
  const fieldId = jobs.field('Eplehagen øst');
  const hectares = store.get(FIELDS, fieldId)!.areaSize / 10_000;
  const plan = (kilograms: number) =>
    jobs.createJob({
      jobType: 'SPRAYING',
      fields: [fieldId],
      treatments: [{ originalTreatmentId, amount: kilograms / hectares, unit }],
    });
  return { ...jobs, plan, productId };
}

test('two purchases, a job and a count: the inventory says what lies on the shelf, also after corrections', async ({
  page,
  signIn,
  server: { store },
}) => {
  const { plan, finishJob, deleteJob } = addCopper(store);
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
  const text = (name: string | RegExp) => page.getByText(name, { exact: true }).filter({ visible: true }).last();
  /** From the create menu to the form of a product */
  const enter = async (type: string, amounts: Record<string, string>) => {
    await button('Add or create').click();
    await text('Add inventory movement').click();
    await text(type).click();
    await page.getByRole('textbox', { name: 'Search' }).filter({ visible: true }).fill(' Copper');
    await text('Copper 50').click();
    for (const [label, amount] of Object.entries(amounts)) await page.getByLabel(label).fill(amount);
  };
  const figures = (purchased: string, inStock: string, used: string) =>
    Promise.all(
      [purchased, inStock, used].map((figure) => expect(text(figure), `${purchased} ${inStock} ${used}`).toBeVisible()),
    );

  await signIn('farmer@tillora.example');
  await enter('Purchase', { 'Package size': '20', 'Number of packages': '10', 'Package price': '40' });
  await expect(text('Product inventory forecast')).toHaveCount(0); // of what was never bought
  await button('Save').click();
  await expect(text('200 kg · 400 NOK')).toBeVisible();
  await enter('Purchase', { 'Package size': '20', 'Number of packages': '5', 'Package price': '70' });
  await button('Save').click();
  await expect(text('100 kg · 350 NOK')).toBeVisible();

  const job = await plan(24);
  await finishJob(job.id);
  await enter('Recount', { 'Product amount': '270' });
  await button('Save').click();
  await expect(text('Recounted: -6 kg')).toBeVisible();
  await button('Search products').click();
  await page.getByPlaceholder('Search products').fill('copper');
  await figures('750', '675', '75');

  await plan(24);
  await enter('Purchase', { 'Package size': '12,5', 'Number of packages': '3' });
  await expect(text('283.5 kg')).toBeVisible();
  for (let step = 0; step < 3; step++) await button('Back').click();
  await button('Discard').click(); // what he has typed was kept until here

  await text('Purchased').click();
  await text('200 kg · 400 NOK').click();
  await button('More').click();
  await text('Edit').click();
  await page.getByRole('textbox', { name: 'Edit' }).fill('55');
  await button('Save').click();
  await expect(text('55 NOK')).toBeVisible();
  await button('Back').click();
  await figures('900', '810', '90');

  await text('Used').click();
  await text('Used: -24 kg').click();
  await button('Go to job').click();
  await expect(text('Copper 50')).toBeVisible();
  await button('Back').click();
  await expect(text('Used: -24 kg')).toBeVisible();

  await deleteJob(job.id);
  await text('In stock').click();
  await text('Used').click();
  await expect(text('Recounted: -30 kg')).toBeVisible();
  await text('In stock').click();
  await expect(text('Stock: 270 kg')).toBeVisible();
});

test('a product to count stays under the finger while the stocks of those above it arrive', async ({
  page,
  signIn,
  server: { store },
}) => {
  for (const { id, name } of store.find(PRODUCTS))
    store.change(PRODUCTS, id, { name: `${name}, water-dispersible granules, 80 %` });
  const text = (name: string) => page.getByText(name).filter({ visible: true });
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Add or create' }).click();
  await text('Add inventory movement').click();
  let answer = () => {};
  const isTime = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/graphql', async (route) => {
    if (route.request().postData()?.includes('getStockProductInventoryByProductId')) await isTime;
    await route.continue();
  });
  await text('Recount').click();
  const product = text('Scab stop 70');
  await expect(product).toBeInViewport();
  const place = await product.boundingBox();
  answer();
  await expect(text('Current stock').nth(2)).toBeVisible();
  expect(await product.boundingBox()).toEqual(place);
});
