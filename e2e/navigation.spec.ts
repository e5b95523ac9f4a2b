import { expect, test } from './fixtures';

test('a farmer finds his way through tabs, menus and farms', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('menuitem', { name: 'Hours' }).click();
  await page.getByRole('button', { name: 'Solberg gård' }).click();
  await page.getByRole('button', { name: 'Viña Solberg' }).click();
  // Other tabs there, and the farm is remembered.
  await expect(page.getByRole('tab', { name: 'Cuaderno' })).toBeVisible();
  await page.reload();
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByRole('button', { name: 'Add sale' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Viña Solberg' })).toBeVisible();
});

test('the back button of the browser leaves a screen, and not the app', async ({ page, signIn }) => {
  await signIn('crew@tillora.example');
  await page.getByRole('button', { name: 'Notifications' }).click();
  await expect(page.getByRole('button', { name: 'Back' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
  // The same after the app's own way back
  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('tab', { name: 'Notes' }).click();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Fields' })).toHaveAttribute('aria-selected', 'true');
});
