import { expect, test } from './fixtures';

test('the bell leads to what is new; once it was looked at, nothing is marked any more', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: /Notifications \d/ }).click();
  const row = page.getByText('Jonas Moen has assigned a job to Piotr Nowak');
  await row.click();
  await expect(row).toBeHidden(); // behind the job
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(row).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  const bell = page.getByRole('button', { name: 'Notifications', exact: true });
  await expect(bell).toBeVisible();

  const answer = page.waitForResponse(
    (response) => !!response.request().postData()?.includes('GetUnseenNotifications'),
  );
  await page.reload();
  expect(await (await answer).json()).toMatchObject({ data: { getUnseenNotifications: [] } });
  await expect(bell).toBeVisible();
});
