import { FARMS } from '../backend/features/farms';
import { FIELDS } from '../backend/features/fields/fields';
import { areaOf } from '../backend/geometry';
import { pickParcels } from '../backend/parcels';
import { expect, test } from './fixtures';
import { getPlaces, HOLD_MS, leadMap, pressMap, pushFinger, readBounds, spreadFingers } from './map';

test('a grower draws a field corner by corner, and reads how large it is', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByRole('button', { name: 'Add field' }).click();
  await expect(page.getByText('Total area: 0.00 daa')).toBeVisible();

  const at = await getPlaces(page);
  const corners = [at(0.3, 0.4), at(0.7, 0.4), at(0.7, 0.6), at(0.3, 0.6)];
  await pressMap(page, corners[0]);
  await pressMap(page, at(0.5, 0.3));
  await page.getByRole('button', { name: 'Undo' }).click();
  for (const corner of corners.slice(1)) await pressMap(page, corner);
  await pressMap(page, corners[0]); // the first one again: the field is finished

  const area = areaOf({ geometry: [[...corners, corners[0]]], geometryHint: null }) / 1000;
  const readError = async () => {
    const shown = Number.parseFloat((await page.getByText('Total area').innerText()).replace(/[^\d.]/g, ''));
    return Math.abs(shown / area - 1);
  };
  await expect.poll(readError).toBeLessThan(0.03); // as exact as a finger on this screen, once the last press has arrived
  await leadMap(page, () => pushFinger(page, corners[2], at(0.6, 0.5)));
  expect(await readError()).toBeLessThan(0.03); // it moved the map, and not the corner under the finger
  await pushFinger(page, corners[2], at(0.5, 0.5), HOLD_MS);
  await expect.poll(readError).toBeGreaterThan(0.2); // held for a moment, the corner goes along
  await page.getByRole('button', { name: 'Undo' }).click();
  await spreadFingers(page, corners[2]);
  await expect.poll(readError).toBeLessThan(0.03); // the map is nearer, and the corner under the finger where it was
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText('Field name').first()).toBeVisible();
});

test('a new field is drawn on the land that was looked at, also after a look at the jobs', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await readBounds(page);
  await page.mouse.move(195, 300);
  await leadMap(page, () => page.mouse.wheel(0, -300));
  const [west, , east] = await readBounds(page);
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await page.getByRole('tab', { name: 'Fields' }).click();
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByRole('button', { name: 'Add field' }).click();
  await expect(page.getByText('Total area: 0.00 daa')).toBeVisible();
  const [left, , right] = await readBounds(page);
  expect(left).toBeCloseTo(west, 6);
  expect(right).toBeCloseTo(east, 6);
});

test('in Spain a press on a parcel of the registry does it', async ({ page, signIn, server }) => {
  const [farm] = server.store.find(FARMS, { country: 'ES' });
  server.store.change(FARMS, farm.id, { type: 'GLOBAL' }); // the others get their fields from their own registry
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Solberg gård' }).click();
  await page.getByRole('button', { name: 'Viña Solberg' }).click();
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toHaveCount(0); // neither above the map nor in the list
  await readBounds(page);
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByRole('button', { name: 'Add field' }).click();
  await expect(page.getByText('Source: SIGPAC')).toBeVisible();

  const [parcel] = pickParcels(16122, 20673).slice(6);
  const [[a, , c]] = parcel.geometry;
  await expect(async () => {
    await pressMap(page, { x: (a.x + c.x) / 2, y: (a.y + c.y) / 2 });
    await expect(page.getByText(parcel.registrationNumber)).toBeVisible({ timeout: 3000 }); // a second press would let go of it
  }).toPass(); // once the parcels are there
  await expect(page.getByText(`${(parcel.spanishSpec.surfaceArea! / 10_000).toFixed(2)} ha`)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Next' })).toBeEnabled();
});

test('a position that comes late leaves the map where the drawing has begun', async ({
  page,
  signIn,
  server,
  context,
}) => {
  for (const { id } of server.store.find(FIELDS)) server.store.remove(FIELDS, id); // else the map starts at the fields
  await context.grantPermissions(['geolocation']);
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Add or create' }).click();
  await expect(page.getByText('Total area: 0.00 daa')).toBeVisible();
  const [west, , east] = await readBounds(page);
  await pressMap(page, (await getPlaces(page))(0.5, 0.5));
  await expect(page.getByRole('button', { name: 'Undo' })).toBeEnabled();

  await context.setGeolocation({ latitude: 60.79, longitude: 10.7 });
  await page.waitForTimeout(1000);
  const [left, , right] = await readBounds(page);
  expect(right - left).toBeCloseTo(east - west, 5);
  // He can still ask for it.
  await page.getByRole('button', { name: 'Location' }).click();
  await expect(page.getByText('20 m')).toBeVisible();
});
