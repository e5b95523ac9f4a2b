import type { Browser, Page } from '@playwright/test';
import { FARMS } from '../backend/features/farms';
import { FIELDS } from '../backend/features/fields/fields';
import { VALVES, ZONES } from '../backend/features/irrigation/records';
import { startServer } from '../backend/server';
import type { Store } from '../backend/store/store';
import { pressMap } from '../e2e/map';
import { app, fastest, openPhone, report } from './browser.ts';
import { openMap } from './maps.ts';

const PRESSES = 12;
/** For the pictures of the land, and for names that fade in */
const SETTLE_MS = 3000;
const FIELD_COUNT = 500;
const ZONE_COUNT = 60;
const FIELDS_OF_ZONE = Math.floor(FIELD_COUNT / ZONE_COUNT);

/** Each zone waters some neighbours, from a valve of its own. */
function addZones(store: Store): void {
  const farmId = store.find(FARMS)[0].id;
  const fields = store.find(FIELDS, { farmId });
  for (let index = 0; index < ZONE_COUNT; index++) {
    const own = fields.slice(index * FIELDS_OF_ZONE, (index + 1) * FIELDS_OF_ZONE);
    const name = `Zone ${index + 1}`;
    const flow = { flowRate: 900, flowRateUnit: 'LITER_PER_HOUR' as const };
    const valve = store.add(VALVES, { farmId, name, position: own[0].geometry[0][0], ...flow });
    store.add(ZONES, {
      farmId,
      name,
      type: 'DRIP',
      valveId: valve.id,
      geometries: own.map(({ geometry, geometryHint }) => ({ geometry, geometryHint })),
      covers: own.map(({ id }) => ({ fieldId: id, share: 1 })),
    });
  }
}

/** Notes when the pressed place was last drawn in another colour: only what has just been drawn can be read. */
const WATCH_COLOR = `
  const pixel = document.createElement('canvas').getContext('2d', { willReadFrequently: true });
  const look = () => {
    const map = [...document.querySelectorAll('canvas.maplibregl-canvas')].findLast((one) => one.offsetParent);
    if (!map || !window.benchPlace) return;
    const { left, top, width } = map.getBoundingClientRect();
    const [x, y] = [window.benchPlace.x - left, window.benchPlace.y - top].map((at) => (at * map.width) / width);
    pixel.clearRect(0, 0, 1, 1);
    pixel.drawImage(map, x, y, 1, 1, 0, 0, 1, 1);
    const [red, green, blue, isDrawn] = pixel.getImageData(0, 0, 1, 1).data;
    const color = [red, green, blue].join();
    if (!isDrawn || color === window.benchColor) return;
    window.benchColor = color;
    window.benchChange = performance.now();
  };
  const request = requestAnimationFrame.bind(window);
  window.requestAnimationFrame = (draw) => request((now) => { draw(now); look(); });
  addEventListener('click', ({ clientX: x, clientY: y }) => {
    window.benchPlace = { x, y };
    window.benchPress = performance.now();
    window.benchChange = 0;
  }, { capture: true });`;

/** Milliseconds from a press on the map until what it chose is drawn as chosen, or no longer so */
async function timePresses(page: Page, address: string, jobType: string, place: { x: number; y: number }) {
  await page.addInitScript(WATCH_COLOR);
  await openMap(page, address);
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByText('Create job', { exact: true }).click();
  await page.getByRole('button', { name: jobType, exact: true }).last().click();
  await page.getByRole('button', { name: 'Next' }).last().waitFor();
  await page.waitForTimeout(SETTLE_MS);
  const times: number[] = [];
  for (let press = 0; press < PRESSES; press++) {
    await pressMap(page, place);
    const answered = await page.waitForFunction('window.benchChange && window.benchChange - window.benchPress');
    times.push(Number(await answered.jsonValue()));
    await page.waitForTimeout(SETTLE_MS / 4);
  }
  return times.slice(1); // before the first press nobody knows the colour
}

/** An irrigation zone answers a press like a field. */
export async function benchPickers(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app, fieldCount: FIELD_COUNT });
  addZones(server.store);
  const [corner, , opposite] = server.store.find(FIELDS)[FIELDS_OF_ZONE * 30 + 4].geometry[0];
  const place = { x: (corner.x + opposite.x) / 2, y: (corner.y + opposite.y) / 2 };
  const [fields, zones] = [[], []] as number[][];
  for (let round = 0; round < 2; round++)
    for (const [times, jobType] of [
      [fields, 'Spray'],
      [zones, 'Irrigate/Fertigate'],
    ] as const) {
      const context = await openPhone(browser, server.url); // another page of the last one would go on with its job
      times.push(...(await timePresses(await context.newPage(), server.url, jobType, place)));
      await context.close();
    }
  report(`a press on one of ${ZONE_COUNT} zones, against a field`, fastest(zones), fastest(fields), 1.3);
  await server.close();
}
