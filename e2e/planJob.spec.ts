import type { Locator, Page } from '@playwright/test';
import { addDays, format } from 'date-fns';
import { JOBS } from '../backend/features/jobs/records';
import { TRAP } from '../backend/seed/notes';
import { expect, test } from './fixtures';
import { pressMap } from './map';

/** A press finds what lies on top: dialogs and screens come after those below them. */
const getTools = (page: Page) => {
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
  return {
    button,
    text: (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first(),
    tick: (name: RegExp) => page.getByRole('checkbox', { name }).filter({ visible: true }).first().click(),
    next: () => button('Next').click(),
  };
};

const getCentre = async (target: Locator): Promise<[number, number]> => {
  const { x, y, width, height } = (await target.boundingBox())!;
  return [x + width / 2, y + height / 2];
};

/** From the fields map to the preview: scab in the eastern orchard, with sulfur and the orchard's blower */
async function planSpraying(page: Page): Promise<void> {
  const { button, text, tick, next } = getTools(page);
  await button('Add or create').click();
  await text('Create job').click();
  await text('Spray').click();
  await pressMap(page, TRAP); // where its mark covers the orchard
  await next();

  await button('Add cause').click();
  await tick(/^Apple scab/);
  await button('Close').click();
  await button('Add treatment').click();
  await page.getByPlaceholder('Search').last().fill('sulfur');
  await tick(/^Spray sulfur 80.*Apple/);
  await button(/^Done/).click();
  await next();

  await page.getByRole('radio', { name: /^Mist blower, orchard/ }).click();
  await next();
  await next(); // he does it himself
  await expect(text('Select date')).toBeVisible();
  await button('Next').click({ trial: true }); // once the new screen takes presses
  // Today. An impatient second press isn't one on what comes next, which makes the record.
  await page.mouse.dblclick(...(await getCentre(button('Next'))), { delay: 50 });
  await expect(text('Spray summary')).toBeVisible();
}

const inTwoDays = addDays(new Date(), 2);

test('a spraying is planned in a minute, and has not begun before its day', async ({
  page,
  signIn,
  server: { store },
}) => {
  await signIn('farmer@tillora.example');
  await planSpraying(page);
  const { button, text } = getTools(page);
  await expect(text('25.06 kg')).toBeVisible(); // what the whole job takes of it
  await page.getByTestId('dueDateSummary-editButton').click();
  await button(format(inTwoDays, 'd MMMM yyyy')).click();
  await button('Save').click();
  await button('Plan job').click();

  await expect(
    page
      .getByTestId('jobItem')
      .filter({ hasText: format(inTwoDays, 'EEEE, LLL d') })
      .first(),
  ).toBeVisible();
  const job = store.find(JOBS).at(-1)!;
  expect(job).toMatchObject({
    jobType: 'SPRAYING',
    jobStatus: 'NOT_STARTED',
    dueDate: format(inTwoDays, 'yyyy-MM-dd'),
    treatments: [{ amount: 4, unit: 'KILOGRAM_PER_HECTARE' }],
    equipment: { name: 'Mist blower, orchard' },
  });
  expect(job.startDate).toBeUndefined(); // it has not begun
});

test('pressed again after a lost answer, and a reload of the page: one job', async ({
  page,
  signIn,
  server: { store },
}) => {
  await signIn('farmer@tillora.example');
  await planSpraying(page);
  const { button, text } = getTools(page);
  const known = store.find(JOBS).length;
  let isLost = false;
  await page.route('**/graphql', async (route) => {
    if (isLost || !route.request().postData()?.includes('mutation CreateJob(')) return route.continue();
    isLost = true;
    await route.fetch();
    await route.abort();
  });
  await button('Completed').click();
  await expect(text('Unable to create the job.')).toBeVisible();
  expect(store.find(JOBS)).toHaveLength(known + 1); // the server has it all the same
  await page.reload();
  await expect(text('Spray summary')).toBeVisible(); // he is where he was
  await button('Completed').click();
  await expect(page.getByTestId('jobItem').first()).toBeVisible();
  expect(store.find(JOBS).slice(known)).toMatchObject([{ jobStatus: 'COMPLETED' }]);
});
