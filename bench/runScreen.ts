import type { Browser, Page } from '@playwright/test';
import { FIELDS } from '../backend/features/fields/fields';
import { JOB_RUNS, JOBS } from '../backend/features/jobs/records';
import { addPoints } from '../backend/features/jobs/tracks';
import { findAccountByEmail } from '../backend/features/people/accounts';
import { startServer, type RunningServer } from '../backend/server';
import { getFieldsRegion } from '../src/lib/geometry';
import { getRegionBounds } from '../src/map/camera';
import { app, fastest, openPhone, report } from './browser.ts';
import { openMap, serveBareMap, timeFrames, timeFromPress, watchMap } from './maps.ts';

const ROUNDS = 7;
const POINTS = 18_000;
const ROW_POINTS = 250;

/** The farmer goes up and down a field for ten hours, with a point every two seconds. It is his only job in progress. */
function drive(store: RunningServer['store']) {
  for (const { id } of store.find(JOBS, { jobStatus: 'IN_PROGRESS' })) store.change(JOBS, id, { jobStatus: 'PAUSED' });
  const driverId = findAccountByEmail(store, 'farmer@tillora.example')!.id;
  const field = store.first(FIELDS, { name: 'Storåkeren' })!;
  const { id: jobId, farmId } = store.first(JOBS, { jobType: 'FERTILIZER', jobStatus: 'NOT_STARTED' })!;
  store.change(JOBS, jobId, { jobStatus: 'IN_PROGRESS', assignedAccountId: driverId, fieldIds: [field.id] });
  const start = Date.now() - POINTS * 2000;
  const startDate = new Date(start).toISOString().slice(0, 19);
  const history = [{ timestamp: startDate, status: 'RUNNING' as const }];
  const { id: runId } = store.add(JOB_RUNS, { farmId, jobId, driverId, startDate, status: 'RUNNING', history });

  const [west, south, east, north] = getRegionBounds(getFieldsRegion([field]));
  const points = Array.from({ length: POINTS }, (_, index) => {
    const row = Math.floor(index / ROW_POINTS);
    const along = (index % ROW_POINTS) / ROW_POINTS;
    const x = west + (east - west) * (row % 2 ? 1 - along : along);
    const drift = Math.sin(index * 1.7) * 5e-6; // half a metre: no position is exact
    const y = south + ((north - south) * row * ROW_POINTS) / POINTS + drift;
    return { logDate: start + index * 2000, position: { x, y }, speed: 2, heading: 90 };
  });
  addPoints(store, runId, points);
  return [
    {
      geometry: { type: 'Polygon' as const, coordinates: field.geometry.map((ring) => ring.map(({ x, y }) => [x, y])) },
    },
    { geometry: { type: 'LineString' as const, coordinates: points.map(({ position: { x, y } }) => [x, y]) } },
  ];
}

/** From the job's page, as a driver does it. The device then knows his run, also in other pages. */
async function resume(page: Page, address: string): Promise<void> {
  await openMap(page, address);
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await page.getByTestId('jobItem').filter({ hasText: 'IN PROGRESS' }).click();
  await page.getByRole('button', { name: 'Resume job now' }).click();
  await page.getByRole('button', { name: 'Pause' }).waitFor();
  await page.waitForTimeout(3000);
}

/** The banner of the running job leads to its map. */
async function openRun(page: Page, address: string): Promise<number> {
  await openMap(page, address);
  const banner = page.getByText(/^Recording 10:/).first();
  await banner.waitFor();
  return timeFromPress(page, () => banner.click());
}

async function openBareRun(page: Page, address: string): Promise<number> {
  await watchMap(page);
  await page.goto(address, { waitUntil: 'networkidle' });
  return timeFromPress(page, () => page.locator('#map').click());
}

/** Where the map stands, and what it shows */
const readMap = (page: Page) =>
  page
    .locator('[data-bounds]')
    .filter({ visible: true })
    .evaluate((map: HTMLElement) => {
      const { top, bottom } = map.getBoundingClientRect();
      return { inset: `${top}px 0 ${innerHeight - bottom}px`, bounds: JSON.parse(map.dataset.bounds!) as number[] };
    });

const isArea = ['==', ['geometry-type'], 'Polygon'];
const layers = [
  { type: 'fill', filter: isArea, paint: { 'fill-color': '#fff', 'fill-opacity': 0.2, 'fill-antialias': false } },
  { type: 'line', filter: isArea, paint: { 'line-color': '#fff', 'line-width': 1 } },
  { type: 'line', filter: ['!', isArea], paint: { 'line-color': '#ca5028', 'line-width': 2 } },
  {
    type: 'symbol',
    filter: isArea,
    layout: { 'text-field': 'Storåkeren', 'text-font': ['sans-serif'], 'text-size': 12 },
    paint: { 'text-color': '#fff', 'text-halo-color': '#000', 'text-halo-width': 1.2 },
  },
];

/** The screen of a job that has run for ten hours, against the map library with the same track */
export async function benchRunScreen(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app });
  const features = drive(server.store);
  // The device stands at the end of its way. One that tells no position records no run, and opens none anew.
  const [longitude, latitude] = features[1].geometry.coordinates.at(-1) as number[];
  const context = await openPhone(browser, server.url, {
    permissions: ['geolocation'],
    geolocation: { latitude, longitude },
  });
  const first = await context.newPage();
  await resume(first, server.url);
  const bareMap = await serveBareMap({
    server: server.url,
    ...(await readMap(first)),
    opensOnPress: true,
    features,
    layers,
  });
  await first.close();

  const sides = [
    { address: server.url, open: openRun, drawn: [] as number[], frame: [] as number[] },
    { address: bareMap.url, open: openBareRun, drawn: [] as number[], frame: [] as number[] },
  ];
  for (let round = 0; round < ROUNDS; round++)
    for (const { address, open, drawn, frame } of sides) {
      const page = await context.newPage();
      drawn.push(await open(page, address));
      frame.push(await timeFrames(page, 300));
      await page.close();
    }
  const [ours, bare] = sides.map(({ drawn, frame }) => ({ drawn: fastest(drawn), frame: fastest(frame) }));
  report('Ten hours of a track, from a press to the map', ours.drawn, bare.drawn, 1.3);
  report('Ten hours of a track, a frame while moving the map', ours.frame, bare.frame, 1.3);
  await context.close();
  await server.close();
  bareMap.close();
}
