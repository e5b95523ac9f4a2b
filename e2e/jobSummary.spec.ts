import type { Page } from '@playwright/test';
import { JOB_RUNS, JOBS } from '../backend/features/jobs/records';
import { expect, mendLine, signInAs, test } from './fixtures';

const getButton = (page: Page) => (name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

const openJob = async (page: Page, product: string) => {
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await page.getByTestId('jobItem').filter({ hasText: product }).first().click();
};

test('a job is completed by hand, and its record corrected when somebody knows better', async ({
  page,
  signIn,
  server: { store },
}) => {
  const button = getButton(page);
  const { id: jobId } = store.first(JOBS, { jobType: 'FERTILIZER', jobStatus: 'NOT_STARTED' })!;
  const getJob = () => store.get(JOBS, jobId)!;

  await signIn('farmer@tillora.example');
  await openJob(page, 'NPK 21-4-10 (2.99 t)');
  await button('Completed').click();
  await button('Complete').dblclick(); // it is the manager's
  await page.getByText('Done this season').click();
  expect(getJob()).toMatchObject({ jobStatus: 'COMPLETED' });
  expect(store.find(JOB_RUNS, { jobId })).toHaveLength(1);

  await page.getByTestId('jobItem').filter({ hasText: 'NPK 21-4-10 (2.99 t)' }).first().click();
  await button('Edit Duration').click();
  await page.getByLabel('Hours').fill('1,5');
  await button('Submit').click();
  await expect(page.getByText('01:30:00')).toBeVisible();
  expect(getJob().customDuration).toBe(5400);

  await button('Edit Products').click();
  const rate = page.getByLabel('Quantity');
  const held = await rate.inputValue();
  await rate.fill('1');
  await rate.fill(held);
  await button('Close').click(); // nothing was changed
  await button('Edit Products').click();
  await rate.fill('350,5');
  await button('Close').click();
  await button('Continue editing').click();
  // The new rate gets through, but its answer is lost.
  await page.route('**/graphql', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button('Save').click();
  await expect(page.getByText('Unable to update the job.')).toBeVisible();
  await mendLine(page);
  await button('OK').click();
  await button('Save').click();
  await expect(page.getByText(/350\.5\skg\/ha/)).toBeVisible();
  expect(getJob().treatments).toMatchObject([{ amount: 350.5, unit: 'KILOGRAM_PER_HECTARE' }]);
});

test('an advisor is asked about a spraying, and the farm reads what he would change', async ({
  page,
  signIn,
  browser,
  baseURL,
}) => {
  const button = getButton(page);
  await signIn('farmer@tillora.example');
  await openJob(page, 'Berry guard');
  await button('Request advisor review').click();
  await page.getByRole('radio', { name: 'Kari Lunde' }).click();
  await button('Save').click();
  await expect(page.getByText('Advisor review pending')).toBeVisible();

  const advisor = await (await browser.newContext({ baseURL })).newPage();
  await signInAs(advisor, 'advisor@tillora.example');
  await advisor.getByRole('tab', { name: 'Jobs' }).click();
  await openJob(advisor, 'Berry guard');
  await getButton(advisor)('Decline & recommend changes').click();
  await advisor.getByRole('textbox').last().fill('Half the rate, the berries are small.');
  await getButton(advisor)('Send').click();
  await expect(advisor.getByText('Changes requested')).toBeVisible();
  await advisor.context().close();

  await button('Back').click();
  await openJob(page, 'Berry guard');
  await expect(page.getByText('Half the rate, the berries are small.')).toBeVisible();
  await expect(button('Request new review')).toBeVisible();
});
