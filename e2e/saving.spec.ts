import type { Page, Route } from '@playwright/test';
import { FARMS } from '../backend/features/farms';
import { FIELDS } from '../backend/features/fields/fields';
import { expect, pressBack, test } from './fixtures';
import { getPlaces, pressMap } from './map';

/** Holds back each request that makes a field until the test lets it go on. */
async function holdSaves(page: Page) {
  const held: Route[] = [];
  await page.route('**/graphql', (route) =>
    route.request().postData()?.includes('mutation CreateField') ? void held.push(route) : route.continue(),
  );
  return async () => {
    await expect.poll(() => held.length).toBe(1);
    return held.pop()!;
  };
}

test('a field whose answer was lost is corrected and saved again: one field, on the farm where it was drawn', async ({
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
  const [next, back, save] = ['Next', 'Back', 'Save'].map((name) =>
    page.getByRole('button', { name }).filter({ visible: true }),
  );
  const fillIn = async (name: string) => {
    await next.click();
    await page.getByLabel('Field name').fill(name);
    await next.click();
    await next.click(); // in rows
    await page.getByRole('checkbox', { name: 'Apple' }).click();
    await next.click();
    await page.getByLabel('Variety').fill('Aroma');
    await save.click();
  };
  const getSave = await holdSaves(page);
  await fillIn('Nyjordet');
  const first = await getSave();
  await expect(back).toBeDisabled();
  await pressBack(page); // waits, too
  await expect(page.getByLabel('Variety')).toHaveValue('Aroma');
  await first.fetch();
  await first.abort();
  await page.getByRole('alertdialog', { name: 'Network Error' }).getByRole('button', { name: 'OK' }).click();

  for (const title of ['Category', 'Field type', 'Field name', 'New field']) {
    await back.click();
    await expect(page.getByRole('heading', { name: title }).filter({ visible: true }).first()).toBeVisible();
  }
  await fillIn('Nyjorda');
  const second = await getSave();
  const [vineyard] = server.store.find(FARMS, { country: 'ES' });
  await page.evaluate((locationId) => (globalThis as any).tilloraPush({ locationId }), vineyard.id);
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
  await second.continue();
  const [home] = server.store.find(FARMS, { country: 'NO' });
  const getNew = () => server.store.find(FIELDS).filter(({ name }) => name.startsWith('Nyjord'));
  await expect.poll(getNew).toMatchObject([{ name: 'Nyjorda', farmId: home.id }]);

  // Nothing has led him away from his notifications. Behind them the form has done its work.
  await back.click();
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Fields' })).toBeVisible();
});
