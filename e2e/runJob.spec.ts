import type { Page } from '@playwright/test';
import { JOB_COMMENTS, JOB_RUNS, JOBS } from '../backend/features/jobs/records';
import { tracksOf } from '../backend/features/jobs/tracks';
import { findAccountByEmail } from '../backend/features/people/accounts';
import type { Store } from '../backend/store/store';
import { shiftClock } from '../scripts/testDay.mjs';
import { expect, mendLine, signInAs, test } from './fixtures';

const CREW = 'crew@tillora.example';
test.use({ serviceWorkers: 'allow' });

const buttonOf = (page: Page) => (name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** The planned spraying, which is his from now on */
function giveToCrew(store: Store): string {
  const { id } = store.first(JOBS, { jobType: 'SPRAYING', jobStatus: 'NOT_STARTED' })!;
  store.change(JOBS, id, { assignedAccountId: findAccountByEmail(store, CREW)!.id });
  return id;
}

/** From the first screen to the one on which the run is started */
async function openRun(page: Page): Promise<void> {
  const button = buttonOf(page);
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await page.getByText('Spray sulfur 80').first().click();
  await button('Start now').click();
  for (const tick of await page.getByRole('checkbox').all()) await tick.click();
  await button('Start job').click();
  await expect(button('Start')).toBeEnabled();
}

test('a job is driven, paused and finished, and its track is on the server once', async ({
  page,
  signIn,
  server: { store },
}) => {
  test.slow(); // it drives for ten seconds
  const jobId = giveToCrew(store);
  const getTrack = () => tracksOf(store, store.first(JOB_RUNS, { jobId })!.id);
  const button = buttonOf(page);

  await page.goto('/?replay=/tracks/storaakeren.json&speed=10');
  await signIn(CREW);
  await openRun(page);
  await button('Start').click();
  await expect(page.getByText(/^0\.[1-9]\d$/)).toBeVisible({ timeout: 30_000 }); // some hundred metres
  // The first upload gets through, but its answer is lost.
  await page.route('**/logrunraw/*', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button('Pause').click();
  await expect(page.getByText('Paused', { exact: true })).toBeVisible();
  await mendLine(page);

  await button('Finish').click();
  await page.getByRole('textbox').last().fill('The headland is left out');
  await button('Finish').click();
  await expect(page.getByText('Done this season').last()).toBeVisible();
  await expect.poll(() => store.get(JOBS, jobId)!.jobStatus).toBe('COMPLETED');
  expect(store.find(JOB_RUNS, { jobId })).toMatchObject([
    { driverId: findAccountByEmail(store, CREW)!.id, status: 'COMPLETED' },
  ]);
  expect(store.find(JOB_COMMENTS, { jobId }).map(({ note }) => note)).toContain('The headland is left out');
  const moments = getTrack().map(({ logDate }) => logDate);
  expect(moments.length).toBeGreaterThan(2);
  expect(new Set(moments).size).toBe(moments.length);
});

test('a run that is begun in a second tab has its track', async ({ page, context, signIn, server: { store } }) => {
  const jobId = giveToCrew(store);
  await signIn(CREW);
  await expect(page.getByRole('tab', { name: 'Jobs' })).toBeVisible();

  const tab = await context.newPage();
  await tab.goto('/?replay=/tracks/storaakeren.json&speed=10');
  await openRun(tab);
  await buttonOf(tab)('Start').click();
  await expect(tab.getByText(/^0\.[1-9]\d$/)).toBeVisible({ timeout: 30_000 }); // some hundred metres
  await buttonOf(tab)('Pause').click();
  await expect.poll(() => tracksOf(store, store.first(JOB_RUNS, { jobId })!.id).length).toBeGreaterThan(2);
});

test('what is started and finished in a dead spot is recorded from press to press, also on a page opened anew', async ({
  page,
  context,
  signIn,
  server: { store },
}) => {
  test.slow(); // it drives for some seconds
  const jobId = giveToCrew(store);
  const button = buttonOf(page);
  const app = '/?replay=/tracks/storaakeren.json&speed=10';
  await page.goto(app);
  await signIn(CREW);
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await page.evaluate('navigator.serviceWorker.ready'); // it has kept all code
  await page.goto('/outbox'); // the page that was left lies in the browser's memory, and had the device's database
  await page.goto(app);
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await page.getByText('Spray sulfur 80').first().click();
  await button('Start now').click();
  for (const tick of await page.getByRole('checkbox').all()) await tick.click();
  await button('Start job').click();
  await expect(button('Start')).toBeEnabled();

  await context.setOffline(true);
  await button('Start').click();
  await expect(button('Pause')).toBeVisible({ timeout: 2000 });
  await expect(page.getByText(/^0\.[1-9]\d$/)).toBeVisible({ timeout: 30_000 }); // some hundred metres
  await button('Pause').click();
  await button('Finish').click();
  await page.getByRole('textbox').last().fill('The headland is left out');
  await button('Finish').click();
  await expect(page.getByTestId('jobItem').filter({ hasText: 'Spray sulfur 80' }).first()).toContainText('Completed');
  expect(store.first(JOB_RUNS, { jobId })).toBeUndefined();

  await context.setOffline(false);
  await expect.poll(() => store.get(JOBS, jobId)!.jobStatus, { timeout: 20_000 }).toBe('COMPLETED');
  const run = store.first(JOB_RUNS, { jobId })!;
  expect(run.history.map(({ status }) => status)).toEqual(['RUNNING', 'PAUSED', 'COMPLETED']);
  const [start, pause] = run.history.map(({ timestamp }) => Date.parse(`${timestamp}Z`));
  expect(pause - start).toBeGreaterThan(1000);
  expect(store.find(JOB_COMMENTS, { jobId }).map(({ note }) => note)).toContain('The headland is left out');
  await expect.poll(() => tracksOf(store, run.id).length, { timeout: 20_000 }).toBeGreaterThan(2);
});

test('a clock that is set right in the middle of a run moves nothing of it', async ({
  page,
  context,
  signIn,
  server: { store },
}) => {
  test.slow(); // it drives for some seconds
  const THREE_HOURS = 3 * 3_600_000;
  await context.addInitScript(shiftClock, THREE_HOURS);
  const jobId = giveToCrew(store);
  const button = buttonOf(page);
  await page.goto('/?replay=/tracks/storaakeren.json&speed=10');
  await signIn(CREW);
  await openRun(page);

  const pressed: number[] = [];
  const press = async (name: string) => {
    pressed.push(Date.now());
    await button(name).click();
  };
  await context.setOffline(true);
  await press('Start');
  await expect(page.getByText(/^0\.[1-9]\d$/)).toBeVisible({ timeout: 30_000 }); // some hundred metres
  await press('Pause');
  await expect(button('Resume')).toBeVisible();
  await page.evaluate(shiftClock, -THREE_HOURS);
  await press('Resume');
  await page.waitForTimeout(5000);
  await expect(page.getByText(/^00:00:[0-5]\d$/).first()).toBeVisible();
  await press('Pause');
  await button('Finish').click();
  await press('Finish');
  await context.setOffline(false);

  await expect.poll(() => store.get(JOBS, jobId)!.jobStatus, { timeout: 20_000 }).toBe('COMPLETED');
  const run = store.first(JOB_RUNS, { jobId })!;
  expect(run.history.map(({ status }) => status)).toEqual(['RUNNING', 'PAUSED', 'RUNNING', 'PAUSED', 'COMPLETED']);
  const moments = run.history.map(({ timestamp }) => Date.parse(`${timestamp}Z`));
  const isNear = (moment: number, index: number) => Math.abs(moment - pressed[index]!) < 3000;
  expect(moments.filter(isNear)).toEqual(moments);
  await expect.poll(() => tracksOf(store, run.id).length, { timeout: 20_000 }).toBeGreaterThan(4);
  const way = tracksOf(store, run.id).map(({ logDate }) => Date.parse(logDate));
  const isOn = (start: number) => (at: number) => at > moments[start]! - 2000 && at < moments[start + 1]! + 2000;
  expect(way.filter((at) => !isOn(0)(at) && !isOn(2)(at))).toEqual([]);
  expect([way.filter(isOn(0)).length, way.filter(isOn(2)).length].every((count) => count > 1)).toBe(true);
});

test('a run goes on when the app is closed and opened again in a dead spot', async ({
  page,
  context,
  signIn,
  server: { store },
}) => {
  let latitude = 60.1;
  const driveNorth = () => context.setGeolocation({ latitude: (latitude += 0.0003), longitude: 11.25 });
  await context.grantPermissions(['geolocation']);
  await driveNorth();
  const jobId = giveToCrew(store);
  const button = buttonOf(page);
  await signIn(CREW);
  await openRun(page);
  await button('Start').click();
  await expect.poll(() => store.first(JOB_RUNS, { jobId })?.status).toBe('RUNNING');
  const distance = page.getByText(/^0\.[1-9]\d$/);
  await expect(async () => {
    await driveNorth();
    await expect(distance).toBeVisible({ timeout: 1000 });
  }).toPass({ timeout: 30_000 });
  const isRunKept = `localStorage.getItem('keptAnswers')?.includes('GetCurrentJobRun') && localStorage.getItem('runFigures')`;
  await page.waitForFunction(isRunKept); // after a pause

  await context.setOffline(true);
  await page.reload();
  const banner = page.getByText(/^Recording/).filter({ visible: true });
  await banner.first().click({ timeout: 30_000 });
  await expect(button('Pause')).toBeVisible();
  await expect(distance).toBeVisible(); // with the way before
  await button('Pause').click();
  await button('Finish').click();
  await button('Finish').click();
  await expect(page.getByTestId('jobItem').filter({ hasText: 'Spray sulfur 80' }).first()).toContainText('Completed');
  expect(store.get(JOBS, jobId)!.jobStatus).toBe('IN_PROGRESS');

  await context.setOffline(false);
  await expect.poll(() => store.get(JOBS, jobId)!.jobStatus, { timeout: 20_000 }).toBe('COMPLETED');
  const [run, ...others] = store.find(JOB_RUNS, { jobId });
  expect(others).toEqual([]);
  expect(run!.history.map(({ status }) => status)).toEqual(['RUNNING', 'PAUSED', 'COMPLETED']);
});

test('whoever allows his position only after a refusal has a track all the same', async ({
  page,
  context,
  signIn,
  server: { store },
}) => {
  giveToCrew(store);
  const button = buttonOf(page);
  await signIn(CREW);
  await openRun(page);
  await button('Start').click();
  await expect(page.getByText('No permission')).toBeVisible();
  await button('OK').click();

  await context.grantPermissions(['geolocation']);
  await button('Start').click();
  await expect(button('Pause')).toBeVisible(); // he need not wait until the device has found its place
  await context.setGeolocation({ latitude: 60.12, longitude: 11.22, accuracy: 3000 }); // only about there
  await expect(page.getByText(/approximate location/)).toBeVisible();
  let latitude = 60.1;
  await expect(async () => {
    latitude += 0.0003; // he drives north
    await context.setGeolocation({ latitude, longitude: 11.25, accuracy: 150 }); // a computer's, by the Wi-Fi around
    await expect(page.getByText(/^0\.[1-9]\d$/)).toBeVisible({ timeout: 1000 });
  }).toPass({ timeout: 30_000 });
});

/** From the first screen to the end of the job, which nobody else hears of yet */
const sprayInDeadSpot = async (page: Page): Promise<void> => {
  const button = buttonOf(page);
  const context = page.context();
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 60.1, longitude: 11.25 });
  await openRun(page);
  await context.setOffline(true);
  await button('Start').click();
  await button('Pause').click();
  await button('Finish').click();
  await button('Finish').click();
  await expect(page.getByTestId('jobItem').filter({ hasText: 'Spray sulfur 80' }).first()).toContainText('Completed');
};

test('who sprays in a dead spot hears which dose the office has written into the record meanwhile', async ({
  page,
  signIn,
  server: { store },
}) => {
  const jobId = giveToCrew(store);
  await signIn(CREW);
  await sprayInDeadSpot(page);

  const [sulfur] = store.get(JOBS, jobId)!.treatments!;
  store.change(JOBS, jobId, { treatments: [{ ...sulfur, amount: 2.5 }] });
  await page.context().setOffline(false);
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('You had: Spray sulfur 80 (4 kg/ha)', { timeout: 20_000 });
  await expect(alert).toContainText('The record says: Spray sulfur 80 (2.5 kg/ha)');
  await buttonOf(page)('Go to job').click();
  await expect(page.getByText(/2\.5\skg\/ha/).first()).toBeVisible();
});

test('who is taken off the farm while he sprays in a dead spot hears what is in no record', async ({
  page,
  browser,
  baseURL,
  signIn,
  server: { store },
}) => {
  const jobId = giveToCrew(store);
  await signIn(CREW);
  const hour = await page.evaluate(() => new Date().getHours());
  await sprayInDeadSpot(page);

  const office = await (await browser.newContext({ baseURL })).newPage();
  await signInAs(office, 'farmer@tillora.example');
  await office.getByRole('button', { name: 'Farm settings' }).click();
  await office.getByRole('button', { name: /^Members/ }).click();
  await office.getByRole('button', { name: 'More' }).filter({ visible: true }).nth(1).click();
  await office.getByText('Deactivate account').click();
  await buttonOf(office)('Deactivate').click();
  await expect(office.getByText(CREW)).toBeHidden();
  await page.context().setOffline(false);
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('You are no longer a member of the farm', { timeout: 20_000 });
  await expect(alert).toContainText(new RegExp(`in no record.* 0?${hour}:.*Spray sulfur 80 \\(4 kg/ha\\)`, 's'));
  const shared = page.waitForEvent('download');
  await buttonOf(page)('Share').click();
  expect((await shared).suggestedFilename()).toMatch(/^Spray, .*\.txt$/);
  await buttonOf(page)('It is written down').click();
  await expect(alert).toBeHidden();
  expect(store.get(JOBS, jobId)!.jobStatus).toBe('NOT_STARTED');
});
