import type { Browser, Page } from '@playwright/test';
import { startServer } from '../backend/server';
import { serveBareApp } from './bareApp.ts';
import { app, fastest, openPhone, report } from './browser.ts';
import { getHeights, timeRows } from './lists.ts';

const ROUNDS = 7;
const TIMESHEET_COUNT = 20_000;
/** How long people look at the fields before they open the hours */
const LOOK_MS = 6000;

const HEIGHTS = getHeights('timesheetItem');
const HAS_SUMS = `/\\dh[^]*season/.test(document.body.innerText)`;

const openHours = (page: Page) => page.getByRole('dialog', { name: 'More' }).getByText('Hours').click();
const openBare = (page: Page) => page.getByRole('tab', { name: 'Jobs' }).click();

/** The hours of a farm with many seasons and their sums, against the list component with rows as high */
export async function benchHoursList(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app, timesheetCount: TIMESHEET_COUNT });
  let heights: number[] = [];
  const bare = await serveBareApp('list', () => JSON.stringify({ heights }));
  const context = await openPhone(browser, server.url);
  const open = async (address: string): Promise<Page> => {
    const page = await context.newPage();
    await page.goto(address);
    await page.getByRole('tab', { name: 'Jobs' }).waitFor();
    await page.waitForTimeout(LOOK_MS);
    return page;
  };

  const [ours, least]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await open(server.url);
    await page.getByRole('tab', { name: 'More' }).click();
    ours.push(await timeRows(page, openHours, `${HEIGHTS}.length > 3 && ${HAS_SUMS}`));
    heights = await page.evaluate(HEIGHTS);
    await page.close();
    const barePage = await open(bare.url);
    least.push(await timeRows(barePage, openBare, `document.body.innerText.includes('Job 3')`));
    await barePage.close();
  }
  report(`First rows and sums of ${TIMESHEET_COUNT} timesheets`, fastest(ours), fastest(least), 1.3);
  await context.close();
  await server.close();
  bare.close();
}
