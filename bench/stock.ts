import type { Browser, Page } from '@playwright/test';
import { startServer } from '../backend/server';
import { serveBareApp } from './bareApp.ts';
import { app, fastest, openPhone, report, reportAmount } from './browser.ts';
import { getHeights, timeFrames, timeRows } from './lists.ts';
import { openLine } from './weakSignal.ts';

const ROUNDS = 5;
const MOVEMENT_COUNT = 5000;
const SCROLLED = 1000;
const LOOK_MS = 6000;
const HEIGHTS = getHeights('stockItem');

async function openInventory(page: Page): Promise<void> {
  await page.getByText('More', { exact: true }).click();
  await page.getByText('Inventory', { exact: true }).click();
  await page.getByText('Calcium nitrate').waitFor();
}
const openUsed = (page: Page) => page.getByText('Used', { exact: true }).click();

/** Scrolls until so many movements are there. */
async function readPages(page: Page): Promise<void> {
  let read = 0;
  page.on('request', (request) => {
    const body = request.postData();
    if (body?.includes('GetProductInventoryMovements')) read = JSON.parse(body).variables.pageInput.offset;
  });
  await page.mouse.move(195, 500);
  while (read < SCROLLED) {
    await page.mouse.wheel(0, 1200);
    await page.waitForTimeout(10);
  }
}

/** The inventory of a farm that has kept its books for many years, against the list component with rows as high */
async function benchInventory(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app, movementCount: MOVEMENT_COUNT });
  let heights: number[] = [];
  const bare = await serveBareApp('list', () => JSON.stringify({ heights }));
  const context = await openPhone(browser, server.url);
  const open = async (address: string) => {
    const page = await context.newPage();
    await page.goto(address);
    await page.getByRole('tab', { name: 'Jobs' }).waitFor();
    await page.waitForTimeout(LOOK_MS);
    return page;
  };
  const openBare = (page: Page) => page.getByRole('tab', { name: 'Jobs' }).click();

  const [ours, least]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await open(server.url);
    await openInventory(page);
    ours.push(await timeRows(page, openUsed, `document.body.innerText.match(/Used: -/g)?.length > 3`));
    const shown: number[] = await page.evaluate(HEIGHTS);
    heights = Array.from({ length: SCROLLED }, (_, row) => shown[row % shown.length]);
    await page.close();
    const barePage = await open(bare.url);
    least.push(await timeRows(barePage, openBare, `document.body.innerText.includes('Job 3')`));
    await barePage.close();
  }
  report(`First rows of ${MOVEMENT_COUNT} stock movements`, fastest(ours), fastest(least), 1.3);

  const page = await open(server.url);
  await openInventory(page);
  await openUsed(page);
  await readPages(page);
  const barePage = await open(bare.url);
  await openBare(barePage);
  await barePage.mouse.move(195, 500);
  const frames: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    frames[0].push(await timeFrames(page)); // the first one reads on
    frames[1].push(await timeFrames(barePage));
  }
  report(`A frame while scrolling through ${SCROLLED} movements`, fastest(frames[0]), fastest(frames[1]), 1.3);
  await context.close();
  await server.close();
  bare.close();
}

const ROWS = 10;
const AT_MOST_MS = 3000;
const STOCKS = `document.body.innerText.match(/Current stock|Product not purchased/g)?.length >= ${ROWS}`;

/** In the shed, where the bags are counted: each product asks for its own stock. */
async function benchProductChoice(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app });
  const line = await openLine();
  const context = await openPhone(browser, server.url, { proxy: { server: line.url } });
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    line.isWeak = false;
    const page = await context.newPage();
    await page.goto(server.url);
    await page.getByRole('button', { name: 'Add or create' }).click();
    await page.getByText('Add inventory movement').click();
    await page.getByText('Purchase', { exact: true }).waitFor();
    await page.waitForTimeout(LOOK_MS);
    line.isWeak = true;
    times.push(await timeRows(page, () => page.getByText('Purchase', { exact: true }).click(), STOCKS));
    await page.close();
  }
  reportAmount(`${ROWS} products with their stock on a weak signal`, fastest(times), 'ms', AT_MOST_MS);
  await context.close();
  await server.close();
  line.close();
}

export async function benchStock(browser: Browser): Promise<void> {
  await benchInventory(browser);
  await benchProductChoice(browser);
}
