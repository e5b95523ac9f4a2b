import { FARMS } from '../backend/features/farms';
import { FIELDS } from '../backend/features/fields/fields';
import { expect, test } from './fixtures';
import { getPlaces, pressMap } from './map';

test('a field drawn between the others gets a name and its crops, and stands on the map', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByRole('button', { name: 'Add field' }).click();
  await expect(page.getByText('Total area: 0.00 daa')).toBeVisible();
  const at = await getPlaces(page);
  for (const corner of [at(0.3, 0.1), at(0.7, 0.1), at(0.5, 0.25)]) await pressMap(page, corner);
  await page.getByRole('button', { name: 'Finish' }).click();
  const next = page.getByRole('button', { name: 'Next' }).filter({ visible: true });
  await next.click();

  await page.getByLabel('Field name').fill('Nyjordet');
  await next.click();
  await expect(page.getByRole('radio', { name: 'Rows' })).toBeChecked();
  await next.click();
  await page.getByRole('checkbox', { name: 'Plum' }).click();
  await page.getByRole('checkbox', { name: 'Apple' }).click();
  await next.click();
  const [apple, plum] = [page.getByLabel('Variety').first(), page.getByLabel('Variety').last()];
  await apple.fill('Aroma');
  await plum.fill('Opal');
  await page.getByLabel('Amount').first().fill('70');
  await page.getByRole('button', { name: 'Save' }).click();

  await expect(page.getByRole('tab', { name: 'Fields' })).toBeVisible();
  await pressMap(page, at(0.5, 0.15));
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible(); // it opens
  expect(server.store.find(FIELDS, { name: 'Nyjordet' })).toMatchObject([
    {
      fieldType: 'ROWS',
      varieties: [
        { name: 'Aroma', categoryId: 'global-apple', percentage: 70 },
        { name: 'Opal', categoryId: 'global-plum', percentage: 30 },
      ],
    },
  ]);
});

test('a new name and one new detail leave the rest of a field as it was', async ({ page, signIn, server }) => {
  const { store } = server;
  const [farm] = store.find(FARMS, { country: 'NO' });
  store.change(FARMS, farm.id, { type: 'SWISS' }); // there, fields without a crop are completed first
  const [{ id, varieties }] = store.find(FIELDS, { name: 'Rundingen' });
  const field = store.change(FIELDS, id, { varieties: [{ ...varieties[0], categoryId: 'swiss-other' }] });

  await signIn('farmer@tillora.example');
  await pressMap(page, field.geometryHint!.circleCenter);
  await page.getByLabel('Field name').fill('Rundkjøringen');
  await page.getByRole('button', { name: 'Optional details' }).click();
  await page.getByLabel('Plant supplier').fill('Planteskolen Nes');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('button', { name: 'Save' })).toBeHidden();
  expect(store.get(FIELDS, id)).toMatchObject({ ...field, name: 'Rundkjøringen', treeSupplier: 'Planteskolen Nes' });
});
