import { chromium, type Browser, type BrowserContext, type Page } from '@playwright/test';
import { signInAs } from '../e2e/fixtures';
import { getChromium } from '../scripts/chromium.ts';

export const launch = (): Promise<Browser> =>
  chromium.launch({
    executablePath: getChromium(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--disable-background-networking'],
  });

/** A phone on which the demo farm's owner is signed in */
export async function openPhone(browser: Browser, address: string): Promise<BrowserContext> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.goto(address);
  await signInAs(page, 'farmer@tillora.example');
  await page.getByText('Solberg gård').waitFor();
  await page.close();
  return context;
}

/** Milliseconds from opening the address until the condition holds in the page, looked at in every frame. */
export async function timeUntil(page: Page, address: string, condition: string): Promise<number> {
  await page.addInitScript(`
    const look = () => (${condition}) ? (window.benchReady = performance.now()) : requestAnimationFrame(look);
    requestAnimationFrame(look);
  `);
  await page.goto(address, { waitUntil: 'commit' });
  const ready = await page.waitForFunction('window.benchReady', undefined, { timeout: 60_000 });
  return Number(await ready.jsonValue());
}

export const median = (numbers: number[]): number => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)];

/** A person waits for `ours`; `bare` is the least that the same machine and stack need. */
export function report(name: string, ours: number, bare: number, limit: number): void {
  const ratio = ours / bare;
  const verdict = ratio <= limit ? 'ok' : 'TOO SLOW';
  console.log(
    `${name.padEnd(46)} ${ours.toFixed(0).padStart(6)} ms   bare ${bare.toFixed(0).padStart(6)} ms   ` +
      `${ratio.toFixed(2)} times (at most ${limit})  ${verdict}`,
  );
}
