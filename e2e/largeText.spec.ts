import { findLostControls } from './accessibility';
import { expect, test } from './fixtures';
import { goOnTour, settle, TOUR } from './tour';

/** A browser that shows all twice as large has half of the window's width left. */
const AT_200_PERCENT = { width: 195, height: 422 };
const SMALLEST_PHONE = { width: 320, height: 568 };

// All is pressed where the room is least, and looked at on the smallest phones as well.
test.use({ viewport: AT_200_PERCENT, watched: false });

for (const [walk, way] of Object.entries(TOUR))
  test(`everything stays in the window: ${walk}`, async ({ page, server }) => {
    await goOnTour(way, page, server, async (place) => {
      expect.soft(await findLostControls(page), `${place}, at 200 %`).toEqual([]);
      await page.setViewportSize(SMALLEST_PHONE);
      await settle(page);
      expect.soft(await findLostControls(page), `${place}, on the smallest phones`).toEqual([]);
      await page.setViewportSize(AT_200_PERCENT);
    });
  });
