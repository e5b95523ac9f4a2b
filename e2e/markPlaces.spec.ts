import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { JOB_POINTS, JOBS } from '../backend/features/jobs/records';
import { expect, mendLine, signInAs, test } from './fixtures';
import { leadMap, readBounds } from './map';

test.use({ serviceWorkers: 'allow' });

const getTools = (page: Page) => ({
  button: (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last(),
  text: (text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true }).last(),
  places: page.getByTestId('jobPoint').locator('svg').filter({ visible: true }),
  job: (text: string) => page.getByTestId('jobItem').filter({ hasText: text, visible: true }).first(),
});

/** The next request of this name reaches the server, but its answer is lost on the way back. */
async function loseAnswer(page: Page, operation: string): Promise<void> {
  let isLost = false;
  await page.route('**/graphql', async (route) => {
    if (isLost || !route.request().postDataBuffer()?.includes(`mutation ${operation}(`)) return route.fallback();
    isLost = true;
    await route.fetch();
    await route.abort();
  });
}

/** Walks to the next tree: another place comes under the cross. */
async function markNext(page: Page, [right, down]: [right: number, down: number]): Promise<void> {
  await page.mouse.move(195, 300);
  await leadMap(page, async () => {
    await page.mouse.down();
    await page.mouse.move(195 - right, 300 - down, { steps: 4 });
    await page.mouse.up();
  });
  await getTools(page).button('Add location').click();
}

test('dead trees marked across the farm are one job, whatever is lost on the way', async ({
  page,
  signIn,
  server: { store },
}) => {
  const { button, text, job } = getTools(page);
  const known = new Set(store.find(JOBS).map(({ id }) => id));
  const getMade = () => store.find(JOBS).filter(({ id }) => !known.has(id));
  const getPoints = () => store.find(JOB_POINTS, { jobId: getMade()[0]?.id });

  await signIn('farmer@tillora.example');
  await button('Add or create').click();
  await text('Create job').click();
  await text('Multi-location').click();
  await text('Dead plants').click();
  await markNext(page, [30, 10]);
  await markNext(page, [50, 0]);
  await expect(text('2 locations')).toBeVisible();
  const [west, , east] = await readBounds(page);
  await page.route('**/graphql', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 700)); // a weak signal
    await route.fallback();
  });
  await page.reload(); // the phone has closed the app
  await expect(text('2 locations')).toBeVisible();
  const [left, , right] = await readBounds(page);
  expect(right - left).toBeLessThan(east - west); // the map starts at the two places
  await mendLine(page);

  await loseAnswer(page, 'SaveDraft');
  await button('Save draft').click();
  await expect(text('Unable to create the job.')).toBeVisible();
  await button('OK').click();
  expect(getMade()).toMatchObject([{ jobStatus: 'DRAFT' }]);
  await markNext(page, [0, 60]);
  await button('Assign job').click();
  await button('Next').click(); // he does it himself
  await button('Next').click(); // today
  await button('Plan job').click();
  await expect(job('Locations: 3')).toBeVisible();
  expect(getMade()).toMatchObject([{ jobStatus: 'NOT_STARTED' }]);
  expect(getPoints()).toHaveLength(3);
});

test('a place that was added to a draft as the phone closed is there once; then the draft is deleted', async ({
  page,
  signIn,
  server: { store },
}) => {
  const { button, text, places, job } = getTools(page);
  const { id: jobId } = store.first(JOBS, { jobType: 'MULTI_LOCATION', jobStatus: 'DRAFT' })!;
  await signIn('farmer@tillora.example');
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await button('In progress, To do').click();
  await page.getByRole('checkbox', { name: 'Draft' }).click();
  await button('Save').click();
  await job('Draft').click();
  await expect(places).toHaveCount(4);
  await loseAnswer(page, 'CreateJobPoint');
  await markNext(page, [60, 60]);
  await expect(text('Unable to create location')).toBeVisible();
  expect(store.find(JOB_POINTS, { jobId })).toHaveLength(5);
  await page.reload();
  await expect(places).toHaveCount(5);

  await button('More').click();
  await text('Delete').click();
  await button('Delete').click();
  await expect.poll(() => store.get(JOBS, jobId)).toBeUndefined();
  await expect(job('Draft')).toBeHidden();
  expect(store.find(JOB_POINTS, { jobId })).toEqual([]);
});

test('a fence is mended and photographed, and a colleague sees how', async ({
  page,
  signIn,
  server: { store },
  browser,
  baseURL,
}) => {
  const { button, text, places, job } = getTools(page);
  const { id: jobId } = store.first(JOBS, { jobType: 'MULTI_LOCATION', jobStatus: 'NOT_STARTED' })!;
  const { id } = store.find(JOB_POINTS, { jobId }).find(({ completed }) => !completed)!;
  await signIn('farmer@tillora.example');
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await job('Locations').click();
  await button('Edit Locations').click();
  await places.last().click(); // the red one
  await button('Edit location').click();
  await expect(text(`ID: ${id}`)).toBeVisible();
  await page.getByRole('checkbox', { name: 'Register as completed' }).click();
  await page.getByLabel('Comment', { exact: true }).fill('Two new posts');
  await page.context().setOffline(true);
  await button('Photo').click();
  const choosing = page.waitForEvent('filechooser');
  await button('Open library').click();
  await (await choosing).setFiles(join(import.meta.dirname, '../backend/seed/pictures/fence.jpg'));
  await button('OK').click(); // the photo failed, and stays
  await expect(button('Save')).toBeDisabled();
  await page.context().setOffline(false);
  await loseAnswer(page, 'UploadJobPointImage');
  await button('Photo: Retry').click();
  await expect.poll(() => store.get(JOB_POINTS, id)!.images).toHaveLength(1);
  await button('Save').click();
  await expect(button('Add location')).toBeVisible(); // back on the map
  expect(store.get(JOB_POINTS, id)).toMatchObject({ completed: true, comment: 'Two new posts', images: [{}] }); // one photo
  await button('Back').click();
  await button('Completed').click();
  await button('Complete').click(); // it is the manager's
  await expect(text('Done this week')).toBeVisible();

  const colleague = await (await browser.newContext({ baseURL })).newPage();
  await signInAs(colleague, 'crew@tillora.example');
  const his = getTools(colleague);
  await colleague.getByRole('tab', { name: 'Jobs' }).click();
  await his.text('Done this week').click();
  await his.job('Locations').click();
  await his.text(`ID: ${id}`).click();
  await expect(his.text('Two new posts')).toBeVisible();
  await expect(his.text('Photo 1 of 1')).toBeVisible();
});
