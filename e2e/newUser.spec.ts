import type { BrowserContext, Page } from '@playwright/test';
import { FARMS } from '../backend/features/farms';
import { FIELDS } from '../backend/features/fields/fields';
import { JOB_RUNS, JOBS } from '../backend/features/jobs/records';
import { tracksOf } from '../backend/features/jobs/tracks';
import { findAccountByEmail } from '../backend/features/people/accounts';
import { expect, test } from './fixtures';
import { getPlaces, pressMap } from './map';

const EMAIL = 'ola@tillora.example';
const HOME = { latitude: 60.79, longitude: 10.7 };
const METRE = { x: 1 / (111_320 * Math.cos((HOME.latitude * Math.PI) / 180)), y: 1 / 111_320 };

const getTools = (page: Page) => {
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last(); // what lies on top
  const input = (name: string) => page.getByLabel(name, { exact: true }).filter({ visible: true }).last();
  return {
    button,
    press: (name: string | RegExp) => button(name).click(),
    write: (name: string, text: string) => input(name).fill(text),
    text: (text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true }).last(),
  };
};

/** From the welcome screen to a farm of his own */
async function foundFarm(page: Page, context: BrowserContext): Promise<void> {
  const { press, write } = getTools(page);
  await page.goto('/');
  const opening = page.waitForEvent('popup');
  await press('Register');
  const signUp = await opening;
  await signUp.getByPlaceholder('New e-mail address').fill(EMAIL);
  await signUp.getByRole('button', { name: 'Sign up' }).click();

  // He has to open the link in the mail first.
  await press('Done');
  await page.getByRole('alertdialog', { name: 'Verify your email' }).getByRole('button', { name: 'OK' }).click();
  const mails = await context.newPage();
  await mails.goto('/outbox');
  await mails.getByRole('link', { name: 'Open the link' }).first().click(); // the newest
  await mails.getByRole('button', { name: 'Yes, it was me' }).click();
  await expect(mails.getByText('Your address is verified')).toBeVisible();
  await mails.close();
  await press('Done');

  await write('First name', 'Ola');
  await write('Last name', 'Berg');
  await press('Next');
  await expect(page.getByText('Hey Ola!')).toBeVisible();
  await page.getByTestId('country').click();
  await press('Search');
  await page.getByPlaceholder('Search').fill('norw');
  await page.getByText('Norway', { exact: true }).click();
  await press('Next');
  await write('Farm Name', 'Berg gård');
  await press('Next');
}

/** 40 by 60 metres around his home. He has refused his position, and allows it once he sees what it is good for. */
async function drawHomeField(page: Page, context: BrowserContext): Promise<void> {
  const { press, write, text } = getTools(page);
  await press('Add a field');
  await expect(text('Move the map to your field')).toBeVisible();
  await press('Location');
  await expect(text('No permission')).toBeVisible();
  await press('OK');
  await context.grantPermissions(['geolocation']);
  let north = 0;
  await expect(async () => {
    north += METRE.y; // a position that never changes may not be told
    await context.setGeolocation({ ...HOME, latitude: HOME.latitude + north });
    await press('Location');
    await expect(text('20 m')).toBeVisible({ timeout: 2000 });
  }).toPass();

  const corner = (await getPlaces(page))(0.5, 0.5);
  for (const [east, up] of [
    [0, 0],
    [0, 60],
    [40, 60],
    [40, 0],
  ])
    await pressMap(page, { x: corner.x + east * METRE.x, y: corner.y + up * METRE.y });
  await press('Finish');
  await press('Next');
  await write('Field name', 'Home field');
  await press('Next');
  await press('Next'); // in rows
  await page.getByRole('checkbox', { name: /^Apple/ }).click();
  await press('Next');
  await write('Variety', 'Summerred');
  await press('Save');
}

/** With a cause, a product and a sprayer that the farm doesn't have yet: 4 kg and 250 l a hectare */
async function planSpraying(page: Page): Promise<void> {
  const { press, write, text } = getTools(page);
  await press(/^Record first spray job/);
  await press('Select all');
  await press('Next');

  await press('Add treatment');
  await press('Add new product');
  await press(/^Create your own products/);
  await press('Fungicide');
  await write('Product name', 'Sulfur 80');
  await press('Next');
  await expect(text('Active ingredients')).toBeVisible();
  await press('Next');
  await write('Application rate', '4');
  await press('Save');
  await page.getByRole('checkbox', { name: /^Sulfur 80/ }).click();
  await press('Done (1)');
  await press('Add cause');
  await press('Add a new cause');
  await write('Name', 'Apple scab');
  await press('Disease');
  await press('Save');
  await press('Next');

  await press('New equipment');
  await write('Equipment name', 'Mist blower');
  await write('Tank size', '1000');
  await write('Application rate', '250');
  await press('Save');
  await expect(text('Tank mix')).toBeVisible();
  await press('Next');
  await expect(text('Ola Berg (you)')).toBeVisible(); // he does it himself
  await press('Next');
  await expect(text('Select date')).toBeVisible(); // today
  await press('Next');
}

/** Some hundred metres to the north, however long the machine takes for them */
async function drive(page: Page, context: BrowserContext): Promise<void> {
  const { press, text } = getTools(page);
  await press('Start now');
  for (const tick of await page.getByRole('checkbox').filter({ visible: true }).all()) await tick.click();
  await press('Start job');
  await press('Start');
  let { latitude } = HOME;
  await expect(async () => {
    latitude += 10 * METRE.y;
    await context.setGeolocation({ ...HOME, latitude });
    await expect(text(/^0\.[1-9]\d$/)).toBeVisible({ timeout: 500 });
  }).toPass();
  await press('Pause');
  await press('Finish');
  await expect(page.getByRole('textbox', { name: 'Comment' })).toBeVisible();
  await press('Finish');
}

const inOslo = (moment: string, format: Intl.DateTimeFormatOptions) =>
  new Date(`${moment}Z`).toLocaleString('en-GB', { timeZone: 'Europe/Oslo', ...format });

test('somebody new gets from the welcome screen to the record of his first spraying', async ({
  page,
  context,
  server: { store },
}) => {
  test.slow(); // a whole first hour
  const { press, text, button } = getTools(page);
  await foundFarm(page, context);
  await drawHomeField(page, context);
  await expect(button('Berg gård')).toBeVisible();
  const [farm, ...others] = store.find(FARMS, { name: 'Berg gård' });
  expect(others).toEqual([]);
  expect(farm).toMatchObject({ country: 'NO', timeZone: 'Europe/Oslo' });
  const [field] = store.find(FIELDS, { farmId: farm.id });
  const hectares = field.areaSize / 10_000;
  expect(field.name).toBe('Home field');
  expect(hectares).toBeCloseTo(0.24, 2);

  await planSpraying(page);
  const pressedAt = Date.now();
  await drive(page, context);
  await press('Show completed jobs');
  await page.getByTestId('jobItem').filter({ hasText: 'Sulfur 80' }).click();

  const ola = findAccountByEmail(store, EMAIL)!;
  const [job] = store.find(JOBS, { farmId: farm.id });
  expect(job).toMatchObject({
    jobType: 'SPRAYING',
    jobStatus: 'COMPLETED',
    completedById: ola.id,
    fieldIds: [field.id],
    treatments: [{ product: { name: 'Sulfur 80' }, amount: 4, unit: 'KILOGRAM_PER_HECTARE' }],
  });
  const [run] = store.find(JOB_RUNS, { jobId: job.id });
  expect(tracksOf(store, run.id).length).toBeGreaterThan(2);
  const [begun, done] = [job.startDate!, job.completedDate!].map((moment) => Date.parse(`${moment}Z`));
  expect(begun).toBeGreaterThan(pressedAt - 1000); // whole seconds are stored
  expect(done).toBeGreaterThan(begun);
  expect(done).toBeLessThan(Date.now());

  const amounts = (name: string) => text(name).locator('..');
  const grams = `${Math.round(hectares * 4000)} g`;
  const litres = `${Math.round(hectares * 250)} l`;
  await expect(amounts('Water')).toHaveText(`Water${litres}${litres}`);
  await expect(amounts('Sulfur 80')).toHaveText(`Sulfur 80${grams}${grams}`);
  await expect(text('Sulfur 80 / Apple · 4 kg/ha')).toBeVisible();
  await expect(text('1 field · Summerred · Total area: 0.24 ha')).toBeVisible();
  const day = inOslo(job.startDate!, { day: '2-digit', month: 'long', year: 'numeric' });
  await expect(text(`${day}, ${inOslo(job.startDate!, { timeStyle: 'short' })}`)).toBeVisible();
  const { temp, windSpeed, rain } = job.weather!;
  for (const shown of [`${Math.round(temp! - 273.15)}°C`, `${windSpeed} m/s`, `${(rain ?? 0).toFixed(1)} mm`])
    await expect(text(shown)).toBeVisible();
});
