import { chromium, type Browser, type BrowserContext, type BrowserContextOptions, type Page } from '@playwright/test';
import { signInAs } from '../e2e/fixtures';
import { appDir } from '../scripts/build.ts';
import { getChromium } from '../scripts/chromium.ts';

/** Another build can be measured in the way that journeys are tried on it. */
export const app = process.env.APP_DIR ?? appDir;

/** A busy machine may take its time. Only a failure waits this long. */
const LONGEST_WAIT_MS = 180_000;

export const launch = (): Promise<Browser> =>
  chromium.launch({
    executablePath: getChromium(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--disable-background-networking'],
  });

/** A phone on which the demo farm's owner is signed in */
export async function openPhone(
  browser: Browser,
  address: string,
  options?: BrowserContextOptions,
): Promise<BrowserContext> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, ...options });
  context.setDefaultTimeout(LONGEST_WAIT_MS);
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
  const ready = await page.waitForFunction('window.benchReady');
  return Number(await ready.jsonValue());
}

/** Whatever else the machine does can only add to a time. */
export const fastest = (times: number[]): number => Math.min(...times);

/** A person waits for `ours`; `bare` is the least that the same machine and stack need. */
export function report(name: string, ours: number, bare: number, limit: number): void {
  const ratio = ours / bare;
  const verdict = ratio <= limit ? 'ok' : 'TOO SLOW';
  console.log(
    `${name.padEnd(46)} ${ours.toFixed(0).padStart(6)} ms   bare ${bare.toFixed(0).padStart(6)} ms   ` +
      `${ratio.toFixed(2)} times (at most ${limit})  ${verdict}`,
  );
}

export function reportAmount(name: string, amount: number, unit: string, limit: number): void {
  const verdict = amount <= limit ? 'ok' : 'TOO MUCH';
  console.log(`${name.padEnd(46)} ${amount.toFixed(0).padStart(6)} ${unit} (at most ${limit})  ${verdict}`);
}
