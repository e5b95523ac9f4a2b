import type { Browser } from '@playwright/test';
import { FIELDS } from '../backend/features/fields/fields';
import { startServer, type RunningServer } from '../backend/server';
import { FIELD_FILTER_HEIGHT } from '../src/farm/fieldMap/sizes';
import { getFieldsRegion } from '../src/lib/geometry';
import { getRegionBounds } from '../src/map/camera';
import { app, fastest, openPhone, report, reportAmount } from './browser.ts';
import { openMap, serveBareMap, timeFrames, timeUntilDrawn } from './maps.ts';

const ROUNDS = 7;
const FIELD_COUNT = 2000;
const USUAL_FIELD_COUNT = 500;

/** The same fields on the map library alone */
function serveBareFields(server: RunningServer) {
  const all = server.store.find(FIELDS);
  const fields = all.filter(({ farmId }) => farmId === all[0].farmId);
  const features = fields.map(({ geometry }) => {
    const coordinates = geometry.map((ring) => ring.map(({ x, y }) => [x, y]));
    return { geometry: { type: 'Polygon' as const, coordinates } };
  });
  return serveBareMap({
    server: server.url,
    inset: '56px 0',
    bounds: getRegionBounds(getFieldsRegion(fields)),
    top: FIELD_FILTER_HEIGHT,
    features,
    layers: [
      { type: 'fill', paint: { 'fill-color': '#ca5028', 'fill-opacity': 0.24, 'fill-antialias': false } },
      { type: 'line', paint: { 'line-color': '#000', 'line-opacity': 0.6, 'line-width': 3 } }, // its dark edge
      { type: 'line', paint: { 'line-color': '#ca5028', 'line-width': 1 } },
    ],
  });
}

/** The fields tab of a large farm, against the map library with the same outlines. */
async function compareWithBareMap(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app, fieldCount: FIELD_COUNT });
  const bareMap = await serveBareFields(server);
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
  const [ours, bare] = times.map(({ drawn, frame }) => ({ drawn: fastest(drawn), frame: fastest(frame) }));
  report(`${FIELD_COUNT} fields from their arrival to the map`, ours.drawn, bare.drawn, 1.1);
  report(`${FIELD_COUNT} fields, a frame while panning and zooming`, ours.frame, bare.frame, 1.1);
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
  reportAmount(`${USUAL_FIELD_COUNT} fields are asked for`, count, 'times', 1);
  await context.close();
  await server.close();
}

export async function benchFieldMap(browser: Browser): Promise<void> {
  await countRequests(browser);
  await compareWithBareMap(browser);
}
