import type { Page } from '@playwright/test';
import { addDays, dayAt, startOfDay, readMoment } from '../backend/days';
import { FARMS } from '../backend/features/farms';
import { TEAMS, TIMESHEETS } from '../backend/features/hours/records';
import { findAccountByEmail } from '../backend/features/people/accounts';
import type { RunningServer } from '../backend/server';
import { expect, mendLine, test } from './fixtures';

/** A time of day on the farm, some days ago */
const at = (daysAgo: number, time: string) => {
  const [hours, minutes] = time.split(':').map(Number);
  const midnight = readMoment(startOfDay('Europe/Oslo', addDays(dayAt('Europe/Oslo'), -daysAgo)));
  return `${new Date(midnight + (hours * 60 + minutes) * 60_000).toISOString().slice(0, 19)}Z`;
};

/** Nobody has worked yet. Lunch is 45 minutes, from six hours on. */
function clearHours({ store }: RunningServer) {
  for (const { id } of store.find(TIMESHEETS)) store.remove(TIMESHEETS, id);
  const [{ id: farmId }] = store.find(FARMS, { country: 'NO' });
  const [{ id: teamId, teamLeadId, memberIds }] = store.find(TEAMS, { farmId });
  const { id: farmerId } = findAccountByEmail(store, 'farmer@tillora.example')!;
  const clockIn = (startTime: string, teamMemberId?: string) =>
    store.add(TIMESHEETS, {
      farmId,
      startTime,
      endTime: null,
      workLogs: [],
      ...(teamMemberId
        ? { teamId, teamLeadId, teamMemberId }
        : { teamLeadId: farmerId, teamMemberId: null, teamId: null }),
    });
  const getHours = () => store.find(TIMESHEETS).map(({ startTime, endTime }) => [startTime, endTime]);
  return { store, memberIds, clockIn, getHours };
}

/** As the calendar names it */
const longDay = new Intl.DateTimeFormat('en-GB', { dateStyle: 'long', timeZone: 'UTC' });

async function openHours(page: Page) {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('dialog', { name: 'More' }).getByText('Hours').click();
}

async function openEntry(page: Page, name: string | RegExp) {
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByRole('button', { name }).click();
}

async function pick(page: Page, field: string, option: string | RegExp) {
  await page.getByRole('button', { name: field }).filter({ visible: true }).click();
  await page.getByRole('dialog', { name: field }).getByText(option).first().click();
}

async function pickField(page: Page) {
  await page.getByRole('button', { name: 'Fields' }).filter({ visible: true }).click();
  await page.getByRole('button', { name: 'View list' }).click();
  await page.getByText('Storåkeren').filter({ visible: true }).last().click();
  await page.getByRole('button', { name: 'Save' }).filter({ visible: true }).click();
}

const submit = (page: Page) =>
  page.getByRole('button', { name: 'Submit', exact: true }).filter({ visible: true }).click();
const row = (page: Page, text: string) => page.getByTestId('timesheetItem').filter({ hasText: text, visible: true });

test('a night shift is two days of work, each without its own lunch', async ({ page, signIn, server }) => {
  const { store } = clearHours(server);
  await signIn('farmer@tillora.example');
  await openEntry(page, 'Submit timesheet');
  await page.getByRole('button', { name: 'Date of job' }).click();
  const day = addDays(dayAt('Europe/Oslo'), -2);
  await page.getByRole('button', { name: longDay.format(new Date(day)), exact: true }).click();
  await page.getByRole('button', { name: 'Save' }).filter({ visible: true }).click();
  await pick(page, 'Start time', '17:00');
  await pick(page, 'End time', '06:30 next day, 13h 30m');
  await expect(page.getByLabel('Duration')).toHaveValue('12h');
  await pick(page, 'Who worked', 'Ingrid Solberg');
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await pickField(page);
  await submit(page);

  await openHours(page);
  await expect(row(page, '6h 15m')).toHaveCount(1);
  await expect(row(page, '5h 45m')).toHaveCount(1);
  expect(store.find(TIMESHEETS).map(({ workLogs }) => workLogs.map(({ duration }) => duration))).toEqual([
    [375],
    [345],
  ]);
});

test('people who began at different times and forgot to clock out for days get their end with one form, and the sums follow', async ({
  page,
  signIn,
  server,
}) => {
  const { memberIds, clockIn } = clearHours(server);
  for (const id of memberIds) clockIn(at(3, '07:00'), id);
  clockIn(at(3, '10:00'));
  await signIn('farmer@tillora.example');
  await openEntry(page, /Clock out/);
  await pick(page, 'End time', /^16:30, 9h 30m/);
  await pickField(page);
  await submit(page);

  await openHours(page);
  await expect(row(page, '8h 45m')).toHaveCount(4);
  await expect(row(page, '5h 45m')).toHaveCount(1);
  await expect(page.getByText('40h 45m').filter({ visible: true }).first()).toBeVisible();
});

test('hours after midnight whose answer was lost are taken back when the end is corrected', async ({
  page,
  signIn,
  server,
}) => {
  const { clockIn, getHours } = clearHours(server);
  clockIn(at(2, '18:00'));
  await signIn('farmer@tillora.example');
  await openHours(page);
  await row(page, 'Still clocked in').click();
  await page.getByRole('button', { name: 'More', exact: true }).filter({ visible: true }).click();
  await page.getByText('Clock out', { exact: true }).click();
  await pick(page, 'End time', '01:30 next day, 7h 30m');
  await pickField(page);
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('mutation ClockOutTimesheets')) return route.fallback();
    await route.fetch();
    await route.abort();
  });
  await submit(page);
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  expect(getHours()).toEqual([
    [at(2, '18:00'), at(1, '00:00')],
    [at(1, '00:00'), at(1, '01:30')],
  ]);

  await mendLine(page);
  await pick(page, 'End time', '23:00, 5h');
  await submit(page);
  await expect(row(page, '5h 0m')).toHaveCount(1);
  await expect(row(page, '')).toHaveCount(1);
  expect(getHours()).toEqual([[at(2, '18:00'), at(2, '23:00')]]);
});

test('a phone whose clock is hours ahead makes no wrong hours, and its owner is told', async ({
  page,
  signIn,
  server,
}) => {
  const { getHours } = clearHours(server);
  const now = () => new Date().toISOString().slice(0, 15); // to ten minutes
  await page.clock.install({ time: Date.now() + 3 * 3_600_000 });
  await signIn('farmer@tillora.example');
  await openEntry(page, 'Clock in');
  await expect(page.getByText("This device's clock is wrong", { exact: false })).toBeVisible();
  await pick(page, 'Who are you clocking in', 'Ingrid Solberg');
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await submit(page);
  await expect.poll(() => getHours().length).toBe(1);
  expect(getHours()[0]![0]!.slice(0, 15)).toBe(now());
});

test('a thumb that rests on a worker before it scrolls leaves the crew in its order, and a long press moves him', async ({
  page,
  signIn,
  server: { store },
}) => {
  const [{ id, memberIds }] = store.find(TEAMS);
  const getOrder = () => store.get(TEAMS, id)!.memberIds;
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByRole('button', { name: /^Teams/ }).click();
  const worker = page.getByText('Tomasz Zielinski').filter({ visible: true }).last();
  await worker.hover(); // waits until he stands still
  const { x, y } = (await worker.boundingBox())!;
  const finger = await page.context().newCDPSession(page);
  const pull = async (restMs: number) => {
    for (let way = 0; way <= 60; way += 6) {
      const touchPoints = [{ x: x + 20, y: y + 10 - way }];
      await finger.send('Input.dispatchTouchEvent', { type: way ? 'touchMove' : 'touchStart', touchPoints });
      await page.waitForTimeout(way === 6 ? restMs : 16); // a thumb rolls while it rests
    }
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };
  await pull(250);
  await page.waitForTimeout(500); // a moved one would be saved by then
  expect(getOrder()).toEqual(memberIds);
  await pull(700);
  await expect.poll(getOrder).toEqual([memberIds[1], memberIds[0], ...memberIds.slice(2)]);
});
