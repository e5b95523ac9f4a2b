import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import type { Page } from '@playwright/test';
import type { Feature } from 'geojson';
import { root } from '../scripts/run.ts';

type BareMap = {
  /** Of the backend that has pictures of the land */
  server: string;
  /** Where the map stands in the window, as CSS */
  inset: string;
  bounds: readonly number[];
  /** Covered above the map, in pixels */
  top?: number;
  /** The map is drawn after a press on its place. */
  opensOnPress?: boolean;
  features: Pick<Feature, 'geometry'>[];
  /** Of the style specification, without source and id */
  layers: { type: string; paint: object; layout?: object; filter?: unknown }[];
};

/** The map library alone, with the same picture: as large, of the same region, with lines as thin */
const BARE_PAGE = `<!doctype html><style>body { margin: 0 } #map { position: absolute }</style>
<div id="map"></div>
<script type="module">
  import * as maplibregl from '/maplibre-gl.mjs';
  maplibregl.setWorkerUrl(location.origin + '/maplibre-gl-worker.mjs');
  maplibregl.prewarm();
  const { server, inset, bounds, top, opensOnPress, data, layers } = await (await fetch('/map.json')).json();
  const pictures = await (await fetch(server + '/land')).json();
  const ground = { id: 'ground', type: 'background', paint: { 'background-color': '#5d7254' } };
  const container = document.getElementById('map');
  container.style.inset = inset;
  if (opensOnPress) await new Promise((resolve) => container.addEventListener('click', resolve, { once: true }));
  const map = new maplibregl.Map({
    container, bounds, fitBoundsOptions: { padding: { top } },
    attributionControl: false, style: { version: 8, sources: {}, layers: [ground] },
  });
  map.on('idle', () => (container.dataset.bounds = performance.now()));
  const tellDrawn = () => {
    if (!map.getSource('data') || !map.isSourceLoaded('data')) return;
    map.off('render', tellDrawn);
    container.dataset.drawn = '';
  };
  map.on('render', tellDrawn);
  map.once('style.load', () => {
    pictures.forEach(({ tiles, ...picture }, index) => {
      const source = { type: 'raster', tileSize: 256, tiles: [server + tiles], ...picture };
      map.addLayer({ id: 'picture' + index, type: 'raster', source });
    });
    map.addSource('data', { type: 'geojson', data });
    layers.forEach((layer, id) => map.addLayer({ ...layer, id: String(id), source: 'data' }));
  });
</script>`;

export async function serveBareMap({ features, top = 0, ...rest }: BareMap) {
  const library = join(root, 'node_modules', 'maplibre-gl', 'dist');
  const data = {
    type: 'FeatureCollection',
    features: features.map((feature) => ({ type: 'Feature', properties: {}, ...feature })),
  };
  const map = JSON.stringify({ ...rest, top, data });
  const server = createServer(({ url = '/' }, response) => {
    response.setHeader('content-type', extname(url) === '.mjs' ? 'text/javascript' : 'text/html');
    if (extname(url) === '.mjs') response.end(readFileSync(join(library, url)));
    else response.end(url === '/map.json' ? map : BARE_PAGE);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return { url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, close: () => server.close() };
}

/** Notes when the map was last at rest, and when the last map had its shapes drawn. */
export const watchMap = (page: Page) =>
  page.addInitScript(`
  window.benchRest = 0;
  new MutationObserver((changes) => {
    const now = performance.now();
    if (changes.some(({ target }) => target.dataset?.bounds)) window.benchRest = now;
    if (changes.some(({ attributeName }) => attributeName === 'data-drawn')) window.benchDrawn = now;
  }).observe(document, { subtree: true, childList: true, attributeFilter: ['data-bounds', 'data-drawn'] });`);

/** Until the map has been at rest for a second */
async function untilStill(page: Page): Promise<void> {
  await page.waitForFunction('window.benchRest && performance.now() - window.benchRest > 1000');
}

export async function openMap(page: Page, address: string): Promise<void> {
  await watchMap(page);
  await page.goto(address);
  await untilStill(page);
}

/** Milliseconds from the arrival of what is drawn, by far the largest answer (the last of them), to the drawn map */
export const timeUntilDrawn = (page: Page): Promise<number> =>
  page.evaluate(`(() => {
    const answers = performance.getEntriesByType('resource').filter(({ initiatorType }) => initiatorType === 'fetch');
    const size = Math.max(...answers.map(({ decodedBodySize }) => decodedBodySize));
    return window.benchRest - answers.findLast(({ decodedBodySize }) => decodedBodySize === size).responseEnd;
  })()`);

/** Milliseconds from the press that opens a map until its shapes are drawn. It may go on to somewhere else by then. */
export async function timeFromPress(page: Page, press: () => Promise<void>): Promise<number> {
  await page.evaluate(`addEventListener('click', () => {
    window.benchPress = performance.now();
    window.benchRest = 0;
  }, { capture: true, once: true })`);
  await press();
  await untilStill(page);
  return page.evaluate('window.benchDrawn - window.benchPress');
}

/** Milliseconds a frame while a finger moves the map and the wheel zooms it */
export async function timeFrames(page: Page, y = 500): Promise<number> {
  await page.evaluate(`
    window.benchFrames = [];
    const note = (now) => { window.benchFrames.push(now); requestAnimationFrame(note); };
    requestAnimationFrame(note);`);
  await page.mouse.move(195, y);
  await page.mouse.down();
  for (let step = 1; step <= 40; step++) await page.mouse.move(195 + 80 * Math.sin(step / 6), y + 3 * step);
  await page.mouse.up();
  for (let step = 0; step < 20; step++) await page.mouse.wheel(0, step < 10 ? -80 : 80);
  return page.evaluate(`(window.benchFrames.at(-1) - window.benchFrames[0]) / (window.benchFrames.length - 1)`);
}
