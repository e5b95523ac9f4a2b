import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Locator, Page } from '@playwright/test';
import type axe from 'axe-core';
import { root } from '../scripts/run.ts';

const ENGINE = join(root, 'node_modules', 'axe-core', 'axe.min.js');
/** A dialog on its way out, or under another one */
const PASSIVE_DIALOG = '[aria-modal]:not([role])';
const OPTIONS: axe.RunOptions = {
  resultTypes: ['violations'],
  preload: false, // it would wait for videos
  rules: { 'color-contrast': { enabled: false } }, // the palette is given
};
const SERIOUS = ['serious', 'critical'];

/**
 * The journeys look at each place once among them: whoever comes first writes its name down. `folder` is emptied before
 * each run.
 */
function makeLedger(folder: string) {
  const getFile = (place: string) => join(folder, encodeURIComponent(place).slice(0, 200));
  mkdirSync(folder, { recursive: true });
  return {
    claim(place: string): boolean {
      try {
        writeFileSync(getFile(place), '', { flag: 'wx' });
        return true;
      } catch {
        return false;
      }
    },
    giveBack: (place: string) => rmSync(getFile(place), { force: true }),
  };
}

async function findFaults(at: Page, place: string): Promise<string[]> {
  if (!(await at.evaluate('Boolean(globalThis.axe)'))) await at.addScriptTag({ path: ENGINE });
  const looking = `axe.run({ exclude: ['${PASSIVE_DIALOG}'] }, ${JSON.stringify(OPTIONS)})`;
  const { violations } = (await at.evaluate(looking)) as axe.AxeResults;
  const serious = violations.filter(({ impact }) => SERIOUS.includes(impact ?? ''));
  const covered = (await at.evaluate(`(${findCoveredButtons})()`)) as string[];
  return [
    ...serious.map(({ id, nodes }) => `${place}: ${id}, ${nodes.length} times, as in ${nodes[0].html}`),
    ...covered.map((what) => `${place}: ${what}`),
  ];
}

/**
 * Looks at each screen and dialog of a journey, and tells what keeps people with a keyboard, a screen reader or a thick
 * thumb from it. It looks right before the first press there: whatever is to be pressed has come by then.
 */
export function watchScreens(page: Page, folder: string) {
  const faults = new Set<string>();
  const ledger = makeLedger(folder);
  const look = async (at: Page) => {
    const place = (await at.evaluate(`(${getPlace})()`)) as string;
    if (!ledger.claim(place)) return;
    const found = await findFaults(at, place).catch((error: unknown) => {
      ledger.giveBack(place);
      throw error;
    });
    if (found.length > 0) ledger.giveBack(place); // a second try looks again
    for (const fault of found) faults.add(fault);
  };

  const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
  const { click } = locators;
  locators.click = async function (this: Locator, options) {
    await this.waitFor();
    if (!(await this.page().opener())) await look(this.page()); // the window for signing in is no part of the app
    return click.call(this, options);
  };
  return {
    /** What was found, the screen included on which the journey has ended */
    async finish(): Promise<string[]> {
      locators.click = click;
      if (!page.isClosed()) await look(page);
      return [...faults];
    },
  };
}

/** Runs in the page: the route in front, and the dialogs over it */
function getPlace(): string {
  type Call = { action: string; details: string[] };
  const calls = (globalThis as { tilloraCalls?: Call[] }).tilloraCalls ?? [];
  const route = calls.findLast(({ action }) => action === 'logScreen')?.details[0] ?? document.title;
  const dialogs = [...document.querySelectorAll('[role=dialog], dialog')];
  return [route, ...dialogs.map(({ ariaLabel }) => ariaLabel ?? 'a dialog')].join(' > ');
}

/** What in front reaches beyond the window, where nobody can press or read it; a row that is pulled aside may. */
export const findLostControls = async (page: Page): Promise<string[]> =>
  (await page.evaluate(`(${findOutsideWindow})()`)) as string[];

/** Runs in the page */
function findOutsideWindow(): string[] {
  const canBePulled = (element: Element | null): boolean =>
    element !== null &&
    (['auto', 'scroll'].includes(getComputedStyle(element).overflowX) || canBePulled(element.parentElement));
  return [...document.querySelectorAll<HTMLElement>('button, input, textarea, [role=tab], [role=heading], h1, h2')]
    .filter(
      (element) =>
        element.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert], [aria-hidden=true]'),
    )
    .filter((element) => {
      const { left, right, width } = element.getBoundingClientRect();
      return width > 0 && (left < -1 || right > innerWidth + 1) && !canBePulled(element.parentElement);
    })
    .map(({ ariaLabel, innerText }) => ariaLabel ?? innerText);
}

/** Runs in the page: buttons whose invisible touch area takes the presses of another one */
function findCoveredButtons(): string[] {
  const kinds = ['button', 'tab', 'checkbox', 'radio', 'switch', 'link', 'menuitem', 'option'];
  const roles = kinds.map((kind) => `[role=${kind}]`).join();
  const all = [...document.querySelectorAll<HTMLElement>(`button, a, input, textarea, ${roles}`)];
  const getName = ({ ariaLabel, innerText }: HTMLElement) => `"${ariaLabel ?? innerText}"`;
  const found = new Set<string>();
  for (const area of document.querySelectorAll('div:empty')) {
    const owner = area.parentElement!;
    if (!all.includes(owner) || getComputedStyle(area).position !== 'absolute') continue;
    const touch = area.getBoundingClientRect();
    for (const other of all) {
      if (other.contains(owner) || owner.contains(other)) continue;
      const box = other.getBoundingClientRect();
      const left = Math.max(touch.left, box.left);
      const right = Math.min(touch.right, box.right);
      const top = Math.max(touch.top, box.top);
      const bottom = Math.min(touch.bottom, box.bottom);
      if (right - left < 2 || bottom - top < 2) continue;
      const [uppermost, ...below] = document.elementsFromPoint((left + right) / 2, (top + bottom) / 2);
      const next = below.find((element) => !owner.contains(element)) ?? null;
      if (uppermost === area && other.contains(next)) found.add(`${getName(owner)} covers a part of ${getName(other)}`);
    }
  }
  return [...found];
}
