import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import decodeQR from 'qr/decode.js';
import { FIELDS } from '../backend/features/fields/fields';
import { HARVEST_BATCHES, HARVESTS } from '../backend/features/harvests/records';
import { expect, test } from './fixtures';

const PHOTOS = ['fence.jpg', 'deadTree.jpg', 'canister.jpg'].map((name) =>
  join(import.meta.dirname, '../backend/seed/pictures', name),
);

const getButton = (page: Page) => (name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** What a phone reads that is held against a picture */
async function readCode(page: Page, type: string, picture: Buffer): Promise<string> {
  const { width, height, data } = await page.evaluate(
    async (address) => {
      const image = new Image();
      image.src = address;
      await image.decode();
      const [width, height] = [400, Math.round((400 * image.height) / image.width)];
      const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
      context.drawImage(image, 0, 0, width, height);
      return { width, height, data: [...context.getImageData(0, 0, width, height).data] };
    },
    `data:${type};base64,${picture.toString('base64')}`,
  );
  return decodeQR({ width, height, data: Uint8Array.from(data) });
}

/** How much wider than its form something in it is: the browser pushes such a form aside, and nobody can pull it back. */
const getOverhang = (input: HTMLElement): number => {
  let form = input.parentElement!;
  while (getComputedStyle(form).overflowY !== 'auto') form = form.parentElement!;
  return form.scrollWidth - form.clientWidth;
};

test('what the crew picks adds up on the job, and what was entered by mistake leaves it again', async ({
  page,
  signIn,
}) => {
  test.slow(); // two forms on the way of one run
  const button = getButton(page);
  await signIn('crew@tillora.example');
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await page.getByText('Løkka').first().click();
  await button('Start now').click();
  for (const [kilograms, sum] of [
    ['430', '430'],
    ['270', '700'],
  ]) {
    await button('Add harvest').click();
    await page.getByLabel('Amount').fill(kilograms);
    expect(await page.getByLabel('Amount').evaluate(getOverhang)).toBe(0);
    await page.getByRole('radio', { name: '4' }).click();
    await button('Save').click();
    await expect(page.getByText(sum, { exact: true })).toBeVisible();
  }

  await button('Back').click();
  await button('Pause and leave').click();
  await expect(page.getByText('2 logs · Total amount: 700 kg')).toBeVisible();
  await button('View log').click();
  await page.getByText('270 kg Hystar').click();
  await button('More').click();
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await button('Delete').click();
  await expect(page.getByText('270 kg Hystar')).toBeHidden();
  await button('Back').click();
  await expect(page.getByText('1 log · Total amount: 430 kg')).toBeVisible();
});

test('a harvest of two fields lies in storage by what they have of its variety, and its label leads to its page', async ({
  page,
  signIn,
  server: { store },
}) => {
  test.slow(); // it reads two pictures
  const button = getButton(page);
  // 40 and 15 per cent of them are Discovery.
  const [most, least] = ['Eplehagen vest', 'Eplehagen øst'].map((name, index) => {
    const { id } = store.first(FIELDS, { name })!;
    return store.change(FIELDS, id, { areaSize: index ? 80_000 : 60_000 });
  });
  await signIn('farmer@tillora.example');
  await button('Add or create').click();
  await page.getByText('Add harvest').click();
  await button('Field').click();
  await button('View list').click();
  for (const { name } of [most, least]) await page.getByRole('checkbox', { name }).click();
  await button('Save').click();
  await button(/Unit \(size\)/).click();
  await button('New unit').click();
  await page.getByLabel('Name').fill('Lug');
  await page.getByLabel('Size').fill('18');
  await button('Save').click();
  await expect(page.getByText('Lug (18 kg)')).toBeVisible();
  await page.getByLabel('Amount').fill('7');
  await page.getByRole('radio', { name: '5' }).click();

  // One photo too many goes while all are still on their way, by an impatient thumb.
  let goOn = () => {};
  const removed = new Promise<void>((resolve) => (goOn = resolve));
  await page.route('**/graphql', async (route) => {
    if (route.request().postDataBuffer()?.includes('mutation UploadHarvestImage(')) await removed;
    await route.fallback();
  });
  await button('Photo').click();
  const choosing = page.waitForEvent('filechooser');
  await button('Open library').click();
  const unknown = test.info().outputPath('IMG_0815');
  await writeFile(unknown, 'Only a phone can draw this');
  await (await choosing).setFiles([...PHOTOS, unknown]);
  await expect(page.getByText(/^This browser can't show IMG_0815\./)).toBeVisible();
  await button('OK').click(); // the others are on their way
  const crosses = page.getByRole('button', { name: 'Delete' });
  await expect(crosses).toHaveCount(3);
  await crosses.first().dblclick();
  await expect(crosses).toHaveCount(2);
  goOn();
  await button('Save & Print').click();

  await expect(page.getByText('Harvest date')).toBeVisible();
  const harvest = store.find(HARVESTS).at(-1)!;
  expect(harvest.imageIds).toHaveLength(2);
  expect(store.find(HARVEST_BATCHES, { harvestId: harvest.id })).toMatchObject([
    { fieldId: most.id, totalVolume: 84 },
    { fieldId: least.id, totalVolume: 42 },
  ]);
  const address = await readCode(page, 'image/png', await page.screenshot());

  const share = async () => {
    const downloading = page.waitForEvent('download');
    await button('Share').click();
    return readFile(await (await downloading).path());
  };
  const file = await share();
  expect(file.subarray(0, 5).toString()).toBe('%PDF-');
  const picture = file.subarray(file.indexOf('stream\n', file.indexOf('/DCTDecode')) + 'stream\n'.length);
  expect(await readCode(page, 'image/jpeg', picture)).toBe(address);
  const browser = await page.context().newCDPSession(page);
  await browser.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  expect(file.equals(await share()), 'where the browser darkens pages').toBe(true);
  await page.emulateMedia({ colorScheme: 'dark', forcedColors: 'active' });
  expect(file.equals(await share()), 'with a contrast theme').toBe(true);

  await button('Back').click();
  await page.getByRole('tab', { name: 'Harvest' }).click();
  await expect(page.getByText('126 kg (7 units) Discovery')).toBeVisible();
  await page.goto(address);
  for (const text of ['Solberg gård', 'Eplehagen vest, Eplehagen øst', 'Apple (MABSD)', 'Discovery'])
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  store.remove(HARVESTS, harvest.id);
  await page.reload();
  await expect(page.getByText('This harvest is gone')).toBeVisible();
});
