/**
 * Takes pictures of a gallery page and prints where they lie, with all that the page complained about.
 *
 *   node gallery/shoot.mjs <Page> [width, or widths: 360,844x390] [state] [language, such as de] [size of texts, such as 2]
 *
 * Uses the running gallery (`npm run gallery`), or starts one for the moment.
 */
import { mkdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from '@playwright/test';

const [name, widths = '390', state, locale = 'en', text = '1'] = process.argv.slice(2);
const browserPath = process.env.CHROMIUM ?? '/usr/bin/chromium';

let address = 'http://127.0.0.1:5199';
let server;
if (!(await fetch(`${address}/gallery/`).catch(() => null))) {
  const { createServer } = await import('vite');
  server = await createServer({ configFile: 'gallery/vite.config.mts', server: { port: 0 } });
  await server.listen();
  address = server.resolvedUrls.local[0].replace(/\/$/, '');
}

const browser = await chromium.launch({ executablePath: browserPath });
const folder = join(tmpdir(), 'gallery');
mkdirSync(folder, { recursive: true });
for (const size of widths.split(',')) {
  const [width, height = 844] = size.split('x').map(Number);
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 2, locale });
  await page.routeWebSocket('**', () => {}); // else the page starts over whenever somebody saves a file
  page.on('pageerror', (error) => console.log(`ERROR ${error.message}`));
  page.on(
    'console',
    (message) => message.type() === 'error' && console.log(`console: ${message.text().slice(0, 400)}`),
  );
  page.on('response', async (answer) => {
    if (answer.status() === 500) console.log((await answer.text()).match(/"message":"(.*?)","/)?.[1] ?? answer.url());
  });
  const query = new URLSearchParams({ name, text, ...(state && { state }) });
  const open = async (timeout) => {
    await page.goto(`${address}/gallery/?${query}`);
    await page.waitForSelector('[data-testid=ready]', { timeout });
  };
  // The server may be starting again, or bundling a library that it has just met: then the second try works.
  await open(15_000)
    .catch(() => open(45_000))
    .catch(() => console.log('The page stays empty.'));
  await page.waitForTimeout(700); // pictures, and the motion of what opens at once
  const path = join(
    folder,
    `${[name, state, locale !== 'en' && locale, text !== '1' && `text${text}`, size]
      .filter(Boolean)
      .join('-')
      .replaceAll(/[^\w-]+/g, '_')}.png`,
  );
  await page.screenshot({ path, fullPage: true });
  console.log(path);
  await page.close();
}
await browser.close();
await server?.close();
