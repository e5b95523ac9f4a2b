import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import type { Browser, Page } from '@playwright/test';
import { FIELDS } from '../backend/features/fields';
import { startServer, type RunningServer } from '../backend/server';
import { appDir } from '../scripts/build.ts';
import { root } from '../scripts/run.ts';
import { FIELD_FILTER_HEIGHT } from '../src/farm/fieldMap/sizes';
import { getFieldsRegion } from '../src/lib/geometry';
import { getRegionBounds } from '../src/map/camera';
import { openPhone, report } from './browser.ts';

const ROUNDS = 7;
const FIELD_COUNT = 2000;
const USUAL_FIELD_COUNT = 500;
/** Another build can be measured in the way that journeys are tried on it. */
const app = process.env.APP_DIR ?? appDir;

/** The map library alone, with the same picture: as large, of the same region, with lines as thin */
const BARE_PAGE = `<!doctype html><style>body { margin: 0 } #map { position: absolute; inset: 56px 0 }</style>
<div id="map"></div>
<script type="module">
  import * as maplibregl from '/maplibre-gl.mjs';
  maplibregl.setWorkerUrl(location.origin + '/maplibre-gl-worker.mjs');
  const fields = await (await fetch('/fields.json')).json();
  const ground = { id: 'ground', type: 'background', paint: { 'background-color': '#5d7254' } };
  const container = document.getElementById('map');
  const map = new maplibregl.Map({
    container, bounds: fields.bbox, fitBoundsOptions: { padding: { top: ${FIELD_FILTER_HEIGHT} } },
    attributionControl: false, style: { version: 8, sources: {}, layers: [ground] },
  });
  map.on('idle', () => (container.dataset.bounds = performance.now()));
  map.once('style.load', () => {
    map.addSource('fields', { type: 'geojson', data: fields });
    const areas = { 'fill-color': '#ca5028', 'fill-opacity': 0.24, 'fill-antialias': false };
    map.addLayer({ id: 'areas', type: 'fill', source: 'fields', paint: areas });
    map.addLayer({ id: 'edges', type: 'line', source: 'fields', paint: { 'line-color': '#ca5028', 'line-width': 1 } });
  });
</script>`;

function makeFeatures(server: RunningServer): string {
  const all = server.store.find(FIELDS);
  const fields = all.filter(({ farmId }) => farmId === all[0].farmId);
  const features = fields.map(({ geometry }) => {
    const coordinates = geometry.map((ring) => ring.map(({ x, y }) => [x, y]));
    return { type: 'Feature', properties: {}, geometry: { type: 'Polygon', coordinates } };
  });
  return JSON.stringify({ type: 'FeatureCollection', bbox: getRegionBounds(getFieldsRegion(fields)), features });
}

async function serveBareMap(fields: string) {
  const library = join(root, 'node_modules', 'maplibre-gl', 'dist');
  const server = createServer(({ url = '/' }, response) => {
    response.setHeader('content-type', extname(url) === '.mjs' ? 'text/javascript' : 'text/html');
    if (extname(url) === '.mjs') response.end(readFileSync(join(library, url)));
    else response.end(url === '/fields.json' ? fields : BARE_PAGE);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return { url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, close: () => server.close() };
}

/** Notes when the map was last at rest. */
const WATCH = `
  window.benchRest = 0;
  new MutationObserver((changes) => {
    if (changes.some(({ target }) => target.dataset?.bounds)) window.benchRest = performance.now();
  }).observe(document, { subtree: true, childList: true, attributes: true, attributeFilter: ['data-bounds'] });`;

/** Opens the address and waits until the map has been at rest for a second. */
async function openMap(page: Page, address: string): Promise<void> {
  await page.addInitScript(WATCH);
  await page.goto(address);
  const isStill = 'window.benchRest && performance.now() - window.benchRest > 1000';
  await page.waitForFunction(isStill, undefined, { timeout: 60_000 });
}

/** Milliseconds from the arrival of the fields, by far the largest answer, to the drawn map */
const timeUntilDrawn = (page: Page): Promise<number> =>
  page.evaluate(`(() => {
    const answers = performance.getEntriesByType('resource').filter(({ initiatorType }) => initiatorType === 'fetch');
    const fields = answers.sort((a, b) => b.decodedBodySize - a.decodedBodySize)[0];
    return window.benchRest - fields.responseEnd;
  })()`);

/** Milliseconds a frame while a finger moves the map and the wheel zooms it */
async function timeFrames(page: Page): Promise<number> {
  await page.evaluate(`
    window.benchFrames = [];
    const note = (now) => { window.benchFrames.push(now); requestAnimationFrame(note); };
    requestAnimationFrame(note);`);
  await page.mouse.move(195, 500);
  await page.mouse.down();
  for (let step = 1; step <= 40; step++) await page.mouse.move(195 + 80 * Math.sin(step / 6), 500 + 3 * step);
  await page.mouse.up();
  for (let step = 0; step < 20; step++) await page.mouse.wheel(0, step < 10 ? -80 : 80);
  return page.evaluate(`(window.benchFrames.at(-1) - window.benchFrames[0]) / (window.benchFrames.length - 1)`);
}

/** The fields tab of a large farm, against the map library with the same outlines. */
async function compareWithBareMap(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app, fieldCount: FIELD_COUNT });
  const bareMap = await serveBareMap(makeFeatures(server));
  const context = await openPhone(browser, server.url);
  const times = [server.url, bareMap.url].map((address) => ({ address, drawn: [] as number[], frame: [] as number[] }));
  for (let round = 0; round < ROUNDS; round++)
    for (const { address, drawn, frame } of times) {
      const page = await context.newPage();
      await openMap(page, address);
      drawn.push(await timeUntilDrawn(page));
      frame.push(await timeFrames(page));
      await page.close();
    }
  // The fastest round: whatever else the machine does can only add to it.
  const [ours, bare] = times.map(({ drawn, frame }) => ({ drawn: Math.min(...drawn), frame: Math.min(...frame) }));
  report(`${FIELD_COUNT} fields from their arrival to the map`, ours.drawn, bare.drawn, 1.3);
  report(`${FIELD_COUNT} fields, a frame while panning and zooming`, ours.frame, bare.frame, 1.3);
  await context.close();
  await server.close();
  bareMap.close();
}

/** All that asks for fields on the fields tab shares one answer. */
async function countRequests(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app, fieldCount: USUAL_FIELD_COUNT });
  const context = await openPhone(browser, server.url);
  const page = await context.newPage();
  let count = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/graphql') && request.postData()?.includes('getFields')) count++;
  });
  await openMap(page, server.url);
  console.log(
    `${USUAL_FIELD_COUNT} fields: requests for fields: ${count} (at most 1)  ${count === 1 ? 'ok' : 'TOO MANY'}`,
  );
  await context.close();
  await server.close();
}

export async function benchFieldMap(browser: Browser): Promise<void> {
  await countRequests(browser);
  await compareWithBareMap(browser);
}
