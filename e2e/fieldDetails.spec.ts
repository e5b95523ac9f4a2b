import type { Page } from '@playwright/test';
import { FIELDS } from '../backend/features/fields/fields';
import { HARVESTS } from '../backend/features/harvests/records';
import type { RunningServer } from '../backend/server';
import { expect, test } from './fixtures';
import { leadMap, pressMap, readBounds } from './map';

async function pressField(page: Page, { store }: RunningServer, name: string): Promise<void> {
  const ring = store.first(FIELDS, { name })!.geometry[0].slice(1);
  const middle = (axis: 'x' | 'y') => ring.reduce((sum, corner) => sum + corner[axis], 0) / ring.length;
  await pressMap(page, { x: middle('x'), y: middle('y') });
}

const chosenTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true, selected: true });
const heading = (page: Page, name: string) => page.getByTestId('sheetHeader').getByRole('heading', { name });

/** Gives what tells at which heights the sheet has been in sight since. */
function watchSheet(page: Page) {
  const watching = page.evaluateHandle(() => {
    const heights = new Set<number>();
    const look = () => {
      const { top = innerHeight } = document.querySelector('[data-testid=sheetHeader]')?.getBoundingClientRect() ?? {};
      if (top < innerHeight) heights.add(Math.round(top));
      requestAnimationFrame(look);
    };
    look();
    return heights;
  });
  return async () => (await watching).evaluate((heights) => [...heights]);
}

test('a press on a field tells what was done there; its neighbour is one press away, and its harvest two', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('farmer@tillora.example');
  await readBounds(page);
  await expect(page.getByTestId('loader').filter({ visible: true })).toHaveCount(0); // it lies over the map
  const getHeights = watchSheet(page);
  await pressField(page, server, 'Eplehagen øst');
  await expect(heading(page, 'Eplehagen øst')).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('tab', { name: 'Notes', exact: true })).toBeInViewport({ ratio: 1 });
  expect(await getHeights(), 'It is there at once: whoever presses a tab must not miss it').toHaveLength(1);

  // On a tablet that is turned the field still has what the sheet leaves of the map.
  await leadMap(page, () => page.setViewportSize({ width: 1180, height: 820 }));
  const [west, , east] = await readBounds(page);
  expect(east - west).toBeLessThan(0.04);
  await leadMap(page, () => page.setViewportSize({ width: 390, height: 844 }));

  await page.getByRole('tab', { name: 'Cost', exact: true }).click();
  await expect(page.getByText('Total cost for field')).toBeVisible();

  await pressField(page, server, 'Plommehagen');
  await expect(heading(page, 'Plommehagen')).toBeVisible();
  await expect(chosenTab(page, 'Cost')).toBeVisible();

  // The sheet comes up by its header, and the list scrolls wherever it rests.
  await page.getByRole('tab', { name: 'Jobs', exact: true }).last().click();
  const jobs = page.getByTestId('jobItem').filter({ visible: true });
  await jobs.first().waitFor();
  await page.mouse.move(195, 700);
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 1500);
      const box = await jobs.last().boundingBox();
      return box!.y + box!.height;
    })
    .toBeLessThan(844);
  const header = (await page.getByTestId('sheetHeader').boundingBox())!;
  await page.mouse.move(150, header.y + 8);
  await page.mouse.down();
  await page.mouse.move(150, 200, { steps: 5 });
  await page.mouse.move(150, 40, { steps: 5 });
  await page.mouse.up();
  await expect.poll(async () => (await page.getByTestId('sheetHeader').boundingBox())!.y).toBeLessThan(60);

  const known = server.store.find(HARVESTS).length;
  await page.getByRole('tab', { name: 'Yield', exact: true }).click();
  await page.getByRole('button', { name: 'Add harvest' }).filter({ visible: true }).click();
  await page.getByLabel('Amount').fill('12');
  await page
    .getByRole('radio', { name: '4' })
    .or(page.getByRole('button', { name: '4', exact: true }))
    .first()
    .click();
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(chosenTab(page, 'Harvest')).toBeVisible();
  expect(server.store.find(HARVESTS)).toHaveLength(known + 1);
});

test('whoever has pressed another field while one is deleted stays there', async ({ page, signIn, server }) => {
  const { store } = server;
  await signIn('farmer@tillora.example');
  await readBounds(page);
  await expect(page.getByTestId('loader').filter({ visible: true })).toHaveCount(0); // it lies over the map
  await pressField(page, server, 'Eplehagen øst');
  await expect(heading(page, 'Eplehagen øst')).toBeInViewport({ ratio: 1 });
  let answer = () => {};
  const isTime = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/graphql', async (route) => {
    if (/mutation DeleteField\b/i.test(route.request().postData() ?? '')) await isTime;
    await route.continue();
  });
  const menu = page.getByRole('button', { name: 'More', exact: true }).filter({ visible: true }).last();
  await menu.click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Delete', exact: true }).filter({ visible: true }).last().click();
  await pressField(page, server, 'Plommehagen');
  await expect(heading(page, 'Plommehagen')).toBeVisible();
  answer();
  await expect(menu).toBeEnabled();
  await expect(heading(page, 'Plommehagen')).toBeVisible();
  expect(store.first(FIELDS, { name: 'Eplehagen øst' })).toBeUndefined();
});
