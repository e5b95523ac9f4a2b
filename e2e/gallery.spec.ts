import { expect, test } from '@playwright/test';
import { createServer } from 'vite';

test('the gallery shows components', async ({ page }) => {
  const gallery = await createServer({ configFile: 'gallery/vite.config.mts', server: { port: 0 }, logLevel: 'warn' });
  await gallery.listen();
  await page.goto(`${gallery.resolvedUrls!.local[0]}gallery/?name=Buttons`);
  await expect(page.getByRole('button', { name: 'Register harvest' }).first()).toBeVisible();
  await gallery.close();
});
