import { FARMS } from '../backend/features/farms';
import { FIELDS } from '../backend/features/fields/fields';
import { expect, test } from './fixtures';
import { getPlaces, pressMap } from './map';

test.use({ permissions: ['geolocation'], geolocation: { latitude: 60.79, longitude: 10.7 } });

test('somebody new gets from the welcome screen to his own farm and its first field', async ({
  page,
  context,
  server,
}) => {
  await page.goto('/');
  const opening = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Register' }).click();
  const signUp = await opening;
  await signUp.getByPlaceholder('New e-mail address').fill('ola@tillora.example');
  await signUp.getByRole('button', { name: 'Sign up' }).click();

  // He has to open the link in the mail first.
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByRole('alertdialog', { name: 'Verify your email' }).getByRole('button', { name: 'OK' }).click();
  const mails = await context.newPage();
  await mails.goto('/outbox');
  await mails.getByRole('link', { name: 'Open the link' }).first().click(); // the newest
  await expect(mails.getByText('Your address is verified')).toBeVisible();
  await mails.close();
  await page.getByRole('button', { name: 'Done' }).click();

  const next = page.getByRole('button', { name: 'Next' });
  await page.getByLabel('First name').fill('Ola');
  await page.getByLabel('Last name').fill('Berg');
  await next.click();
  await expect(page.getByText('Hey Ola!')).toBeVisible();
  await page.getByTestId('country').click();
  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByPlaceholder('Search').fill('norw');
  await page.getByText('Norway', { exact: true }).click();
  await next.click();
  await page.getByLabel('Farm Name').fill('Berg gård');
  await next.click();

  await page.getByRole('button', { name: 'Add a field' }).click();
  await expect(page.getByText('20 m')).toBeVisible(); // the map has gone to where he stands
  const at = await getPlaces(page);
  for (const corner of [at(0.3, 0.4), at(0.7, 0.4), at(0.5, 0.6)]) await pressMap(page, corner);
  await page.getByRole('button', { name: 'Finish' }).click();
  await next.click();
  await page.getByLabel('Field name').fill('Home field');
  await next.click();
  await next.click(); // in rows
  await page.getByText('Apple', { exact: false }).first().click();
  await next.click();
  await page.getByLabel('Variety').first().fill('Summerred');
  await page.getByRole('button', { name: 'Save' }).click();

  await expect(page.getByRole('button', { name: 'Berg gård' })).toBeVisible();
  const readFarm = () => server.store.find(FARMS, { name: 'Berg gård' })[0];
  await expect.poll(readFarm).toMatchObject({ country: 'NO', timeZone: 'Europe/Oslo' });
  expect(server.store.find(FIELDS, { farmId: readFarm()!.id })).toMatchObject([{ name: 'Home field' }]);
});
