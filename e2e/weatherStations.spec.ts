import { expect, test } from './fixtures';
import { readBounds } from './map';

test('a grower reads the weather in his field, and connects another station', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await readBounds(page); // the map has come to rest
  const mild = page.getByText('14°', { exact: true });
  await mild.click();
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
  await expect(mild).toHaveCount(2);
});
