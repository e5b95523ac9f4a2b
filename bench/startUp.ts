import type { Browser } from '@playwright/test';
import { startServer } from '../backend/server';
import { serveBareApp } from './bareApp.ts';
import { app, fastest, openPhone, report, timeUntil } from './browser.ts';

const ROUNDS = 7;

/** From opening the address to the farm on the screen, for somebody who is signed in. */
export async function benchStartUp(browser: Browser): Promise<void> {
  const empty = await serveBareApp('text');
  const server = await startServer({ appDir: app });
  const context = await openPhone(browser, server.url);

  // Looked for in what the page holds: to have it laid out in every frame would take a large page longer than a bare one.
  const open = async (address: string, condition: string) => {
    const page = await context.newPage();
    const time = await timeUntil(page, address, condition);
    await page.close();
    return time;
  };
  const [ours, bare]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    bare.push(await open(empty.url, `document.body?.textContent.includes('Hello')`));
    ours.push(await open(server.url, `document.body?.textContent.includes('Solberg gård')`));
  }
  report('Start to the farm, signed in', fastest(ours), fastest(bare), 1.5);
  await context.close();
  await server.close();
  empty.close();
}
