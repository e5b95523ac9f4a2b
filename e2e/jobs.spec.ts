import { JOB_COMMENTS, JOBS } from '../backend/features/jobs/records';
import { findAccountByEmail } from '../backend/features/people/accounts';
import { expect, mendLine, test } from './fixtures';

test('without a signal a grower finds his way back to the jobs that he saw', async ({ page, context, signIn }) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('tab', { name: 'Jobs' }).click();
  const jobs = page.getByTestId('jobItem').filter({ visible: true });
  await expect(jobs.filter({ hasText: 'Berry guard' })).toBeVisible();

  await page.getByRole('button', { name: 'Type', exact: true }).click();
  await page.getByText('Harvest', { exact: true }).last().click();
  await expect(jobs.filter({ hasText: 'Berry guard' })).toBeHidden();
  await expect(jobs.filter({ hasText: 'Løkka' })).toBeVisible();

  await context.setOffline(true);
  await page.getByText('Done this week').click();
  await expect(page.getByRole('button', { name: 'Retry' })).toBeVisible();
  await page.getByText('Done this week').click(); // back to what is to be done
  await expect(jobs.filter({ hasText: 'Berry guard' })).toBeVisible();

  await context.setOffline(false);
  await page.getByText('Done this week').click();
  await expect(jobs.filter({ hasText: 'Spray sulfur 80' })).toBeVisible();
});

test('whoever closes a job is back at its row', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('tab', { name: 'Jobs' }).click();
  const jobs = page.getByTestId('jobItem').filter({ visible: true });
  const row = jobs.filter({ hasText: 'Løkka' }).first();
  await row.scrollIntoViewIfNeeded();
  const place = await row.boundingBox();
  expect(place!.y).toBeGreaterThan(300);
  await row.click();
  await expect(jobs).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  await expect(row).toBeFocused();
  expect(await row.boundingBox()).toEqual(place);
});

test('whoever has declined a recommendation sees what else there is to do', async ({ page, signIn }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  const jobs = page.getByTestId('jobItem').filter({ visible: true });
  await signIn('farmer@tillora.example');
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await button('In progress, To do').click();
  for (const status of ['In progress', 'To do', 'Recommended'])
    await page.getByRole('checkbox', { name: status, exact: true }).click();
  await button('Save').click();
  await jobs.filter({ hasText: 'Scab stop 70' }).click();
  await button('Decline').click();
  await button('Decline').last().click(); // yes, really
  await expect(button('In progress, To do')).toBeVisible();
  await expect(jobs.filter({ hasText: 'In progress' }).first()).toBeVisible();
});

test('the crew comments once, though the answer was lost', async ({ page, signIn, server: { store } }) => {
  const { id: crew } = findAccountByEmail(store, 'crew@tillora.example')!;
  const { id: jobId } = store.first(JOBS, {
    jobType: 'FERTILIZER',
    jobStatus: 'IN_PROGRESS',
    assignedAccountId: crew,
  })!;
  const before = store.find(JOB_COMMENTS, { jobId }).length;
  await signIn('crew@tillora.example');
  await page.getByRole('tab', { name: 'Jobs' }).click();
  await page
    .getByTestId('jobItem')
    .filter({ hasText: /NPK.*In progress/i })
    .click();
  await page.getByRole('button', { name: 'Edit Comments' }).click();

  await page.getByPlaceholder('Reply...').fill('The gate is open again');
  await page.route('**/graphql', async (route) => {
    await route.fetch();
    await route.abort();
  });
  const send = page.getByRole('button', { name: 'Send' });
  await send.click();
  await expect(page.getByText('Unable to add a comment to the job.')).toBeVisible();
  await mendLine(page);
  await page.getByRole('button', { name: 'OK' }).click();
  await send.click();
  await expect(page.getByPlaceholder('Reply...')).toHaveValue('');
  await expect(page.getByText('The gate is open again').filter({ visible: true })).toHaveCount(1);
  expect(store.find(JOB_COMMENTS, { jobId })).toHaveLength(before + 1);
});
