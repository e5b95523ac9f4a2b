import { join } from 'node:path';
import { expect, test as base, type Page } from '@playwright/test';
import { openDemo } from '../backend/seed/demo';
import { startServer, type RunningServer, type ServerOptions } from '../backend/server';
import { ahead, shiftClock } from '../scripts/testDay.mjs';
import { watchScreens } from './accessibility';

type Fixtures = {
  /** Settings of this test's own backend: `test.provide({ backend: { tokenSeconds: 5 } })` */
  backend: ServerOptions;
  server: RunningServer;
  /** Whether each screen is looked at for whoever has a keyboard or a screen reader: that takes as long as the way there */
  watched: boolean;
  /** Opens the app and signs a person in by pressing what a person presses. */
  signIn: (email: string) => Promise<void>;
};

/** Each test gets a backend and a demo farm of its own, so they run side by side. */
export const test = base.extend<Fixtures>({
  backend: [{}, { option: true }],
  server: async ({ backend }, provide) => {
    const server = await startServer({ appDir: process.env.APP_DIR ?? 'dist', store: openDemo(), ...backend });
    await provide(server);
    await server.close();
  },
  baseURL: async ({ server }, provide) => provide(server.url),
  watched: [true, { option: true }],
  context: async ({ context }, provide) => {
    await context.addInitScript(shiftClock, ahead);
    await provide(context);
  },
  page: async ({ page, watched }, provide, { project }) => {
    if (!watched) return provide(page);
    const watch = watchScreens(page, join(project.outputDir, 'seen'));
    await provide(page);
    expect(await watch.finish(), 'Nobody is kept from a screen').toEqual([]);
  },
  signIn: async ({ page }, provide) => provide((email) => signInAs(page, email)),
});

export async function signInAs(page: Page, email: string): Promise<void> {
  if (page.url() === 'about:blank') await page.goto('/');
  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Log in' }).click();
  const signInWindow = await opening;
  await signInWindow.getByRole('button', { name: email }).click();
}

export { expect } from '@playwright/test';

/** Requests get through again. What happens to those that are still on their way doesn't matter. */
export const mendLine = (page: Page): Promise<void> => page.unrouteAll({ behavior: 'ignoreErrors' });

/** The browser's back button. Pressed from within the page it follows what was done there, however busy the browser is. */
export const pressBack = (page: Page): Promise<void> => page.evaluate(() => history.back());
