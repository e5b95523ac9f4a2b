import type { Page } from '@playwright/test';

/** Gives the heights of the cards on screen, with the gap below each. */
export const getHeights = (testId: string) => `[...document.querySelectorAll('[data-testid="${testId}"]')]
  .filter((card) => card.offsetHeight > 0).map((card) => card.offsetHeight + 8)`;

/** Milliseconds from the press that opens a list until the condition holds */
export async function timeRows(page: Page, open: (page: Page) => Promise<unknown>, condition: string): Promise<number> {
  await page.evaluate(`addEventListener('click', () => {
    const start = performance.now();
    const look = () => (${condition}) ? (window.benchRows = performance.now() - start) : requestAnimationFrame(look);
    requestAnimationFrame(look);
  }, { capture: true, once: true })`);
  await open(page);
  return Number(await (await page.waitForFunction('window.benchRows')).jsonValue());
}

/** As much slower as a phone is than this machine */
const PHONE = 4;
/** A frame that comes sooner than a screen can show it is no gain. */
const SHORTEST_FRAME = 1000 / 60;

async function turnWheel(page: Page): Promise<void> {
  for (let step = 0; step < 120; step++) await page.mouse.wheel(0, step < 60 ? 1200 : -1200);
}

/** Milliseconds a frame on a phone while something moves: unless told otherwise, the wheel turns down and up again. */
export async function timeFrames(page: Page, move = turnWheel): Promise<number> {
  await page.bringToFront();
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: PHONE });
  await page.evaluate(`
    window.benchFrames = [];
    const note = (now) => { window.benchFrames.push(now); requestAnimationFrame(note); };
    requestAnimationFrame(note);`);
  await move(page);
  const frame = await page.evaluate(
    `(window.benchFrames.at(-1) - window.benchFrames[0]) / (window.benchFrames.length - 1)`,
  );
  await session.detach(); // and with it the slowness
  return Math.max(SHORTEST_FRAME, Number(frame));
}
