import type { Browser, Page } from '@playwright/test';
import { startServer } from '../backend/server';
import { serveBareApp } from './bareApp.ts';
import { app, fastest, openPhone, report, reportAmount } from './browser.ts';

const ROUNDS = 7;
const JOB_COUNT = 10_000;
const SCROLLED = 1000;
/** How long people look at the fields before they open the jobs */
const LOOK_MS = 6000;

/** The heights of the cards on screen, with the gap below each */
const HEIGHTS = `[...document.querySelectorAll('[data-testid="jobItem"]')]
  .filter((card) => card.offsetHeight > 0).map((card) => card.offsetHeight + 8)`;

const openJobs = (page: Page) => page.getByRole('tab', { name: 'Jobs' }).click();

/** Milliseconds from the press on "Jobs" until the condition holds */
async function timeRows(page: Page, condition: string): Promise<number> {
  await page.evaluate(`addEventListener('click', () => {
    const start = performance.now();
    const look = () => (${condition}) ? (window.benchRows = performance.now() - start) : requestAnimationFrame(look);
    requestAnimationFrame(look);
  }, { capture: true, once: true })`);
  await openJobs(page);
  return Number(await (await page.waitForFunction('window.benchRows')).jsonValue());
}

/** As much slower as a phone is than this machine */
const PHONE = 4;
/** A frame that comes sooner than a screen can show it is no gain. */
const SHORTEST_FRAME = 1000 / 60;

/** Milliseconds a frame on a phone while the wheel turns, down and up again */
async function timeFrames(page: Page): Promise<number> {
  await page.bringToFront();
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: PHONE });
  await page.evaluate(`
    window.benchFrames = [];
    const note = (now) => { window.benchFrames.push(now); requestAnimationFrame(note); };
    requestAnimationFrame(note);`);
  for (let step = 0; step < 120; step++) await page.mouse.wheel(0, step < 60 ? 1200 : -1200);
  const frame = await page.evaluate(
    `(window.benchFrames.at(-1) - window.benchFrames[0]) / (window.benchFrames.length - 1)`,
  );
  await session.detach(); // and with it the slowness
  return Math.max(SHORTEST_FRAME, Number(frame));
}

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
    ours.push(await timeRows(page, `${HEIGHTS}.length > 3`));
    const shown: number[] = await page.evaluate(HEIGHTS);
    heights = Array.from({ length: SCROLLED }, (_, row) => shown[row % shown.length]);
    await page.close();
    const barePage = await open(bare.url);
    least.push(await timeRows(barePage, `document.body.innerText.includes('Job 3')`));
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
