import { dayAt } from '../backend/days';
import { FARMS } from '../backend/features/farms';
import { categoryId } from '../backend/features/fields/categories';
import { FIELDS } from '../backend/features/fields/fields';
import { addHarvest } from '../backend/features/harvests/changes';
import { BATCH_WITHDRAWALS } from '../backend/features/harvests/records';
import { findAccountByEmail } from '../backend/features/people/accounts';
import { expect, test } from './fixtures';

test('on a farm that weighs in pounds a spoilt batch is written off whole', async ({ page, signIn, server }) => {
  const { store } = server;
  const farm = store.find(FARMS)[0];
  store.change(FARMS, farm.id, { areaUnit: 'ACRES' });
  const { id: callerId } = findAccountByEmail(store, 'manager@tillora.example')!;
  addHarvest({ store, callerId, origin: '' }, farm.id, {
    date: dayAt('Europe/Oslo'),
    fieldIds: [store.first(FIELDS, { farmId: farm.id, name: 'Plommehagen' })!.id],
    categoryId: categoryId('GLOBAL', 'plum'),
    variety: 'Opal',
    quality: 4,
    countingUnit: 'WEIGHT',
    weightData: { weight: 40, unit: 'POUND' },
  });
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

  await signIn('farmer@tillora.example');
  await page.getByText('More', { exact: true }).click();
  await page.getByText('Storage', { exact: true }).click();
  const batch = page.getByTestId('inventoryItem').filter({ hasText: '40 lbs Opal' });
  await batch.click();
  await button('Loss').click();
  await expect(page.getByLabel('Amount (lbs)')).toHaveValue('40');
  await page.getByLabel('Comment').fill('Wasps');
  await button('Save').click();
  await expect(page.getByText('40 lbs', { exact: true }).last()).toBeVisible();
  for (const name of ['Sale', 'Loss']) await expect(button(name)).toBeDisabled();
  await button('Close').click();
  await expect(batch.getByText('0%', { exact: true })).toBeVisible();
  expect(store.find(BATCH_WITHDRAWALS, { comment: 'Wasps' })).toMatchObject([{ reason: 'WASTE', volume: 18.14368 }]);
});
