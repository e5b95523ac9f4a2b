import { ACCOUNTS } from '../backend/features/people/accounts';
import { expect, signInAs, test } from './fixtures';

test('who deletes his account is gone, but not from his work, and can begin anew with his address', async ({
  page,
  signIn,
  server,
  browser,
}) => {
  await signIn('crew@tillora.example');
  await page.getByRole('button', { name: /^Profile/ }).click();
  await page.getByRole('button', { name: /^Personal information/ }).click();
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByText('This action cannot be undone', { exact: false })).toBeVisible();
  await page.getByRole('button', { name: 'Confirm' }).click();

  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Register' }).click();
  const signUp = await opening;
  await signUp.getByPlaceholder('New e-mail address').fill('crew@tillora.example');
  await signUp.getByRole('button', { name: 'Sign up' }).click();
  await expect(page.getByText('Verify your email', { exact: true })).toBeVisible(); // as for everybody new
  expect(server.store.first(ACCOUNTS, { email: 'crew@tillora.example' })!.firstName ?? null).toBeNull();

  const office = await browser.newPage({ baseURL: server.url, viewport: { width: 390, height: 844 } });
  await office.goto('/');
  await signInAs(office, 'farmer@tillora.example');
  await office.getByRole('button', { name: 'Farm settings' }).click();
  await office.getByRole('button', { name: /^Teams/ }).click();
  await expect(office.getByText('Piotr Nowak').filter({ visible: true }).first()).toBeVisible();
  await office.close();
});
