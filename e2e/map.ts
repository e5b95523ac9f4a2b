import { expect, type Page } from '@playwright/test';

type Bounds = [west: number, south: number, east: number, north: number];
const toMercator = (latitude: number) => Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360));

/** The map on the screen, once it has come to rest and everything on it is drawn */
async function readMap(page: Page) {
  // On a busy machine the last press has not moved it yet. A page where nothing more happens may never be told that
  // it is idle, so the wait has an end.
  await page.evaluate(
    () => new Promise((resolve) => setTimeout(() => requestIdleCallback(resolve, { timeout: 2_000 }), 50)),
  );
  const map = page.locator('[data-bounds]').filter({ visible: true }).last();
  const bounds = JSON.parse((await map.getAttribute('data-bounds'))!) as Bounds;
  return { bounds, box: (await map.boundingBox())! };
}

export const readBounds = async (page: Page): Promise<Bounds> => (await readMap(page)).bounds;

/** Does something that leads the map to another piece of land, such as a search, and waits until it has got there. */
export async function leadMap(page: Page, act: () => Promise<unknown>): Promise<void> {
  const before = await readBounds(page);
  await act();
  await expect.poll(() => readBounds(page)).not.toEqual(before);
}

/** Names places by their share of the map as it is now, from the left and from below. */
export async function getPlaces(page: Page) {
  const [west, south, east, north] = await readBounds(page);
  return (right: number, up: number) => ({ x: west + right * (east - west), y: south + up * (north - south) });
}

type Place = { x: number; y: number };

/** Where in the window a place on the ground is */
async function findPlace(page: Page, { x, y }: Place): Promise<Place> {
  const { bounds, box } = await readMap(page);
  const [west, south, east, north] = bounds;
  const [top, bottom, place] = [north, south, y].map(toMercator);
  return {
    x: box.x + ((x - west) / (east - west)) * box.width,
    y: box.y + ((top - place) / (top - bottom)) * box.height,
  };
}

/** Presses a place on the ground: x is the longitude, y the latitude. */
export async function pressMap(page: Page, place: Place): Promise<void> {
  const { x, y } = await findPlace(page, place);
  // Until the fields are drawn, people see that they load, and a press would meet only that.
  await page.waitForFunction(
    ([across, along]) => document.elementFromPoint(across!, along!)?.closest('[data-bounds]'),
    [x, y],
  );
  await page.mouse.click(x, y);
}

/** Zooms in with two fingers, of which one comes down on this place. */
export async function spreadFingers(page: Page, place: Place): Promise<void> {
  const { x, y } = await findPlace(page, place);
  const fingers = await page.context().newCDPSession(page);
  const put = (type: 'touchStart' | 'touchMove', way: number) =>
    fingers.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [
        { x, y: y - way, id: 0 },
        { x: x - 80, y: y + 80, id: 1 },
      ],
    });
  await leadMap(page, async () => {
    await put('touchStart', 0);
    for (const way of [20, 40, 60, 80]) await put('touchMove', way);
    await fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  });
}
