import type { Page } from '@playwright/test';
import { dayAt } from '../backend/days';
import { FARMS } from '../backend/features/farms';
import { categoryId } from '../backend/features/fields/categories';
import { FIELDS } from '../backend/features/fields/fields';
import { addHarvest } from '../backend/features/harvests/changes';
import { findAccountByEmail } from '../backend/features/people/accounts';
import { SALES } from '../backend/features/sales/records';
import type { Store } from '../backend/store/store';
import { expect, test } from './fixtures';

const thisYear = Number(dayAt('Europe/Oslo').slice(0, 4));

/** Plums of one variety that the farm had never harvested before, from two of its fields */
function pickPlums(store: Store): void {
  const farmId = store.find(FARMS)[0].id;
  const { id: callerId } = findAccountByEmail(store, 'manager@tillora.example')!;
  const year = thisYear - 1; // September is over
  const pick = (name: string, date: string, weight: number) => {
    const { id, varieties } = store.first(FIELDS, { farmId, name })!;
    store.change(FIELDS, id, { varieties: [...varieties, { ...varieties[0], name: 'Jubileum' }] });
    addHarvest({ store, callerId, origin: '' }, farmId, {
      date,
      fieldIds: [id],
      categoryId: categoryId('GLOBAL', 'plum'),
      variety: 'Jubileum',
      quality: 4,
      countingUnit: 'WEIGHT',
      weightData: { weight, unit: 'KILOGRAM' },
    });
  };
  pick('Plommehagen', `${year}-09-03`, 260);
  pick('Eplehagen vest', `${year}-09-05`, 180);
}

const at = (page: Page) => {
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
  return {
    button,
    /** Opens a field of the form and presses one of its options. */
    choose: async (field: RegExp, option: string) => {
      await button(field).click();
      await page.getByRole('dialog').getByText(option, { exact: true }).click();
    },
    openTab: async (name: string) => {
      await page.getByText('More', { exact: true }).filter({ visible: true }).click();
      await page.getByRole('menuitem', { name }).click();
    },
  };
};

test('what is sold leaves the storage field by field, brings its revenue once, and comes back when the sale is deleted', async ({
  page,
  signIn,
  server: { store },
}) => {
  test.slow(); // two sales
  pickPlums(store);
  const known = store.find(SALES).length;
  const { button, choose, openTab } = at(page);

  const begin = async (customer: string, order: string, unit: string) => {
    await button('Add or create').click();
    await page.getByText('Add sale').click();
    await choose(/^Customer/, customer);
    await choose(/^Variety/, 'Jubileum');
    await button(/^Batch/).click();
    await page.getByRole('radio', { name: order }).click();
    await button('Ok').click();
    await choose(/^Count in/, unit);
  };
  const filterPlums = async () => {
    await button('Variety').click();
    await page.getByRole('dialog').getByText('Jubileum', { exact: true }).click();
  };

  await signIn('farmer@tillora.example');
  await begin('Ferjekiosken', 'Last In - First Out', 'Weight');
  await page.getByLabel('Amount (kg)').fill('440.001');
  await expect(page.getByText('Invalid amount')).toBeVisible();
  await page.getByLabel('Amount (kg)').fill('300');
  await expect(page.getByText("After this sale, you'll have 140 kg left")).toBeVisible();
  await page.getByLabel('Estimated price').fill('14');
  await page.getByRole('radio', { name: '4' }).click();
  await button('Save').dblclick();
  await page.getByText('300 kg Jubileum → Ferjekiosken').click();
  await expect(page.getByText(/Jubileum · 180\skg/)).toBeVisible();
  await expect(page.getByText(/Jubileum · 120\skg/)).toBeVisible();
  await button('Back').click();

  await begin('Frugtlageret', 'First In - First Out', 'Units');
  await page.getByLabel('Amount', { exact: true }).fill('10');
  await expect(page.getByText("After this sale, you'll have 20 kg left")).toBeVisible();
  await page.getByLabel('Estimated price').fill('9');
  await button(/Currency/).click();
  await page.getByPlaceholder('Search currency').fill('EUR');
  await page.keyboard.press('Enter');
  await page.getByRole('radio', { name: '5' }).click();
  await button('Save').click();
  await expect(page.getByText('120 kg (10 units) Jubileum → Frugtlageret')).toBeVisible();
  expect(store.find(SALES)).toHaveLength(known + 2);
  await filterPlums();
  await expect(page.getByText('4 200', { exact: true })).toBeVisible();
  await expect(page.getByText('1 080', { exact: true })).toBeVisible();

  await page.getByText('300 kg Jubileum → Ferjekiosken').click();
  await button('More').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await button('Delete').click();
  await expect(page.getByText('300 kg Jubileum → Ferjekiosken')).toBeHidden();
  await expect(page.getByText('4 200', { exact: true })).toBeHidden();
  await openTab('Storage');
  await choose(new RegExp(`^${thisYear}$`), 'All Seasons');
  await filterPlums();
  await expect(page.getByText('320 kg', { exact: true })).toBeVisible();
});
