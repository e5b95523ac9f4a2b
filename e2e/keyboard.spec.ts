import { expect, test } from './fixtures';
import { readBounds } from './map';

test('without a mouse a grower hears where he must not go, and draws a field', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await readBounds(page);
  await expect(page).toHaveTitle('Fields');
  const fields = page.getByRole('button', { name: 'Fields', exact: true });
  await fields.focus();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: /^Bekkeåkeren/ })).toBeFocused();
  await expect(page.getByRole('button', { name: /^Eplehagen vest .*Use protection equipment until/ })).toBeVisible();
  await page.keyboard.press('Enter');
  await expect(fields).toBeHidden();

  await page.getByRole('button', { name: 'Back' }).press('Enter');
  await page.getByRole('button', { name: 'Add or create' }).press('Enter');
  await page.getByRole('button', { name: 'Add field' }).press('Enter');
  await expect(page).toHaveTitle('New field');
  await readBounds(page);
  const map = page.getByRole('region', { name: 'Map' });
  for (const way of ['ArrowRight', 'ArrowDown', 'ArrowLeft']) {
    await map.press('Enter');
    const before = await readBounds(page);
    await map.press(way);
    await expect.poll(() => readBounds(page)).not.toEqual(before);
  }
  await expect(page.getByText('Total area')).not.toHaveText(/ 0\.00 /);
});
