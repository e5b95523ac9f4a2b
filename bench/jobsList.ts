import type { Browser, Page } from '@playwright/test';
import { startServer } from '../backend/server';
import { serveBareApp } from './bareApp.ts';
import { app, fastest, openPhone, report, reportAmount } from './browser.ts';
import { getHeights, timeFrames, timeRows } from './lists.ts';

const ROUNDS = 7;
const JOB_COUNT = 10_000;
const SCROLLED = 1000;
/** How long people look at the fields before they open the jobs */
const LOOK_MS = 6000;

const HEIGHTS = getHeights('jobItem');

const openJobs = (page: Page) => page.getByRole('tab', { name: 'Jobs' }).click();

/** Scrolls through completed jobs until so many are there. Each page is to be asked for once. */
async function readPages(page: Page): Promise<void> {
  await openJobs(page);
  await page.getByText('In progress, To do').click();
  for (const status of ['In progress', 'To do', 'Completed'])
    await page.getByRole('checkbox', { name: status }).click();
  const offsets: number[] = [];
  page.on('request', (request) => {
    const body = request.postData();
    if (body?.includes('GetJobsTabData')) offsets.push(JSON.parse(body).variables.pageInput.offset);
  });
  await page.getByTestId('filterPickerSaveButton').click();
  await page.mouse.move(195, 500);
  while (Math.max(0, ...offsets) < SCROLLED) {
    await page.mouse.wheel(0, 1200);
    await page.waitForTimeout(10);
  }
  reportAmount('Requests for the pages of jobs', offsets.length, 'times', new Set(offsets).size);
}

/** The jobs of a farm with many seasons, against the list component with rows as high */
export async function benchJobsList(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app, jobCount: JOB_COUNT });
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

  const [ours, least]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await open(server.url);
    ours.push(await timeRows(page, openJobs, `${HEIGHTS}.length > 3`));
    const shown: number[] = await page.evaluate(HEIGHTS);
    heights = Array.from({ length: SCROLLED }, (_, row) => shown[row % shown.length]);
    await page.close();
    const barePage = await open(bare.url);
    least.push(await timeRows(barePage, openJobs, `document.body.innerText.includes('Job 3')`));
    await barePage.close();
  }
  report('First rows of the jobs', fastest(ours), fastest(least), 1.3);

  const page = await open(server.url);
  await readPages(page);
  const barePage = await open(bare.url);
  await openJobs(barePage);
  await barePage.mouse.move(195, 500);
  const frames: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    frames[0].push(await timeFrames(page));
    frames[1].push(await timeFrames(barePage));
  }
  report(`A frame while scrolling through ${SCROLLED} jobs`, fastest(frames[0]), fastest(frames[1]), 1.3);
  await context.close();
  await server.close();
  bare.close();
}
