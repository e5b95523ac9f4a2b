import { findLostControls } from './accessibility';
import { expect, test } from './fixtures';
import { goOnTour, TOUR } from './tour';

/** A browser that shows all twice as large has half of the window's width left. */
const WINDOWS = {
  'on the smallest phones': { width: 320, height: 568 },
  'at 200 %': { width: 195, height: 422 },
};

for (const [name, viewport] of Object.entries(WINDOWS)) {
  test.describe(name, () => {
    test.use({ viewport, watched: false });

    for (const [walk, way] of Object.entries(TOUR))
      test(`everything stays in the window: ${walk}`, async ({ page, server }) => {
        await goOnTour(way, page, server, async (place) =>
          expect.soft(await findLostControls(page), place).toEqual([]),
        );
      });
  });
}
