import { FARMS } from '../backend/features/farms';
import { PRODUCTS, TREATMENTS } from '../backend/features/products/records';
import { expect, test } from './fixtures';

test('a product from the official catalogue is there once, though the grower pressed twice on a slow line', async ({
  page,
  signIn,
  server: { store },
}) => {
  const search = (text: string) =>
    page.getByPlaceholder('Search', { exact: true }).filter({ visible: true }).fill(text);
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Solberg gård' }).click();
  await page.getByRole('button', { name: 'Solberg Obsthof' }).click();
  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByRole('button', { name: /^Products & Treatments/ }).click();
  await page.getByRole('button', { name: 'Add new product' }).click();
  await page.getByText('Government list').click();
  await expect(page.getByText('The official list of products in your country.')).toBeVisible();
  await search('lus');
  await page.getByRole('checkbox', { name: /Lusotan SC.*Apple/s }).click();
  await page.getByRole('checkbox', { name: /Lusotan SC.*Pear/s }).click();
  await page.route('**/graphql', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 800));
    await route.continue();
  });
  await page.getByRole('button', { name: 'Done' }).dblclick();

  await expect(page.getByRole('heading', { name: 'My products and Treatments' })).toBeVisible();
  await search('lus');
  await expect(page.getByText('Lusotan SC')).toHaveCount(1);
  const farm = store.first(FARMS, { country: 'DE' })!;
  const [product, ...doubles] = store.find(PRODUCTS, { farmId: farm.id, name: 'Lusotan SC' });
  expect(doubles).toEqual([]);
  expect(store.find(TREATMENTS, { productId: product.id }).map(({ categoryId }) => categoryId)).toEqual([
    'global-apple',
    'global-pear',
  ]);
});
