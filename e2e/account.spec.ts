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

test('who takes another language reads crops and reasons for a treatment in it at once, also those that he has seen before', async ({
  page,
  signIn,
}) => {
  const press = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click();
  const openSpraying = async ([create, job, spray, list, next]: string[]) => {
    for (const name of [create, job, spray, list]) await press(name);
    await page.getByRole('checkbox', { name: /Camino Real/ }).click();
    await press(next);
  };
  await signIn('farmer@tillora.example');
  await press('Solberg gård');
  await press('Viña Solberg');
  await openSpraying(['Add or create', 'Create job', 'Spray', 'View list', 'Next']);
  await expect(page.getByRole('button', { name: 'Threshold exceeded' })).toBeVisible();
  await press('Close');
  await press('Back');
  await press('Category');
  await page.getByRole('checkbox', { name: /Wheat/ }).click();
  await press('Save');

  await press(/^Profile/);
  await press(/^Personal information/);
  await press('Edit Language');
  await press(/Español/);
  await press('Atrás');
  await press('Atrás');
  await expect(page.getByRole('button', { name: 'Trigo (TRZAX)' })).toBeVisible(); // the map's filter
  await expect(page.getByText('Sin resultados')).toBeHidden();
  await openSpraying(['Añadir o crear', 'Crear trabajo', 'Pulverización', 'Ver lista', 'Siguiente']);
  await expect(page.getByRole('button', { name: 'Umbral superado' })).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('lang', 'es');
});
