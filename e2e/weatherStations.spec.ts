import { FARMS } from '../backend/features/farms';
import { STATION_ORDERS } from '../backend/features/weather/weather';
import { expect, test } from './fixtures';
import { readBounds } from './map';

test('a grower reads the weather in his field, and connects another station', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await readBounds(page); // the map has come to rest
  const temperatures = page.getByText(/^.?\d+°$/);
  await temperatures.first().click();
  await expect(page.getByText('Station name: Solberg')).toBeVisible();
  await expect(page.getByText(/^Delta T: \d/)).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByRole('button', { name: /^Weather Stations/ }).click();
  await page.getByRole('button', { name: 'Connect METOS Weather Station' }).click();
  await page.getByLabel('Public key').fill('wrong key');
  await page.getByLabel('Secret key').fill('secret');
  const connect = page.getByRole('button', { name: 'Connect', exact: true });
  await connect.click();
  await page.getByRole('button', { name: 'OK' }).click(); // the provider does not know the key
  await page.getByLabel('Public key').fill('key');
  await connect.click();
  await expect(temperatures).toHaveCount(3);
});

test('a station is ordered once: no step leads back to the form', async ({ page, signIn, server: { store } }) => {
  for (const { id } of store.find(FARMS)) store.change(FARMS, id, { country: 'DE' });
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByRole('button', { name: /^Weather Stations/ }).click();
  await page.getByRole('button', { name: 'Order Davis Weather Station' }).click();
  await page.getByRole('button', { name: /^Order Vantage Vue/ }).click();
  await page.getByLabel('Business name').fill('Solberg gård');
  await page.getByLabel('VAT-nr').fill('NO 123');
  await page.getByRole('button', { name: 'Confirm order' }).click();
  await expect(page.getByText('What will happen now?')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByText('Products and subscriptions')).toBeVisible();
  expect(store.find(STATION_ORDERS)).toMatchObject([{ price: '760,41 €', vatNumber: 'NO 123' }]);
});
