import { openDemo } from '../backend/seed/demo';
import { startServer } from '../backend/server';
import { expect, test } from './fixtures';

test.use({ serviceWorkers: 'allow' });

test('the second start finds all code kept by the browser', async ({ page }) => {
  await page.goto('/');
  await page.evaluate('navigator.serviceWorker.ready');
  await page.reload();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  const sources = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.includes('/_expo/'))
      .map((entry) => (entry as PerformanceResourceTiming & { deliveryType: string }).deliveryType),
  );
  expect(new Set(sources)).toEqual(new Set(['cache-storage']));
});

test('a part of the app that a weak signal kept away is read again by itself', async ({ page }) => {
  await page.route(/-3of4\.js$/, (route) => route.abort(), { times: 2 });
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
});

test('the page keeps its colours where a browser darkens pages, and with a contrast theme', async ({ page }) => {
  await page.emulateMedia({ colorScheme: 'dark' });
  await page.goto('/');
  const logIn = page.getByRole('button', { name: 'Log in' });
  const drawn = await logIn.screenshot();
  const browser = await page.context().newCDPSession(page);
  await browser.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  expect(drawn.equals(await logIn.screenshot()), 'darkened').toBe(true);
  await page.emulateMedia({ forcedColors: 'active' });
  expect(drawn.equals(await logIn.screenshot()), 'with a contrast theme').toBe(true);
});

test('a script that a proxy adds to the page may stay away', async ({ page }) => {
  const added = 'https://proxy.example/count.js';
  await page.route('/', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace('</body>', `<script src="${added}"></script></body>`);
    await route.fulfill({ response, body });
  });
  let times = 0;
  await page.route(added, (route) => {
    times += 1;
    return route.abort();
  });
  await page.goto('/');
  await page.evaluate('navigator.serviceWorker.ready'); // it has kept all code
  await page.waitForTimeout(2000);
  expect(times).toBe(1);
});

test('the app opens in a dead spot, each time', async ({ page, context }) => {
  await page.goto('/');
  await page.evaluate('navigator.serviceWorker.ready'); // it has kept the page
  for (let round = 0; round < 12; round++) {
    await page.reload();
    await context.setOffline(true);
    await page.reload({ timeout: 20_000 });
    await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
    await context.setOffline(false);
  }
});

test('the app opens also while a proxy answers for a server that is down', async ({ page, server }) => {
  const app = await startServer({ appDir: server.url, store: openDemo() });
  const proxy = await startServer({ appDir: app.url, store: openDemo() });
  await page.goto(proxy.url);
  await page.evaluate('navigator.serviceWorker.ready'); // it has kept the page
  await app.close();
  await page.reload();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  await proxy.close();
});
