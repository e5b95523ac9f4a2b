import readSheet from 'read-excel-file/node';
import { dayAt, toMoment } from '../backend/days';
import { FARMS } from '../backend/features/farms';
import { JOBS } from '../backend/features/jobs/records';
import { expect, test } from './fixtures';

test('a grower sends the sprayings of his year, and reads the file', async ({ page, server, signIn }) => {
  const [farm] = server.store.find(FARMS);
  const today = dayAt('Europe/Oslo');
  const [latest] = server.store.find(JOBS, { farmId: farm.id, jobType: 'SPRAYING', jobStatus: 'COMPLETED' });
  server.store.change(JOBS, latest.id, { dueDate: today, startDate: toMoment(), completedDate: toMoment() }); // on 1 January, too
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByText('Reports', { exact: true }).click();
  await page.getByText('Spray report').click();

  const year = today.slice(0, 4);
  const sprayed = server.store
    .find(JOBS, { farmId: farm.id, jobType: 'SPRAYING', jobStatus: 'COMPLETED' })
    .filter(({ dueDate }) => dueDate?.startsWith(year));
  await expect(page.getByText('Total jobs').locator('..')).toContainText(/[1-9]/);

  await page.getByText('PDF', { exact: true }).click();
  await page.getByText('XLSX').click();
  await page.getByPlaceholder('Send to e-mail').fill('Office@farm.example '); // as phones complete it
  await page.getByRole('button', { name: 'Send report' }).click();
  await expect(page.getByRole('button', { name: 'Send report' })).toHaveCount(0);

  await expect(async () => {
    await page.goto('/outbox');
    await expect(page.getByText('To office@farm.example')).toBeVisible({ timeout: 100 });
  }).toPass();
  const downloading = page.waitForEvent('download');
  await page.getByText('Open the link').first().click();
  const download = await downloading;
  expect(download.suggestedFilename()).toMatch(/^Spray report .*\.xlsx$/);
  const [{ data: rows }] = await readSheet(await download.path());
  const lines = rows.slice(rows.findIndex(([title]) => title === 'Begin') + 1);
  expect(rows.flat()).toContain(farm.name);
  for (const { treatments } of sprayed)
    for (const { product } of treatments!) expect(lines.flat()).toContain(product.name);
});
