import type { Browser, Page } from '@playwright/test';
import { FIELDS } from '../backend/features/fields/fields';
import { startServer } from '../backend/server';
import { pressMap, readBounds } from '../e2e/map';
import { serveBareApp } from './bareApp.ts';
import { app, fastest, openPhone, report } from './browser.ts';
import { getHeights, timeFrames } from './lists.ts';

const ROUNDS = 3;
/** Of the farm, so that one field has a thousand */
const JOB_COUNT = 5000;
const ENTRIES = 1000;

/** Between the open and the full sheet, up and down again, by its upper edge */
async function dragSheet(page: Page): Promise<void> {
  const [open, full] = [300, 60];
  await page.mouse.move(150, open);
  await page.mouse.down();
  for (let step = 0; step <= 120; step++)
    await page.mouse.move(150, open + (full - open) * (1 - Math.abs(1 - step / 60)));
  await page.mouse.up();
}

async function openField(page: Page, address: string, { x, y }: { x: number; y: number }): Promise<void> {
  await page.goto(address);
  await readBounds(page);
  while (!(await page.getByTestId('sheetHeader').isVisible())) {
    await pressMap(page, { x, y }); // once what covers the map has gone
    await page.waitForTimeout(3000);
  }
  await page.getByRole('tab', { name: 'Jobs', exact: true }).last().click();
  await page.getByTestId('jobItem').filter({ visible: true }).first().waitFor();
}

/** The sheet over a field with many jobs, against the same sheet with nothing but a list as long */
export async function benchFieldDetails(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app, jobCount: JOB_COUNT });
  const ring = server.store.first(FIELDS, { name: 'Eplehagen øst' })!.geometry[0].slice(1);
  const middle = (axis: 'x' | 'y') => ring.reduce((sum, corner) => sum + corner[axis], 0) / ring.length;
  let heights: number[] = [];
  const bare = await serveBareApp('sheet', () => JSON.stringify({ heights }));
  const context = await openPhone(browser, server.url);
  const [ours, least]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await context.newPage();
    await openField(page, server.url, { x: middle('x'), y: middle('y') });
    const shown: number[] = await page.evaluate(getHeights('jobItem'));
    heights = Array.from({ length: ENTRIES }, (_, row) => shown[row % shown.length]);
    ours.push(await timeFrames(page, dragSheet));
    await page.close();
    const barePage = await context.newPage();
    await barePage.goto(bare.url);
    await barePage.getByText('Job 2', { exact: true }).waitFor();
    least.push(await timeFrames(barePage, dragSheet));
    await barePage.close();
  }
  report(`A frame while the sheet is dragged over ${ENTRIES} jobs`, fastest(ours), fastest(least), 1.3);
  await context.close();
  await server.close();
  bare.close();
}
