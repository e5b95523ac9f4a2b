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

/** After so long a finger has taken the marker that it lies on. */
export const HOLD_MS = 600;

/** Moves fingers as the browser feels them, which a mouse never shows: each has its way, in steps. */
async function moveFingers(page: Page, ways: readonly (readonly Place[])[], holdMs = 0): Promise<void> {
  const fingers = await page.context().newCDPSession(page);
  const put = (type: 'touchStart' | 'touchMove' | 'touchEnd', step?: number) =>
    fingers.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: step === undefined ? [] : ways.map((way, id) => ({ ...way[step]!, id })),
    });
  await put('touchStart', 0);
  await page.waitForTimeout(holdMs);
  for (const step of ways[0]!.keys()) if (step > 0) await put('touchMove', step);
  await put('touchEnd');
}

/** Zooms in with two fingers, of which one comes down on this place. */
export async function spreadFingers(page: Page, place: Place): Promise<void> {
  const { x, y } = await findPlace(page, place);
  const ways = [0, 20, 40, 60, 80].map((way) => [
    { x, y: y - way },
    { x: x - 80, y: y + 80 },
  ]);
  await leadMap(page, () =>
    moveFingers(
      page,
      [0, 1].map((finger) => ways.map((step) => step[finger]!)),
    ),
  );
}

/** A finger comes down on one place and goes to another, after it has held still for a moment if it is told to. */
export async function pushFinger(page: Page, from: Place, to: Place, holdMs = 0): Promise<void> {
  const [start, end] = [await findPlace(page, from), await findPlace(page, to)];
  const way = [0, 0.2, 0.4, 0.6, 0.8, 1].map((part) => ({
    x: start.x + part * (end.x - start.x),
    y: start.y + part * (end.y - start.y),
  }));
  await moveFingers(page, [way], holdMs);
}
