import type { Browser, Page } from '@playwright/test';
import { dayAt } from '../backend/days';
import { HARVESTS } from '../backend/features/harvests/records';
import { startServer } from '../backend/server';
import { serveBareApp } from './bareApp.ts';
import { app, fastest, openPhone, report, reportAmount } from './browser.ts';
import { getHeights, timeRows } from './lists.ts';
import { openLine } from './weakSignal.ts';

const ROUNDS = 7;
const HARVEST_COUNT = 10_000;
/** How long people look at the fields before they press anything */
const LOOK_MS = 6000;

const HEIGHTS = getHeights('harvestItem');
const HAS_TOTALS = `/entries[^]*pieces/.test(document.body.innerText)`;

async function open(page: Page, address: string): Promise<Page> {
  await page.goto(address);
  await page.getByRole('tab', { name: 'Jobs' }).waitFor();
  await page.waitForTimeout(LOOK_MS);
  return page;
}

/** The harvest of a large farm with what it adds up to, against the list component with rows as high */
async function benchTab(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app, harvestCount: HARVEST_COUNT });
  let heights: number[] = [];
  const bare = await serveBareApp('list', () => JSON.stringify({ heights }));
  const context = await openPhone(browser, server.url);
  const press = (name: string) => (page: Page) => page.getByRole('tab', { name }).click();
  const [ours, least]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await open(await context.newPage(), server.url);
    ours.push(await timeRows(page, press('Harvest'), `${HEIGHTS}.length > 3 && ${HAS_TOTALS}`));
    heights = await page.evaluate(HEIGHTS);
    await page.close();
    const barePage = await open(await context.newPage(), bare.url);
    least.push(await timeRows(barePage, press('Jobs'), `document.body.innerText.includes('Job 3')`));
    await barePage.close();
  }
  report(`First rows and totals of ${HARVEST_COUNT} harvests`, fastest(ours), fastest(least), 1.3);
  await context.close();
  await server.close();
  bare.close();
}

const AT_MOST_MS = 3000;

/** Between two rows of trees: the form knows what was picked last today. */
async function benchForm(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app });
  const { id: _, ...harvest } = server.store.find(HARVESTS).findLast(({ countingUnit }) => countingUnit === 'WEIGHT')!;
  const weightData = { weight: 4321, unit: 'KILOGRAM' } as const;
  server.store.add(HARVESTS, { ...harvest, weightData, date: dayAt('Europe/Oslo') });
  const line = await openLine();
  const context = await openPhone(browser, server.url, { proxy: { server: line.url } });
  const isFilledIn = `[...document.querySelectorAll('input')].some(({ value }) => value === '4321')`;
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    line.isWeak = false;
    const page = await open(await context.newPage(), server.url);
    await page.getByRole('button', { name: 'Add or create' }).click();
    await page.getByText('Add harvest').waitFor();
    line.isWeak = true;
    times.push(await timeRows(page, () => page.getByText('Add harvest').click(), isFilledIn));
    await page.close();
  }
  reportAmount('Starting values of a harvest on a weak signal', fastest(times), 'ms', AT_MOST_MS);
  await context.close();
  await server.close();
  line.close();
}

export async function benchHarvest(browser: Browser): Promise<void> {
  await benchTab(browser);
  await benchForm(browser);
}
