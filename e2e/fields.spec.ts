import { addDays, dayAt } from '../backend/days';
import { FARMS } from '../backend/features/farms';
import { FIELDS } from '../backend/features/fields/fields';
import { shiftClock } from '../scripts/testDay.mjs';
import { expect, mendLine, test } from './fixtures';
import { pressMap, readBounds } from './map';

test('a grower sees his fields, finds one by name, and opens it with a press', async ({ page, signIn, server }) => {
  await signIn('farmer@tillora.example');
  const [west, , east] = await readBounds(page);

  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByPlaceholder('Search fields').fill('xyz');
  await expect(page.getByText('No results')).toBeVisible();
  await page.getByPlaceholder('Search fields').fill('utsikten');
  // The map goes to the only field that is left.
  await expect
    .poll(async () => {
      const [left, , right] = await readBounds(page);
      return right - left;
    })
    .toBeLessThan((east - west) / 2);

  const [field] = server.store.find(FIELDS, { name: 'Utsikten' });
  await pressMap(page, middle(field.geometry[0]));
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();
});

const middle = (ring: { x: number; y: number }[]) => ({
  x: ring.reduce((sum, { x }) => sum + x, 0) / ring.length,
  y: ring.reduce((sum, { y }) => sum + y, 0) / ring.length,
});

test('without a signal nobody reads that his farm has no fields', async ({ page, signIn }) => {
  const isFieldList = (body: string | null) => body?.includes('GetFields') ?? false;
  await page.route('**/graphql', (route) =>
    isFieldList(route.request().postData()) ? route.abort() : route.continue(),
  );
  await signIn('farmer@tillora.example');
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  await mendLine(page);
  await retry.press('Enter', { timeout: 2000 }).catch(() => undefined); // the app may have tried again by itself
  await readBounds(page);
});

test('a field that was sprayed meanwhile is closed in an app that was open all the time', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('crew@tillora.example');
  await readBounds(page);
  const { id } = server.store.first(FIELDS, { name: 'Utsikten' })!;
  server.store.change(FIELDS, id, { reentryAllowedDate: '2099-05-06' });
  await page.getByRole('tab', { name: 'Notes' }).click();
  const fields = page.waitForResponse((answer) => answer.request().postData()?.includes('GetFields') ?? false);
  await page.getByRole('tab', { name: 'Fields' }).click();
  expect(await (await fields).text()).toContain('2099-05-06');
});

test('a browser that has no map for him says so, and lists the fields', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null; // no WebGL
  });
  await signIn('farmer@tillora.example');
  await expect(page.getByText("This browser can't show maps.")).toBeVisible();
  await page.getByRole('button', { name: /^Utsikten/ }).click();
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();
});

test('in an app that stays open overnight, a field opens on its day, and a new season begins with nothing sold', async ({
  page,
  signIn,
  server: { store },
}) => {
  const DAY_MS = 86_400_000;
  const tomorrow = addDays(dayAt('Europe/Oslo'), 1);
  for (const { id } of store.find(FARMS)) store.change(FARMS, id, { seasonCutoffDate: tomorrow.slice('2026-'.length) });
  store.change(FIELDS, store.first(FIELDS, { name: 'Utsikten' })!.id, { harvestAllowedDate: tomorrow });
  // Without a map, the signs of the fields are written in a list.
  await page.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  await page.clock.install({ time: Date.now() });
  await signIn('farmer@tillora.example');
  const field = page.getByRole('button', { name: /^Utsikten/ });
  await expect(field).toContainText('Earliest harvest');
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('menuitem', { name: 'Sales' }).click();
  const sales = page.getByTestId('saleItem');
  await expect(sales.first()).toBeVisible();

  shiftClock(DAY_MS);
  try {
    const asked = page.waitForRequest((request) => !!request.postData()?.includes(`"dateFrom":"${tomorrow}"`));
    await page.clock.fastForward(DAY_MS);
    await asked;
    await expect(sales).toHaveCount(0);
    await page.getByRole('tab', { name: 'Fields' }).click();
    await expect(field).not.toContainText('Earliest harvest');
  } finally {
    shiftClock(-DAY_MS); // other journeys follow on the same machine
  }
});
