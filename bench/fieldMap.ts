import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import type { Browser, Page } from '@playwright/test';
import { FIELDS } from '../backend/features/fields';
import { startServer } from '../backend/server';
import { appDir } from '../scripts/build.ts';
import { root } from '../scripts/run.ts';
import { median, openPhone, report } from './browser.ts';

const ROUNDS = 5;
const FIELD_COUNT = 2000;

/** The map library alone, with the same outlines */
const BARE_PAGE = `<!doctype html><style>body { margin: 0 } #map { position: absolute; inset: 104px 0 56px }</style>
<div id="map"></div>
<script type="module">
  import * as maplibregl from '/maplibre-gl.mjs';
  maplibregl.setWorkerUrl(location.origin + '/maplibre-gl-worker.mjs');
  const fields = await (await fetch('/fields.json')).json();
  const ground = { id: 'ground', type: 'background', paint: { 'background-color': '#5d7254' } };
  const container = document.getElementById('map');
  const map = new maplibregl.Map({
    container, bounds: fields.bbox, attributionControl: false, style: { version: 8, sources: {}, layers: [ground] },
  });
  map.on('idle', () => (container.dataset.bounds = performance.now()));
  map.once('style.load', () => {
    map.addSource('fields', { type: 'geojson', data: fields });
    map.addLayer({ id: 'areas', type: 'fill', source: 'fields', paint: { 'fill-color': '#ca5028', 'fill-opacity': 0.3 } });
    map.addLayer({ id: 'edges', type: 'line', source: 'fields', paint: { 'line-color': '#ca5028', 'line-width': 2 } });
  });
</script>`;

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

/** Notes when the fields had arrived and when the map was last at rest. */
const WATCH = `
  window.benchRest = 0;
  new MutationObserver((changes) => {
    if (changes.some(({ target }) => target.dataset?.bounds)) window.benchRest = performance.now();
  }).observe(document, { subtree: true, childList: true, attributes: true, attributeFilter: ['data-bounds'] });`;

async function timeUntilDrawn(page: Page, address: string): Promise<number> {
  await page.addInitScript(WATCH);
  await page.goto(address);
  // At rest, and still so a second later
  await page.waitForFunction('window.benchRest && performance.now() - window.benchRest > 1000', undefined, {
    timeout: 60_000,
  });
  // The list of the fields is by far the largest answer.
  return Number(
    await page.evaluate(`(() => {
      const answers = performance.getEntriesByType('resource').filter(({ initiatorType }) => initiatorType === 'fetch');
      const fields = answers.sort((a, b) => b.decodedBodySize - a.decodedBodySize)[0];
      return window.benchRest - fields.responseEnd;
    })()`),
  );
}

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
  return Number(
    await page.evaluate(`(window.benchFrames.at(-1) - window.benchFrames[0]) / (window.benchFrames.length - 1)`),
  );
}

/** The fields tab of a large farm, against the map library with the same outlines. */
export async function benchFieldMap(browser: Browser): Promise<void> {
  const server = await startServer({ appDir, fieldCount: FIELD_COUNT });
  const all = server.store.find(FIELDS);
  const outlines = all
    .filter(({ farmId }) => farmId === all[0].farmId)
    .map(({ geometry }) => geometry.map((ring) => ring.map(({ x, y }) => [x, y])));
  const [xs, ys] = [0, 1].map((axis) => outlines.flat(2).map((position) => position[axis]));
  const bbox = [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)];
  const features = outlines.map((coordinates) => ({
    type: 'Feature',
    properties: {},
    geometry: { type: 'Polygon', coordinates },
  }));
  const bareMap = await serveBareMap(JSON.stringify({ type: 'FeatureCollection', bbox, features }));

  const context = await openPhone(browser, server.url);

  const [drawn, frames]: [number[][], number[][]] = [
    [[], []],
    [[], []],
  ];
  for (let round = 0; round < ROUNDS; round++)
    for (const [index, address] of [server.url, bareMap.url].entries()) {
      const page = await context.newPage();
      drawn[index].push(await timeUntilDrawn(page, address));
      frames[index].push(await timeFrames(page));
      await page.close();
    }
  report(`${FIELD_COUNT} fields from their arrival to the map`, median(drawn[0]), median(drawn[1]), 1.3);
  report(`${FIELD_COUNT} fields, a frame while panning and zooming`, median(frames[0]), median(frames[1]), 1.3);
  await context.close();
  await server.close();
  bareMap.close();
}
