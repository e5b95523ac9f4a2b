import type { Page } from '@playwright/test';
import { findLostControls } from './accessibility';
import { expect, test } from './fixtures';
import { goOnTour, settle, TOUR } from './tour';

/** A browser that shows all twice as large has half of the window's width left. */
const AT_200_PERCENT = { width: 195, height: 422 };
const SMALLEST_PHONE = { width: 320, height: 568 };

// All is pressed where the room is least, and looked at on the smallest phones as well.
test.use({ viewport: AT_200_PERCENT, watched: false });

/** On a busy machine a row of tabs knows only after a while that it can be scrolled. */
const expectAllInside = (page: Page, place: string) =>
  expect
    .configure({ soft: true })
    .poll(() => findLostControls(page), { message: place, timeout: 5000 })
    .toEqual([]);

for (const [walk, way] of Object.entries(TOUR))
  test(`everything stays in the window: ${walk}`, async ({ page, server }) => {
    await goOnTour(way, page, server, async (place) => {
      await expectAllInside(page, `${place}, at 200 %`);
      await page.setViewportSize(SMALLEST_PHONE);
      await settle(page);
      await expectAllInside(page, `${place}, on the smallest phones`);
      await page.setViewportSize(AT_200_PERCENT);
    });
  });
