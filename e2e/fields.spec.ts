import { FIELDS } from '../backend/features/fields/fields';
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
